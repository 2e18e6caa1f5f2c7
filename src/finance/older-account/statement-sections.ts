import { cashPaid, walletFee } from '@/domain/account/payments';
import type { IconName } from '@/domain/looks';
import { numberOr } from '@/domain/received-values';
import type { CaptainBalance, CaptainPayment } from '@/domain/records/captain';
import type { StatementOrder } from '@/domain/records/custody';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id, Instant, Numeric } from '@/domain/records/vocabulary';

/** What the statement is read by: delivered orders, payments made, or delivery wages. */
export type StatementSection = 'orders' | 'pay' | 'fees';

export const sections: Readonly<Record<StatementSection, { title: string; icon: IconName }>> = {
  orders: { title: 'الطلبات المسلّمة', icon: 'box' },
  pay: { title: 'الدفعات المسددة', icon: 'cash' },
  fees: { title: 'أجور التوصيل', icon: 'truck' },
};

export const sectionOf = (key: string): StatementSection =>
  key === 'pay' || key === 'fees' ? key : 'orders';

/** An order of the snapshot does not tell what is owed for it. */
type BookedOrder = Omit<StatementOrder, 'owed_amount'> & { owed_amount?: Numeric | null };

/** The captain's books: the full statement, or what the snapshot knows of it. */
export interface Books {
  balance: CaptainBalance | null;
  orders: readonly BookedOrder[];
  payments: readonly CaptainPayment[];
}

export const booksOf = ({ balance, orders, payments }: CaptainSnapshot): Books => ({
  balance,
  payments,
  orders: orders
    .filter(({ status }) => status === 'delivered')
    .map((order) => ({
      id: order.id,
      order_no: order.order_no,
      customer_name: order.customer_name,
      delivered_at: order.delivered_at ?? null,
      status_at: order.status_at ?? null,
      created_at: order.created_at,
      delivery_fee: order.delivery_fee,
      items_total: order.items_total,
      note: order.note ?? null,
    })),
});

export interface Entry {
  id: Id;
  at: Instant;
  amount: number;
  title: string;
  note: string;
  icon: IconName;
  /** A payment that reached the administration. */
  isPaid: boolean;
  /** The fee of an order paid from the customer's wallet: booked, but no payment. */
  isWalletFee: boolean;
  /** The order that the entry is about. */
  order?: Id;
}

function paymentEntry(payment: CaptainPayment): Entry {
  const isWalletFee = walletFee(payment);
  return {
    id: payment.id,
    at: payment.created_at,
    amount: numberOr(payment.amount, 0),
    title: isWalletFee ? 'أجرة طلب مدفوع من الرصيد' : 'دفعة مسددة',
    note: payment.note ?? '',
    icon: isWalletFee ? 'truck' : 'checkc',
    isPaid: !isWalletFee,
    isWalletFee,
  };
}

const orderEntry = (order: BookedOrder, isFee: boolean): Entry => ({
  id: order.id,
  at: order.delivered_at ?? order.status_at ?? order.created_at,
  amount: numberOr(isFee ? order.delivery_fee : (order.owed_amount ?? order.items_total), 0),
  title: `#${order.order_no} — ${order.customer_name}`,
  note: order.note ?? '',
  icon: isFee ? 'truck' : 'box',
  isPaid: false,
  isWalletFee: false,
  order: order.id,
});

/** The section's entries, the newest first. */
export function entriesOf({ orders, payments }: Books, section: StatementSection): Entry[] {
  const entries =
    section === 'pay'
      ? payments.map(paymentEntry)
      : orders.map((order) => orderEntry(order, section === 'fees'));
  return entries.sort((one, other) => Date.parse(other.at) - Date.parse(one.at));
}

export function totalOf({ balance, payments }: Books, section: StatementSection): number {
  if (section === 'pay') return cashPaid(balance, payments);
  return numberOr(section === 'fees' ? balance?.fees_total : balance?.delivered_total, 0);
}

export interface EntryDay {
  title: string;
  sum: number;
  entries: Entry[];
}

const dayTitle = new Intl.DateTimeFormat('ar-SY-u-nu-latn', {
  weekday: 'long',
  day: 'numeric',
  month: 'long',
  year: 'numeric',
});

/** By the days of the device, in the order of the entries. */
export function entryDays(entries: readonly Entry[]): EntryDay[] {
  const days = new Map<string, EntryDay>();
  for (const entry of entries) {
    const title = dayTitle.format(new Date(entry.at));
    const day = days.get(title) ?? { title, sum: 0, entries: [] };
    day.entries.push(entry);
    if (!entry.isWalletFee) day.sum += entry.amount;
    days.set(title, day);
  }
  return [...days.values()];
}
