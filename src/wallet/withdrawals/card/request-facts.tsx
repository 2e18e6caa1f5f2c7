/*
 * Shows a withdrawal request with its number, stage, name, sums, fee and time. Further parts
 * appear only when there is something to tell: a handover from a colleague, a stage note, a
 * warning that the custody is too small, and the contact buttons. Everything is worked out from
 * the props on each render and no state is kept.
 */
import { View } from 'react-native';
import { withdrawalStages } from '@/domain/account/withdrawals';
import { labelOf } from '@/domain/choices';
import type { IconName } from '@/domain/looks';
import { money } from '@/domain/money';
import type { Withdrawal } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { dial, openChat } from '@/wallet/contact';
import { when } from '@/wallet/widgets/when';

interface RequestFactsProps {
  w: Withdrawal;
  /**
   * Read only for the words of the warning; missing alone decides whether it shows. The caller has
   * to keep the sums in step: a custody of 300 and an amount of 500 go with a missing of 200.
   */
  custody: number;
  /** What the custody lacks for it. */
  missing: number;
  currency: string;
}

/**
 * A request without a stage counts as new and gets the inbox. Whatever is neither empty nor in
 * progress gets the crossed phone, so a stage added later would get it too.
 */
const iconOf = (stage: Withdrawal['stage']): IconName =>
  !stage ? 'inbox' : stage === 'in_progress' ? 'truck' : 'phoneoff';

/** Who waits for how much, since when, and what is in the way. */
export function RequestFacts({ w, custody, missing, currency }: RequestFactsProps) {
  const { colors, s } = useTheme();
  // These two stages turn the badge to the warning tone; for the others the tone is left to
  // StatusBadge. The icon is chosen separately, so a new stage has to be considered in both
  // places.
  const isUnreached = w.stage === 'no_answer' || w.stage === 'closed';
  // Held in a constant so that the check for a number below still counts inside the press
  // handlers; w.phone would have to be checked again there.
  const { phone } = w;
  return (
    <>
      <View style={[rtlRow, { gap: 10 }]}>
        <Icon name="cash" size={22} color={colors.primary} />
        <Text style={{ flex: 1, fontWeight: '700' }}>{`طلب قبض #${w.request_no}`}</Text>
        <StatusBadge
          label={labelOf(withdrawalStages, w.stage) ?? 'جديد'}
          icon={iconOf(w.stage)}
          tone={isUnreached ? 'warning' : undefined}
        />
      </View>
      <View>
        <Text style={{ fontSize: 18, fontWeight: '700' }}>{w.name}</Text>
        {w.area && <Text style={s.muted}>{w.area}</Text>}
      </View>
      <View style={[rtlRow, { flexWrap: 'wrap', alignItems: 'flex-start', columnGap: 12 }]}>
        <Amount label="المبلغ الكامل" text={money(w.amount, currency)} />
        <Amount isNet label="المستحق للدفع" text={money(w.net, currency)} />
      </View>
      <Text style={s.muted}>{`أجرتك ${money(w.fee, currency)} · طُلب ${when(w.requested_at)}`}</Text>
      {w.handoff_from && <Handoff from={w.handoff_from} note={w.handoff_note} />}
      {w.stage_note && <Text>{`«${w.stage_note}»`}</Text>}
      {missing > 0 && (
        <View role="alert" style={{ padding: 12, borderRadius: 14, borderWidth: 1, borderColor: colors.red }}>
          <Text style={{ fontWeight: '700', color: colors.red }}>لا يمكن التسليم الآن</Text>
          <Text style={{ fontSize: 14, lineHeight: 24 }}>
            {`عهدتك ${money(custody, currency)} أقل من المبلغ الكامل ${money(w.amount, currency)}. ينقصك ${money(missing, currency)}. سلّم الطلب بعد تحصيل المزيد، أو أسنده لكابتن آخر من محافظتك.`}
          </Text>
        </View>
      )}
      {phone && (
        <View style={[rtlRow, { gap: 8 }]}>
          <Button outline icon="phone" label="اتصال" onPress={() => dial(phone)} style={{ flex: 1 }} />
          <Button outline icon="wa" label="واتساب" onPress={() => openChat(phone)} style={{ flex: 1 }} />
        </View>
      )}
    </>
  );
}

/**
 * One of two sums that share a row: each takes at least 45% and grows, and they wrap when the row
 * is too narrow. A long sum shrinks to 70% at the least, from 20 to 14 for the net one. The common
 * line height keeps both level although their font sizes differ.
 */
function Amount({ label, text, isNet = false }: { label: string; text: string; isNet?: boolean }) {
  const { colors, s } = useTheme();
  return (
    <View style={{ flexGrow: 1, minWidth: '45%' }}>
      <Text style={s.muted}>{label}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={{
          fontSize: isNet ? 20 : 16,
          lineHeight: 34,
          fontWeight: '700',
          fontVariant: ['tabular-nums'],
          color: isNet ? colors.green : colors.text,
        }}
      >
        {text}
      </Text>
    </View>
  );
}

/**
 * Drawn only when the request names a sender, so a handover note without one does not appear. A
 * missing or empty note leaves just the line with the sender.
 */
function Handoff({ from, note }: { from: string; note?: string | null }) {
  const { colors } = useTheme();
  return (
    <View
      style={[
        rtlRow,
        {
          alignItems: 'flex-start',
          gap: 10,
          padding: 12,
          borderRadius: 14,
          borderWidth: 1,
          borderColor: colors.primary,
        },
      ]}
    >
      <Icon name="truck" size={20} color={colors.primary} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700' }}>{`أسنده إليك ${from}`}</Text>
        {note && <Text style={{ fontSize: 14, lineHeight: 24 }}>{`«${note}»`}</Text>}
      </View>
    </View>
  );
}
