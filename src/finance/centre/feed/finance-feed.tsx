/*
 * Shows the movements of the period under filter chips, with transfers still waiting above them,
 * and a skeleton or a failure until there is a page to show. The chosen chip is the one piece of
 * state kept here, and it steers both the waiting transfers and the rows. From the page, Movements
 * keeps the rows of that chip, groups them by day and hands each group to DayOfFeed, which adds up
 * its net and draws it.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { cents } from '@/domain/cents';
import { type AmountFormat, money } from '@/domain/money';
import type { CustodyLogPage } from '@/domain/records/custody';
import type { PeerTransfer } from '@/domain/records/peer';
import type { Day, Id, Numeric } from '@/domain/records/vocabulary';
import { FEED_LIMIT } from '@/finance/centre/use-centre';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { dayTitle, type PeriodKey } from '@/finance/widgets/periods';
import { Rise } from '@/finance/widgets/rise';
import { signedMoney } from '@/finance/widgets/signed-money';
import { Skeleton } from '@/finance/widgets/skeleton';
import { DayHeader } from '@/kit/finance/day-header';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Empty } from '@/ui/controls/empty';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { FeedRow } from './feed-row';
import { byDay, chosenRows, type FeedChip, type FeedDay, feedChips } from './feed-rows';
import { WaitingTransfer } from './waiting-transfer';

interface Props {
  feed?: CustodyLogPage;
  /**
   * Shown while there is no feed; once a page is on screen, an error isn't reported here.
   */
  error: string;
  isLoading: boolean;
  /** The captain's cash that colleagues have not accepted yet. */
  waiting: readonly PeerTransfer[];
  /**
   * Stands in for the page's own opening balance when the period has nothing to list.
   */
  opening?: Numeric;
  withDeposits: boolean;
  period: PeriodKey;
  today: Day;
  /**
   * Leaves out the net of each day. The amounts in the rows depend on m for their mask.
   */
  hidden: boolean;
  currency: string;
  m: AmountFormat;
  onAll: () => void;
  onTransfer: (id: Id) => void;
  onEntry: (seq: number) => void;
  onWeek: () => void;
  onRetry: () => void;
}

/** The newest movements of the period, day by day. */
export function FinanceFeed(props: Props) {
  const { feed, error, isLoading, waiting, withDeposits, period, m, onAll, onTransfer, onRetry } = props;
  const { s } = useTheme();
  const [chip, setChip] = useState<FeedChip>('all');
  // These transfers aren't rows of the feed, so chosenRows can't filter them and the chip is
  // tested here instead. They don't depend on the feed either, and stay visible while it loads or
  // after it failed.
  const showsWaiting = waiting.length > 0 && (chip === 'all' || chip === 'peer');
  return (
    <View testID="finance-feed" style={{ gap: 12 }}>
      <View style={s.row}>
        <Text role="heading" style={[s.heading, { flex: 1 }]}>
          الحركات
        </Text>
        <Pressable role="button" aria-label="عرض كل الحركات" hitSlop={12} onPress={onAll}>
          <Text style={{ fontSize: 14, fontWeight: '700' }}>عرض الكل</Text>
        </Pressable>
      </View>
      <Chips withDeposits={withDeposits} chosen={chip} onChoose={setChip} />
      {showsWaiting && (
        <>
          <DayHeader title="معلّقة" trailing="لا تدخل في الرصيد الجاري" />
          {waiting.map((transfer) => (
            <WaitingTransfer
              key={transfer.id}
              transfer={transfer}
              m={m}
              onPress={() => onTransfer(transfer.id)}
            />
          ))}
        </>
      )}
      {feed ? (
        <Movements {...props} feed={feed} chip={chip} />
      ) : (
        <LoadFailure
          key={period}
          error={error}
          say={(reason) => `تعذّر تحميل الحركات. ${reason}`}
          isAsking={isLoading}
          onRetry={onRetry}
        >
          <Skeleton height={18} width="40%" />
          <Skeleton height={60} />
          <Skeleton height={60} />
        </LoadFailure>
      )}
    </View>
  );
}

interface ChipsProps {
  withDeposits: boolean;
  chosen: FeedChip;
  onChoose: (chip: FeedChip) => void;
}

/**
 * Draws its choices from the table that chosenRows filters by, and leaves the chosen one to the
 * parent.
 */
function Chips({ withDeposits, chosen, onChoose }: ChipsProps) {
  const { colors, s } = useTheme();
  return (
    <RtlStrip fade={colors.bg}>
      <View role="radiogroup" aria-label="نوع الحركات" style={s.row}>
        {feedChips(withDeposits).map(({ key, label }) => (
          <ChoiceChip key={key} label={label} on={key === chosen} onPress={() => onChoose(key)} />
        ))}
      </View>
    </RtlStrip>
  );
}

/**
 * Rendered once a page is there, which is why feed is required here though it is optional in
 * Props.
 */
function Movements({ feed, chip, ...props }: Props & { feed: CustodyLogPage; chip: FeedChip }) {
  const { opening, period, today, m, onAll, onWeek } = props;
  const rows = chosenRows(feed.rows, chip);
  // A page that reaches the limit may have more behind it. The count is taken before the filter,
  // because a chip that keeps 3 rows of a full page says nothing about what was left out.
  const isFull = feed.rows.length >= FEED_LIMIT;
  const days = byDay(rows);
  // The balance falls back from the page's opening to the prop and then to 0, and an opening of 0
  // is kept as it is. The button for the last 7 days comes up for an unfiltered today alone.
  if (rows.length === 0)
    return (
      <Empty
        icon="receipt"
        title={chip === 'all' ? 'لا حركات في هذه الفترة' : 'لا حركات من هذا النوع في الفترة'}
        detail={`الرصيد المرحّل من قبلها ${m(feed.opening ?? opening ?? 0)}`}
      >
        {period === 'today' && chip === 'all' && (
          <Button outline icon="calendar" label="عرض آخر 7 أيام" onPress={onWeek} />
        )}
      </Empty>
    );
  // A key joins the day to the seq of its first row, because byDay can give the same day twice and
  // the day alone would then repeat.
  return (
    <>
      {days.map((day, index) => (
        <Rise key={`${day.day} ${day.rows[0]?.seq}`} order={index}>
          <DayOfFeed
            {...props}
            day={day}
            title={dayTitle(day.day, today)}
            // Its movements may go on beyond the last one loaded.
            isWhole={chip === 'all' && !(isFull && index === days.length - 1)}
          />
        </Rise>
      ))}
      {isFull && <Button outline icon="receipt" label="عرض كل حركات الفترة" onPress={onAll} />}
    </>
  );
}

interface DayProps extends Pick<Props, 'hidden' | 'currency' | 'm' | 'onEntry'> {
  day: FeedDay;
  title: string;
  /**
   * Whether the rows are known to be the whole day. With a chip chosen some may be filtered out,
   * and the last day of a full page may be cut short. On a full page of three days, the first two
   * get a net and the third gets none.
   */
  isWhole: boolean;
}

function DayOfFeed({ day: { rows }, title, isWhole, hidden, currency, m, onEntry }: DayProps) {
  const { colors, s } = useTheme();
  // Added up in cents and divided once at the end, so that fractions don't drift: 0.1 + 0.2 gives
  // 0.30000000000000004, while 10 + 20 cents give 0.3.
  const net = rows.reduce((sum, row) => sum + cents(row.amount), 0) / 100;
  // Written with money and not with m, so this text is never masked; the header below must leave
  // it out while amounts are hidden. A net of 0 is passed with '+', but signedMoney writes zero
  // without a sign.
  const total = `صافي ${signedMoney(net >= 0 ? '+' : '−', money(Math.abs(net), currency))}`;
  return (
    <View style={{ gap: 8 }}>
      <DayHeader title={title} trailing={isWhole && !hidden ? total : undefined} />
      <View style={[s.card, { padding: 0, overflow: 'hidden' }]}>
        {rows.map((row, index) => (
          <View key={row.seq} style={index > 0 && { borderTopWidth: 1, borderTopColor: colors.border }}>
            <FeedRow r={row} m={m} onPress={() => onEntry(row.seq)} />
          </View>
        ))}
      </View>
    </View>
  );
}
