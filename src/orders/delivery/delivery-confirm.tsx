import { money } from '@/domain/money';
import type { Preferences } from '@/domain/preferences';
import type { Order } from '@/domain/records/order';
import { Confirm } from '@/orders/forms/confirm';

interface DeliveryConfirmProps {
  order: Order;
  currency: string;
  prefs: Preferences;
  pending: boolean;
  error: string;
  onCancel: () => void;
  onConfirm: () => void;
}

export const DeliveryConfirm = ({
  order,
  currency,
  pending,
  error,
  onCancel,
  onConfirm,
}: DeliveryConfirmProps) => (
  <Confirm
    message={`الطلب #${order.order_no} · ${money(order.total, currency)}`}
    label={pending ? 'جارٍ التنفيذ…' : 'نعم، تم التسليم'}
    pending={pending}
    error={error}
    confirm={onConfirm}
    cancel={onCancel}
  />
);
