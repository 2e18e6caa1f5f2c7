/*
 * Sums up a period: a switch to choose it, bars for what came in and went out, and the rows from
 * summaryLines, each leading to what lies behind it. The switch follows period at once, while the
 * title and the figures follow shown and overview, which may still be those of earlier days.
 * Nothing is kept here; choices go to the caller and return as props. Without an overview there is
 * a skeleton during loading and nothing under the switch after that.
 */
import { View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import type { AccountOverview, LedgerKind } from '@/domain/records/custody';
import type { Day } from '@/domain/records/vocabulary';
import { EditPeriod } from '@/finance/widgets/edit-period';
import { type DayRange, type PeriodKey, periodOptions, rangeTitle } from '@/finance/widgets/periods';
import { signedMoney } from '@/finance/widgets/signed-money';
import { Skeleton } from '@/finance/widgets/skeleton';
import { Segmented } from '@/kit/choice/segmented';
import { FlowBars } from '@/kit/finance/flow-bars';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { MoneyLine } from './money-line';
import { summaryLines } from './summary-lines';

interface Props {
  period: PeriodKey;
  /** The days that the figures belong to: earlier ones until those of the chosen period have come. */
  shown: DayRange;
  today: Day;
  overview?: AccountOverview;
  /**
   * Dims figures that are already there instead of removing them, so the card keeps its height
   * while new ones load; only without an overview does it bring the skeleton.
   */
  isLoading: boolean;
  /** No newer figures could be loaded: the days that these belong to must not be overlooked. */
  isOutdated: boolean;
  m: AmountFormat;
  onPeriod: (period: PeriodKey) => void;
  /**
   * Offered only while the period is 'custom', to change its days.
   */
  onEdit: () => void;
  onLedger: (kind?: LedgerKind) => void;
  /**
   * Pickups lead here and not to the ledger. Their line has no kind, so without this case a press
   * would open all movements.
   */
  onPickups: () => void;
}

/** What came in and went out in a period, and what for. */
export function PeriodCard(props: Props) {
  const { period, shown, today, overview, isLoading, isOutdated, m, onPeriod, onEdit, onLedger, onPickups } =
    props;
  const { colors, s } = useTheme();
  return (
    <Card testID="period-card" style={{ gap: 14 }}>
      <View style={[s.row, { flexWrap: 'wrap' }]}>
        <Text role="heading" style={{ flexGrow: 1, fontSize: 17, fontWeight: '700' }}>
          ملخّص الفترة
        </Text>
        {period === 'custom' && <EditPeriod onPress={onEdit} />}
        <Text style={[s.muted, isOutdated && { fontWeight: '700', color: colors.warning }]}>
          {rangeTitle(shown, today)}
        </Text>
      </View>
      <Segmented
        label="فترة الملخّص"
        options={periodOptions}
        maxInTrack={periodOptions.length}
        value={period}
        onChange={onPeriod}
      />
      {overview ? (
        <View style={{ gap: 14, opacity: isLoading ? 0.55 : 1 }}>
          <Flow overview={overview} m={m} />
          <View>
            {summaryLines(overview, m).map(({ key, kind, ...line }) => (
              <MoneyLine key={key} {...line} onPress={key === 'pickups' ? onPickups : () => onLedger(kind)} />
            ))}
          </View>
        </View>
      ) : (
        isLoading && (
          <View style={{ gap: 10 }}>
            <Skeleton height={22} />
            <Skeleton height={22} width="80%" />
            <Skeleton height={58} />
            <Skeleton height={58} />
          </View>
        )
      )}
    </Card>
  );
}

/**
 * Both bars get plain amounts as numbers, and the direction stands only in the text: 80 going out
 * is a bar of 80 labelled with a minus.
 */
function Flow({ overview: { flow, opening }, m }: { overview: AccountOverview; m: AmountFormat }) {
  const { s } = useTheme();
  // The sign is set apart from the amount, so m gets the absolute value: a net of −250 becomes a
  // minus with 250, not two signs. A net of 0 is shown with a plus.
  const net = Number(flow.net);
  return (
    <FlowBars
      rows={[
        { key: 'in', label: 'دخل العهدة', value: Number(flow.in), text: signedMoney('+', m(flow.in)) },
        { key: 'out', label: 'خرج منها', value: Number(flow.out), text: signedMoney('−', m(flow.out)) },
      ]}
      footer={
        <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'space-between' }]}>
          <Text style={s.muted}>{`رصيد البداية ${m(opening)}`}</Text>
          <Text style={s.muted}>{`صافي التغيّر ${signedMoney(net >= 0 ? '+' : '−', m(Math.abs(net)))}`}</Text>
        </View>
      }
    />
  );
}
