/*
 * Lays out a single order from its header down to the share button. OrderDetails takes the order
 * itself as a prop and looks up what hangs on it in the captain's snapshot by order id: the hold,
 * the price requests, the outgoing handoff and the pending edit. Each of them goes to its own
 * card, which is left out when nothing is found. Events come from useHistory after the captain has
 * asked for them, and then serve both the notes and the history section. Every change is left to
 * the callbacks, so nothing here writes to the order.
 */
import { View } from 'react-native';
import { date } from '@/domain/date-text';
import { isPrivate, isRestored } from '@/domain/orders/order-rights';
import { isOpen, statuses } from '@/domain/orders/order-status';
import { orderShareText } from '@/domain/orders/order-texts';
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { PaymentAction } from '@/orders/card/card-inputs';
import { HoldStrip } from '@/orders/stock-hold/hold-strip';
import { share } from '@/platform/share';
import { Button } from '@/ui/controls/button';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ContactsCard } from './contacts-card';
import { HistorySection } from './history-section';
import { OrderActions, type OrderActionsProps } from './order-actions';
import { OrderNotes, PriceRequestNote } from './order-notes';
import { OrderStepper } from './order-stepper';
import { PaymentCard } from './payment-card';
import { PendingEditCard, PendingHandoff } from './pending-changes';
import { ProductsCard } from './products-card';
import { useHistory } from './use-history';

interface OrderDetailsProps extends Pick<OrderActionsProps, 'onStatus' | 'onPrice' | 'onEdit' | 'onHandoff'> {
  /** As it was when the details opened. */
  order: Order;
  snapshot: CaptainSnapshot;
  /**
   * While this is set, the payment callback is withheld and the history is not fetched; a pending
   * handoff or edit keeps its withdraw button, but disabled.
   */
  readonly: boolean;
  /**
   * Without it the card of the pending handoff still shows, just with no button to withdraw;
   * onWithdrawEdit works the same way for the edit.
   */
  onWithdrawHandoff?: (handoff: string) => void;
  onWithdrawEdit?: (edit: string) => void;
  /**
   * The hold strip needs both this and a hold in the snapshot; if either is missing, it is not
   * drawn.
   */
  onHold?: () => void;
  onPayment?: (action: PaymentAction) => void;
  onError: (text: string) => void;
}

function Header({ order }: { order: Order }) {
  const { s } = useTheme();
  const { label, tone, icon } = statuses[order.status];
  // A private order changes the words of the badge, while tone and icon stay those of its status.
  // An order that is both restored and private shows the restored badge, because that is tested
  // first.
  const badge = isPrivate(order) ? 'طلب خاص' : label;
  return (
    <View style={{ gap: 4 }}>
      <View style={[s.row, { flexWrap: 'wrap' }]}>
        {isRestored(order) ? (
          <StatusBadge label="مسترجع من الإلغاء" tone="info" icon="undo" />
        ) : (
          <StatusBadge label={badge} tone={tone} icon={icon} />
        )}
        <Text style={s.muted}>{`#${order.order_no} · ${date(order.created_at)}`}</Text>
      </View>
      <Text style={{ fontSize: 20, fontWeight: '700' }}>{order.customer_name}</Text>
      <Text style={s.muted}>{`آخر تغيير للحالة ${date(order.status_at)}`}</Text>
    </View>
  );
}

/** Everything that is known about an order, and the ways to all that can be done with it. */
export function OrderDetails({
  order,
  snapshot,
  readonly,
  onStatus,
  onPrice,
  onEdit,
  onHandoff,
  onWithdrawHandoff,
  onWithdrawEdit,
  onHold,
  onPayment,
  onError,
}: OrderDetailsProps) {
  const { colors } = useTheme();
  const { history, load, showOlder } = useHistory(order.id, readonly);
  // Prices, holds, handoffs and edits all carry order_id, so one test serves the four lookups
  // below.
  const isThis = ({ order_id }: { order_id: string }) => order_id === order.id;
  const currency = snapshot.settings.currency ?? '';
  const requests = snapshot.prices.filter(isThis);
  // The first match counts as the last request, so this relies on the snapshot listing newer
  // requests first; nothing is sorted here. The whole list is still needed below, where a pending
  // request anywhere in it sets isPriceAsked.
  const [lastRequest] = requests;
  const hold = snapshot.holds?.find(isThis);
  // An offer that is no longer pending is passed over, so an older one for the same order can't
  // hide the current one. The result also tells OrderActions that the order is handed off.
  const handoff = snapshot.workbench?.outgoing.find((offer) => isThis(offer) && offer.status === 'pending');
  const edit = snapshot.workbench?.edits.find(isThis);

  // Until the history is loaded, OrderNotes gets an empty list, so the time it shows for a note
  // may change once events arrive. The price setting is compared with the text 'true', as it is
  // not held as a boolean. A failed share is swallowed on purpose of the catch, so it leaves no
  // unhandled rejection.
  return (
    <View testID="order-details" style={{ gap: 14 }}>
      <Header order={order} />
      <OrderStepper order={order} />
      {hold && onHold && <HoldStrip hold={hold} onPress={onHold} />}
      <ContactsCard order={order} snapshot={snapshot} onError={onError} />
      <ProductsCard order={order} currency={currency} />
      <PaymentCard order={order} onPayment={readonly ? undefined : onPayment} />
      <OrderNotes order={order} snapshot={snapshot} history={history.events ?? []} />
      {lastRequest && <PriceRequestNote request={lastRequest} currency={currency} />}
      {handoff && <PendingHandoff handoff={handoff} readonly={readonly} onWithdraw={onWithdrawHandoff} />}
      {edit && <PendingEditCard edit={edit} readonly={readonly} onWithdraw={onWithdrawEdit} />}
      <Button
        outline
        label={history.isOpen ? 'إعادة تحميل سجل الطلب' : 'سجل الطلب'}
        icon="note"
        onPress={load}
      />
      {history.isOpen && <HistorySection history={history} onOlder={showOlder} />}
      {isOpen(order) && (
        <OrderActions
          order={order}
          readonly={readonly}
          isHandedOff={handoff !== undefined}
          isPriceAsked={requests.some(({ status }) => status === 'pending')}
          canSetPrices={snapshot.settings.captain_can_edit_price === 'true'}
          {...{ onStatus, onPrice, onEdit, onHandoff }}
        />
      )}
      {order.delivered_at && <Text style={{ color: colors.green }}>{`سُلّم ${date(order.delivered_at)}`}</Text>}
      <Button
        outline
        label="مشاركة ملخص الطلب"
        icon="msg"
        onPress={() => void share.text(orderShareText(order, currency)).catch(() => undefined)}
      />
    </View>
  );
}
