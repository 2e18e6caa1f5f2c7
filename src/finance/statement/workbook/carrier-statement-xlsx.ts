/*
 * Lays out a carrier statement as two tables and hands them to `workbook`, which returns the bytes
 * of the file. Both sheets open with the same rows from `headOf`, followed by the column titles
 * and one row for each parcel or payment. Cells meet their titles and widths by position alone, so
 * a column is added or moved in all three places together.
 */
import type { CarrierStatement } from '@/domain/carriers/carrier-statement';
import { timeStamp } from '@/domain/damascus';
import { parcelColumns, paymentColumns } from '@/finance/statement/documents/carrier-columns';
import { type Cell, workbook } from './workbook';

/**
 * Gives five rows, the last one empty, so that the column titles land on row 6, the `header` of
 * both sheets. A row added or dropped here must change that number too, or the wrong row is frozen
 * and bold.
 */
const headOf = ({ title, captain, currency, reference, issued_at, totals }: CarrierStatement): Cell[][] => [
  ['Olvessa', 'كشف شركة الشحن', title],
  ['الكابتن', captain, 'العملة', currency],
  ['مرجع الإصدار', reference, 'تاريخ الإصدار', timeStamp(issued_at)],
  totals.flatMap(({ label, amount }) => [label, amount]),
  [],
];

/** The captain's account with carriers as a spreadsheet: one sheet of parcels, one of payments. */
export function carrierStatementXlsx(statement: CarrierStatement): Uint8Array {
  const head = headOf(statement);
  return workbook([
    {
      name: 'الطلبات',
      header: 6,
      widths: [6, 10, 22, 16, 16, 14, 14, 14, 12, 12, 18, 30],
      rows: [
        ...head,
        parcelColumns,
        ...statement.orders.map((parcel, index) => [
          index + 1,
          parcel.order_no,
          parcel.customer,
          parcel.waybill,
          parcel.state,
          parcel.handed,
          parcel.delivered,
          parcel.amount,
          parcel.fee,
          parcel.net,
          parcel.payment,
          parcel.note,
        ]),
      ],
    },
    {
      name: 'الدفعات',
      header: 6,
      widths: [10, 14, 10, 16, 14, 16, 14, 12, 26, 30],
      rows: [
        ...head,
        paymentColumns,
        ...statement.payments.map((payment) => [
          payment.payment_no,
          payment.received_on,
          payment.orders,
          payment.gross,
          payment.fees,
          payment.expected,
          payment.received,
          payment.difference,
          payment.state,
          payment.note,
        ]),
      ],
    },
  ]);
}
