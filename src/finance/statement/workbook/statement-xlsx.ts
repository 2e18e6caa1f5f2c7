/*
 * Turns a captain's issued statement into a workbook of one sheet: title, captain, period,
 * reference, totals, an empty row, then the table of movements. The kind of statement decides its
 * shape: `wages` shows a single total and six columns, the others four totals and eight columns.
 * Amounts pass through `figure`, so that numeric text is written as a number and not as text.
 */
import { timeStamp } from '@/domain/damascus';
import { isNumeric } from '@/domain/received-values';
import type { CustodyRow, IssuedStatement } from '@/domain/records/custody';
import type { Numeric } from '@/domain/records/vocabulary';
import { documentTitle, movementReference } from '@/finance/statement/documents/statement-facts';
import { type Cell, workbook } from './workbook';

/** Amounts also arrive as text; what is missing leaves an empty cell. */
const figure = (amount: Numeric | null | undefined): Cell => (isNumeric(amount) ? Number(amount) : amount);

/**
 * One width for each of the eight columns; the list is cut to the same length as the rows.
 */
const WIDTHS = [6, 18, 16, 14, 24, 14, 14, 14];

const totalsOf = ({ kind, opening, total_in, total_out, closing }: IssuedStatement): Cell[] =>
  kind === 'wages'
    ? ['إجمالي الأجور', figure(total_in)]
    : [
        'الرصيد الافتتاحي',
        figure(opening),
        'مجموع الزيادات',
        figure(total_in),
        'مجموع النقص',
        figure(total_out),
        'الرصيد الختامي',
        figure(closing),
      ];

/**
 * The order must match the titles in `table`. The two balances stay last, because for wages they
 * are removed by cutting each row after its sixth cell.
 */
const movementCells = (row: CustodyRow, index: number): Cell[] => [
  index + 1,
  timeStamp(row.at),
  row.title,
  movementReference(row),
  row.party,
  figure(row.amount),
  figure(row.before),
  figure(row.after),
];

/** The captain's statement as a spreadsheet. */
export function statementXlsx(statement: IssuedStatement): Uint8Array {
  const { kind, captain, captain_code, from, to, currency, reference, issued_at } = statement;
  // Wages are no part of the custody, so no balance stands before and after them.
  const columns = kind === 'wages' ? 6 : 8;
  // Titles and movements share one list, so that a single cut shortens both alike.
  const table = [
    ['#', 'الوقت', 'النوع', 'المرجع', 'الطرف', 'المبلغ', 'الرصيد قبل', 'الرصيد بعد'],
    ...statement.rows.map(movementCells),
  ];
  // Six rows stand above the titles, the empty one included, hence `header: 7`.
  return workbook([
    {
      name: 'الكشف',
      header: 7,
      widths: WIDTHS.slice(0, columns),
      rows: [
        ['Olvessa', documentTitle(kind)],
        ['الكابتن', captain, 'المعرّف', captain_code],
        ['الفترة', `${from} ← ${to}`, 'العملة', currency],
        ['مرجع الإصدار', reference, 'تاريخ الإصدار', timeStamp(issued_at)],
        totalsOf(statement),
        [],
        ...table.map((cells) => cells.slice(0, columns)),
      ],
    },
  ]);
}
