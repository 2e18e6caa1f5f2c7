/*
 * Explains a period's custody in a sheet: the steps from opening to closing as a waterfall, a note
 * on whether they add up, and a button to the movements behind them. It keeps no state and loads
 * nothing. The overview and the period must belong together, or the title would name other days
 * than the figures cover.
 */
import { View } from 'react-native';
import { balanced } from '@/domain/account/account';
import type { AmountFormat } from '@/domain/money';
import { numberOr } from '@/domain/received-values';
import type { AccountOverview } from '@/domain/records/custody';
import type { Day } from '@/domain/records/vocabulary';
import { type Period, periodNames, rangeTitle } from '@/finance/widgets/periods';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { Waterfall } from '@/kit/finance/waterfall';
import { Button } from '@/ui/controls/button';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { custodyWaterfall } from './custody-waterfall';

interface Props {
  overview: AccountOverview;
  /** What the overview belongs to. */
  period: Period;
  /**
   * Used for the title and compared with the period's last day, which tells the waterfall whether
   * the period runs up to today.
   */
  today: Day;
  m: AmountFormat;
  onClose: () => void;
  onMovements: () => void;
}

/** Why the captain holds exactly this much. */
export function HowFormedSheet({ overview, period, today, m, onClose, onMovements }: Props) {
  const { s } = useTheme();
  const { opening, closing, flow, invest_deposits } = overview;
  // Deposits and their total may both be missing and then count as 0, which leaves the sentence
  // out. It begins with a space because it is set directly after the full stop of the sentence
  // before.
  const deposits =
    numberOr(invest_deposits?.total, 0) === 0
      ? ''
      : ' إيداع المحفظة يزيد عهدتك بما استلمته مرة واحدة، دون أجرة.';
  return (
    <BackSheet
      title="كيف تكوّن هذا المبلغ؟"
      onClose={onClose}
      footer={<Button outline icon="receipt" label="عرض الحركات التي كوّنته" onPress={onMovements} />}
    >
      <Text style={s.muted}>{`${periodNames[period.key]}: ${rangeTitle(period, today)}`}</Text>
      <Waterfall steps={custodyWaterfall(overview, period.to === today, m)} />
      <BalanceNote isBalanced={balanced({ opening, closing, day: flow })} />
      <Text style={s.muted}>
        {`طلب القبض يخصم قيمته كاملة مرة واحدة.${deposits} أجورك ليست جزءاً من العهدة.`}
      </Text>
    </BackSheet>
  );
}

/**
 * Tells the outcome by colour, glyph and words together, so that it does not hang on colour alone.
 * By the rule it prints, an opening of 100 with 50 in and 30 out has to close at 120; otherwise
 * the captain is sent to the movements.
 */
function BalanceNote({ isBalanced }: { isBalanced: boolean }) {
  const { colors, s } = useTheme();
  return (
    <View
      style={[
        s.row,
        {
          gap: 10,
          padding: 12,
          borderRadius: 14,
          backgroundColor: isBalanced ? colors.successFill : colors.warningFill,
        },
      ]}
    >
      <StateGlyph meaning={isBalanced ? 'done' : 'attention'} size={22} />
      {isBalanced ? (
        <Text style={{ flex: 1, fontSize: 14 }}>
          <Text style={{ fontSize: 14, fontWeight: '700', color: colors.green }}>{'مطابق · '}</Text>
          {'البداية + الزيادة − النقص = النهاية، حتى آخر قرش.'}
        </Text>
      ) : (
        <Text style={{ flex: 1, fontSize: 14, color: colors.warning }}>
          الحركات لم تكتمل بعد لهذه الفترة. افتحها لترى كل قيد.
        </Text>
      )}
    </View>
  );
}
