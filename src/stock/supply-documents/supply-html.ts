/*
 * Builds the printable page of a supply request as one string of HTML. The header, the rows and
 * the optional parts are fragments of the html tag, nested in the page, and the text is taken out
 * once at the end. Plain values such as names and notes are escaped on the way in, while nested
 * fragments stay markup. The table is sorted by need, whatever the order of the request.
 */
import { arabicOrder } from '@/domain/collation';
import { timeStamp } from '@/domain/damascus';
import { html } from '@/domain/html';
import type { SupplyRequest, SupplyRequestItem } from '@/domain/records/stock';
import { supplyStyle } from './supply-style';

/** What customers wait for comes first, and among it what holds up the most orders. */
const byNeed = (a: SupplyRequestItem, b: SupplyRequestItem): number =>
  Number(b.urgent) - Number(a.urgent) ||
  b.held_orders - a.held_orders ||
  arabicOrder(a.name ?? '', b.name ?? '');

/**
 * The time is printed as Damascus time, as the footer says; an empty created_at leaves the span
 * empty.
 */
const header = ({ request_no, captain_name, warehouse_name, created_at }: SupplyRequest) => html`
<header>
  <div>
    <div class="brand">Olvessa</div>
    <h1>طلب توريد #${request_no}</h1>
  </div>
  <div class="details">
    <div>الكابتن: <b>${captain_name}</b></div>
    <div>المستودع: ${warehouse_name}</div>
    <div>صدر: <span class="number">${timeStamp(created_at)}</span></div>
  </div>
</header>`;

/**
 * The index is the place after sorting, so numbering starts at 1 with the most needed product. An
 * incoming 0 prints as a dash, whereas a short of 0 stays a 0 and merely goes without the red.
 */
const row = (item: SupplyRequestItem, index: number) => html`
<tr class="${item.urgent ? 'urgent' : ''}">
  <td class="number">${index + 1}</td>
  <td class="product"><b>${item.name}</b>${item.urgent ? html` <span class="pill">عاجل</span>` : ''}</td>
  <td class="number">${item.available}</td>
  <td class="number">${item.pending_orders}</td>
  <td class="number">${item.pending_qty}</td>
  <td class="number ${item.short ? 'missing' : ''}">${item.short}</td>
  <td class="number">${item.incoming || '—'}</td>
  <td class="number wanted">${item.qty}</td>
</tr>`;

/** The supply request as a page to print; `low` is the number of pieces at which a product counts as low. */
export function supplyHtml(request: SupplyRequest, { low }: { low: number }): string {
  const { note, items } = request;
  // Counted from the items themselves, so the alert agrees with the marked rows of the table.
  const urgent = items.filter((item) => item.urgent).length;
  // The items are copied before sorting, because sort works in place and would reorder the
  // caller's request.
  return html`<!doctype html>
<html lang="ar" dir="rtl">
<head>
<meta charset="utf-8">
${supplyStyle}
</head>
<body>${header(request)}
${urgent > 0 ? html`<div class="alert">${urgent} منتج عاجل: طلبات زبائن تنتظر توفره.</div>` : ''}
${note ? html`<p class="note">ملاحظة الكابتن: ${note}</p>` : ''}
<table>
<thead>
<tr>
  <th>#</th>
  <th>المنتج</th>
  <th>المتاح</th>
  <th>طلبات تنتظر</th>
  <th>قطع تنتظر</th>
  <th>الناقص</th>
  <th>في الطريق</th>
  <th>الكمية المطلوبة</th>
</tr>
</thead>
<tbody>${[...items].sort(byNeed).map(row)}
</tbody>
</table>
<footer>${items.length} منتج · حد «منخفض» ${low} قطع · الأوقات بتوقيت دمشق · سُجل الطلب في لوحة الإدارة.</footer>
</body>
</html>`.text;
}
