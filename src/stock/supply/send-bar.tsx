/*
 * Shows the sum of what is picked above the button that sends it, with any error on top. It holds
 * no state; the items and the error come from the parent.
 */
import { FootBar } from '@/ui/controls/foot-bar';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';

interface Props {
  items: readonly { qty: number }[];
  error: string;
  onSend: () => Promise<void>;
}

/** What is asked for in sum, and the way to ask for it. */
export function SendBar({ items, error, onSend }: Props) {
  // Quantities of 5 and 1 read as 2 products and 6 pieces.
  const pieces = items.reduce((sum, { qty }) => sum + qty, 0);
  // With nothing picked, a prompt takes the place of the sum and the button is disabled, so an
  // empty request can't be sent from here.
  return (
    <FootBar>
      <AlertLine text={error} />
      <Text style={{ fontSize: 14, fontWeight: '700', textAlign: 'center' }}>
        {items.length > 0 ? `المحدد ${items.length} منتج · ${pieces} قطعة` : 'اختر المنتجات التي تطلبها'}
      </Text>
      <StateButton
        label="تسجيل الطلب وإنشاء PDF"
        savingLabel="جارٍ التسجيل…"
        doneLabel="سُجّل"
        icon="share"
        disabled={items.length === 0}
        onPress={onSend}
      />
    </FootBar>
  );
}
