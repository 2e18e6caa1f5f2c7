/*
 * Offers the buttons for changing an order and explains in muted text why some are absent. An
 * action that the order doesn't allow isn't drawn at all, while readonly leaves its button visible
 * but disabled. Nothing is changed here: each press goes to a callback of the parent.
 */
import { walletPaid } from '@/domain/orders/order-payment';
import { canEditItems, canHandOff } from '@/domain/orders/order-rights';
import type { Order } from '@/domain/records/order';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

export interface OrderActionsProps {
  order: Order;
  readonly: boolean;
  /**
   * Hides the handoff button even when canHandOff still allows one.
   */
  isHandedOff: boolean;
  /** A wish for another total is waiting. */
  isPriceAsked: boolean;
  /** The server lets captains set prices. */
  canSetPrices: boolean;
  onStatus: () => void;
  /**
   * The two modes have conditions of their own: 'request' is hidden while isPriceAsked, 'direct'
   * needs canSetPrices. Both buttons can show at once.
   */
  onPrice: (mode: 'request' | 'direct') => void;
  /**
   * Without a handler its button is left out, and the same goes for onHandoff.
   */
  onEdit?: () => void;
  onHandoff?: () => void;
}

/** What can be changed in an open order, or why it can't. */
export function OrderActions({
  order,
  readonly,
  isHandedOff,
  isPriceAsked,
  canSetPrices,
  onStatus,
  onPrice,
  onEdit,
  onHandoff,
}: OrderActionsProps) {
  const { s } = useTheme();
  const isMarketers = order.order_source === 'marketer_app';
  const isWalletPaid = walletPaid(order);
  // Either reason removes both price buttons, even when canSetPrices is true. The explanations are
  // tested one by one, so an order to which both apply shows both texts.
  const hasFixedPrices = isMarketers || isWalletPaid;
  return (
    <>
      <Button label="تغيير الحالة / ملاحظة" icon="note" disabled={readonly} onPress={onStatus} />
      {onEdit && canEditItems(order) && (
        <Button
          outline
          testID="edit-items"
          label="تعديل المنتجات"
          icon="edit"
          disabled={readonly}
          onPress={onEdit}
        />
      )}
      {onHandoff && canHandOff(order) && !isHandedOff && (
        <Button
          outline
          testID="handoff"
          label="إسناد لكابتن آخر"
          icon="swap"
          disabled={readonly}
          onPress={onHandoff}
        />
      )}
      {isMarketers && (
        <Text style={s.muted}>
          أسعار منتجات المسوّقة مثبتة. المنتج المضاف يُسعَّر بربحها المحفوظ أو ينتظر موافقتها.
        </Text>
      )}
      {isWalletPaid && (
        <Text style={s.muted}>
          منتجات الطلب ومبالغه مدفوعة من الرصيد ومحفوظة؛ لا تُعدَّل أسعاره أو منتجاته. للتصحيح تلغيه الإدارة.
        </Text>
      )}
      {!isPriceAsked && !hasFixedPrices && (
        <Button
          outline
          label="طلب تعديل الإجمالي"
          icon="tag"
          disabled={readonly}
          onPress={() => onPrice('request')}
        />
      )}
      {canSetPrices && !hasFixedPrices && (
        <Button
          outline
          label="تعديل السعر مباشرة"
          icon="cash"
          disabled={readonly}
          onPress={() => onPrice('direct')}
        />
      )}
    </>
  );
}
