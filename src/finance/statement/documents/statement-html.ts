/*
 * Builds the HTML string of one issued statement. statementHtml picks the columns by kind, turns
 * each movement into a row through movementRow, puts the totals above the table and gives it all
 * to statementPage. Wages get one total instead of four and six columns instead of eight. The same
 * isWage flag shortens the heads and drops the two balance cells of a row, which keeps heads and
 * cells in step.
 */
import { timeStamp } from '@/domain/damascus';
import { type Html, html } from '@/domain/html';
import type { CustodyRow, IssuedStatement } from '@/domain/records/custody';
import { amountText, documentTitle, movementReference } from './statement-facts';
import { figure, statementPage, tableOf, withNumbers } from './statement-page';
import { statementStyle } from './statement-style';

/**
 * The plus and minus before the two sums are fixed text, so total_in and total_out are expected
 * without a sign of their own.
 */
const totalsOf = ({ kind, currency, opening, total_in, total_out, closing }: IssuedStatement): Html =>
  kind === 'wages'
    ? html`<div><span>إجمالي الأجور</span><b>${figure(amountText(total_in))} ${currency}</b></div>`
    : html`
<div><span>الرصيد الافتتاحي</span><b class="number">${amountText(opening)}</b></div>
<div><span>مجموع الزيادات</span><b class="number in">+${amountText(total_in)}</b></div>
<div><span>مجموع النقص</span><b class="number out">−${amountText(total_out)}</b></div>
<div><span>الرصيد الختامي</span><b>${figure(amountText(closing))} ${currency}</b></div>`;

/** Wages are no part of the custody, so no balance stands before and after them. */
function movementRow(row: CustodyRow, index: number, isWage: boolean): Html {
  // The amount may be text or a number, so its sign is judged on a converted copy while the cell
  // prints the original.
  const amount = Number(row.amount);
  // A negative amount brings its own minus, so only the plus is added here: 1234.567 prints as
  // +1,234.57, -5 as -5 and 0 as 0.
  const sign = amount > 0 && !isWage ? '+' : '';
  return html`
<tr>
  <td class="number">${index + 1}</td>
  <td class="number">${timeStamp(row.at)}</td>
  <td>${row.title}</td>
  <td class="line">${withNumbers(movementReference(row))}</td>
  <td>${row.party}</td>
  <td class="number ${amount < 0 ? 'out' : 'in'}">${sign}${amountText(row.amount)}</td>${
    isWage
      ? ''
      : html`
  <td class="number">${amountText(row.before)}</td>
  <td class="number">${amountText(row.after)}</td>`
  }
</tr>`;
}

/** The captain's statement as a page to print. */
export function statementHtml(statement: IssuedStatement): string {
  const { kind, captain, captain_code, from, to, currency, issued_at, reference, rows } = statement;
  const isWage = kind === 'wages';
  // tableOf also uses the number of heads as the colspan of the line shown when there are no rows.
  const columns = ['#', 'الوقت', 'النوع', 'المرجع', 'الطرف', 'المبلغ', ...(isWage ? [] : ['قبل', 'بعد'])];
  return statementPage({
    style: statementStyle,
    title: documentTitle(kind),
    details: [
      html`الكابتن: <b>${captain}</b> (${captain_code})`,
      html`الفترة: ${figure(from)} ← ${figure(to)}`,
      html`العملة: ${currency} · صدر: ${figure(timeStamp(issued_at))}`,
      html`مرجع الإصدار: <b class="number">${reference}</b>`,
    ],
    content: [
      html`<div class="totals">${totalsOf(statement)}</div>`,
      tableOf(
        columns,
        rows.map((row, index) => movementRow(row, index, isWage)),
        'لا حركات في هذه الفترة',
      ),
    ],
    footer: `${rows.length} حركة · الأوقات بتوقيت دمشق · يطابق هذا الكشف ما في التطبيق ولوحة الإدارة عند الإصدار.`,
  });
}
