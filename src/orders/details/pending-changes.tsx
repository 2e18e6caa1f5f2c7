/*
 * Shows the two changes that wait for someone else: a handoff that another captain has yet to
 * accept and an edit that has yet to be priced. Both cards end in the shared Withdraw button,
 * which passes the id of the handoff or edit back to the caller. Neither card changes its own
 * state after a press; it goes when the parent stops passing the record.
 */
import type { OutgoingHandoff, PendingEdit } from '@/domain/records/order';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface WithdrawProps {
  label: string;
  readonly: boolean;
  onPress?: () => void;
}

/**
 * Without onPress nothing is drawn at all, while readonly keeps the button in sight but disabled.
 */
const Withdraw = ({ label, readonly, onPress }: WithdrawProps) =>
  onPress && <Button outline label={label} icon="undo" disabled={readonly} onPress={onPress} />;

interface PendingHandoffProps {
  handoff: OutgoingHandoff;
  readonly: boolean;
  onWithdraw?: (handoff: string) => void;
}

/**
 * The arrow is built only if onWithdraw exists. Passing it unconditionally would give Withdraw a
 * function every time and show a button that has nothing to call.
 */
export function PendingHandoff({ handoff, readonly, onWithdraw }: PendingHandoffProps) {
  const { s } = useTheme();
  return (
    <Card testID="handoff-pending" style={{ gap: 8 }}>
      <Text style={{ fontWeight: '700' }}>{`بانتظار قبول ${handoff.to} للإسناد`}</Text>
      <Text style={s.muted}>{`يبقى الطلب معك حتى يقبله. ${handoff.note ?? ''}`}</Text>
      <Withdraw
        label="سحب الإسناد"
        readonly={readonly}
        onPress={onWithdraw && (() => onWithdraw(handoff.id))}
      />
    </Card>
  );
}

interface PendingEditProps {
  edit: PendingEdit;
  readonly: boolean;
  onWithdraw?: (edit: string) => void;
}

/**
 * The items are joined into one line, each as its name followed by × and the quantity, so two
 * items with quantities 2 and 1 read as "name ×2، name ×1".
 */
export function PendingEditCard({ edit, readonly, onWithdraw }: PendingEditProps) {
  const { s } = useTheme();
  return (
    <Card testID="edit-pending" style={{ gap: 8 }}>
      <Text style={{ fontWeight: '700' }}>بانتظار تسعير المسوّقة</Text>
      <Text>{edit.items.map(({ name, qty }) => `${name} ×${qty}`).join('، ')}</Text>
      <Text style={s.muted}>يبقى الإجمالي الحالي مرجع التسليم حتى قرارها.</Text>
      <Withdraw
        label="سحب طلب التسعير"
        readonly={readonly}
        onPress={onWithdraw && (() => onWithdraw(edit.id))}
      />
    </Card>
  );
}
