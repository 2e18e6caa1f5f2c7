/*
 * Builds the HTML string of the captain's account with a carrier: a header, a strip of totals, a
 * table of parcels and a table of payments. carrierStatementHtml turns each order and payment into
 * a table row, hands the rows with their column heads to tableOf, and passes the finished pieces
 * to statementPage, which wraps them into one document. Cells meet their heads by position alone,
 * so a row template and its list in carrier-columns have to change together.
 */
import type {
  CarrierStatement,
  CarrierStatementOrder,
  CarrierStatementPayment,
} from '@/domain/carriers/carrier-statement';
import { timeStamp } from '@/domain/damascus';
import { html } from '@/domain/html';
import { parcelColumns, paymentColumns } from './carrier-columns';
import { amountText } from './statement-facts';
import { figure, statementPage, tableOf } from './statement-page';
import { wideStatementStyle } from './statement-style';

/**
 * Passed straight to map, so index counts from 0 and the first parcel is printed as 1. A null or
 * empty amount leaves its cell blank through amountText, which keeps it apart from a real zero.
 */
const parcelRow = (parcel: CarrierStatementOrder, index: number) => html`
<tr>
  <td class="number">${index + 1}</td>
  <td class="number">#${parcel.order_no}</td>
  <td>${parcel.customer}</td>
  <td class="number">${parcel.waybill}</td>
  <td>${parcel.state}</td>
  <td class="number">${parcel.handed}</td>
  <td class="number">${parcel.delivered}</td>
  <td class="number">${amountText(parcel.amount)}</td>
  <td class="number">${amountText(parcel.fee)}</td>
  <td class="number">${amountText(parcel.net)}</td>
  <td class="line">${parcel.payment}</td>
  <td>${parcel.note}</td>
</tr>`;

/**
 * The class for the sign of a difference: -5 gives out (red), 5 gives in (green), and 0 gives an
 * empty string, so the cell keeps the ordinary colour.
 */
const toneOf = (difference: number): string => (difference < 0 ? 'out' : difference > 0 ? 'in' : '');

const paymentRow = (payment: CarrierStatementPayment) => html`
<tr>
  <td class="number">#${payment.payment_no}</td>
  <td class="number">${payment.received_on}</td>
  <td class="number">${payment.orders}</td>
  <td class="number">${amountText(payment.gross)}</td>
  <td class="number">${amountText(payment.fees)}</td>
  <td class="number">${amountText(payment.expected)}</td>
  <td class="number">${amountText(payment.received)}</td>
  <td class="number ${toneOf(payment.difference)}">${amountText(payment.difference)}</td>
  <td>${payment.state}</td>
  <td>${payment.note}</td>
</tr>`;

/** The captain's account with carriers as a wide page to print. */
export function carrierStatementHtml(statement: CarrierStatement): string {
  // A total's count follows its label whenever it is defined, so a count of 0 is still printed.
  const { title, captain, currency, issued_at, reference, totals, orders, payments } = statement;
  return statementPage({
    style: wideStatementStyle,
    title: `كشف شركة الشحن: ${title}`,
    details: [
      html`الكابتن: <b>${captain}</b>`,
      html`العملة: ${currency} · صدر: ${figure(timeStamp(issued_at))}`,
      html`مرجع الإصدار: <b class="number">${reference}</b>`,
    ],
    content: [
      html`<div class="totals">${totals.map(
        ({ label, amount, count }) => html`
<div><span>${label}${count === undefined ? '' : ` · ${count}`}</span><b class="number">${amountText(amount)}</b></div>`,
      )}</div>`,
      html`<h2>الطرود (${orders.length})</h2>`,
      tableOf(parcelColumns, orders.map(parcelRow), 'لا طرود'),
      html`<h2>الدفعات المقبوضة (${payments.length})</h2>`,
      tableOf(paymentColumns, payments.map(paymentRow), 'لا دفعات'),
    ],
    footer:
      'الرسوم المعروضة للطرود غير المقبوضة هي رسوم الشركة المتوقعة من شرائحها · التواريخ بتوقيت دمشق · ما تقبضه من الشركة بينك وبينها.',
  });
}
