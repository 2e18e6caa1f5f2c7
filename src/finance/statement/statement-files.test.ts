/*
 * Checks the workbook and the printed page made from one issued statement, along with their file
 * names and the checksum. The shared statement is full of awkward values: quotes and angle
 * brackets, control characters, an empty time and balance, a negative amount and a zero. The
 * workbook is read back into cells and the page is cut into the text of its cells, so most
 * comparisons are about content and not markup.
 */
import type { CustodyRow, IssuedStatement } from '@/domain/records/custody';
import { statementHtml } from './documents/statement-html';
import { carrierStatementName, statementName } from './documents/statement-names';
import { crc32 } from './workbook/crc32';
import { cellsOf, plain, unzip } from './workbook/read-workbook.fixture';
import { statementXlsx } from './workbook/statement-xlsx';
import { utf8 } from './workbook/zip';

/**
 * A whole movement of which a test changes only some fields. Its time is 22:30 in UTC on the last
 * day of 2024, which is 01:30 on the first day of 2025 in Damascus, so a missing conversion would
 * show in day and year alike. Amounts come both as numbers and as text.
 */
const row = (changes: Partial<CustodyRow>): CustodyRow => ({
  seq: 57,
  at: '2024-12-31T22:30:00Z',
  kind: 'collection',
  title: 'تحصيل',
  amount: 1234.567,
  before: '10.50',
  after: 1245.067,
  ...changes,
});

/**
 * The first row refers to an order and has control characters in a name, the second is negative
 * with no time or earlier balance, and the third has a seq of 0 and so no reference at all.
 */
const statement: IssuedStatement = {
  kind: 'all',
  reference: 'OV-7',
  captain: 'سامر <ب> & "ابنه"',
  captain_code: 'C-1',
  from: '2025-01-01',
  to: '2025-01-07',
  currency: 'ل.س',
  issued_at: '2025-01-07T09:05:00Z',
  opening: '10.50',
  total_in: 1234.567,
  total_out: 0,
  closing: 1245.067,
  rows: [
    row({ order_no: 12, party: 'ليلى\u0000\u000b\tو"هدى"' }),
    row({ amount: -5, before: '', at: '' }),
    row({ seq: 0, amount: 0 }),
  ],
};

/**
 * Cuts the table body at the end of each row and drops the last piece, which is the rest of the
 * page. The dot in the cell pattern does not match a line break, so a cell has to stay on one line
 * of the template to be found.
 */
const printedRows = (document: string) =>
  (document.split('<tbody>')[1] ?? '')
    .split('</tr>')
    .slice(0, -1)
    .map((tr) => [...tr.matchAll(/<td[^>]*>(.*?)<\/td>/g)].map(([, cell = '']) => plain(cell)));

// 123456789 is the customary check input for CRC-32, with cbf43926 as its known result.
test.each([
  ['', 0],
  ['123456789', 0xcbf43926],
  ['abc', 0x352441c2],
])('the checksum of "%s"', (text, sum) => {
  expect(crc32(utf8(text))).toBe(sum);
});

test('the spreadsheet holds the statement, its amounts as numbers', () => {
  const workbook = statementXlsx(statement);
  const files = unzip(workbook);
  expect([...files.keys()]).toEqual([
    '[Content_Types].xml',
    '_rels/.rels',
    'xl/workbook.xml',
    'xl/_rels/workbook.xml.rels',
    'xl/styles.xml',
    'xl/worksheets/sheet1.xml',
  ]);
  // Row 7 holds the heads: the title, four lines of facts and an empty line come before it. The
  // frozen part of the sheet ends at the same row, so a line added above has to move both.
  expect(files.get('xl/workbook.xml')).toContain(">'الكشف'!$7:$7<");
  const sheet = files.get('xl/worksheets/sheet1.xml') ?? '';
  expect(sheet).toMatch(/rightToLeft="1".*ySplit="7" topLeftCell="A8"/);
  // Amounts keep all their decimals here, 1234.567, where the printed page rounds to 1,234.57. The
  // name loses its two control characters, which XML 1.0 does not allow, but keeps the tab, which
  // it does.
  expect(cellsOf(workbook)).toEqual([
    ['*Olvessa', '*كشف حساب شامل'],
    ['الكابتن', 'سامر <ب> & "ابنه"', 'المعرّف', 'C-1'],
    ['الفترة', '2025-01-01 ← 2025-01-07', 'العملة', 'ل.س'],
    ['مرجع الإصدار', 'OV-7', 'تاريخ الإصدار', '2025/01/07 12:05'],
    ['الرصيد الافتتاحي', 10.5, 'مجموع الزيادات', 1234.567, 'مجموع النقص', 0, 'الرصيد الختامي', 1245.067],
    [],
    ['*#', '*الوقت', '*النوع', '*المرجع', '*الطرف', '*المبلغ', '*الرصيد قبل', '*الرصيد بعد'],
    [1, '2025/01/01 01:30', 'تحصيل', 'طلب #12', 'ليلى\tو"هدى"', 1234.567, 10.5, 1245.067],
    [2, '', 'تحصيل', 'حركة #57', '', -5, '', 1245.067],
    [3, '2025/01/01 01:30', 'تحصيل', '', '', 0, 10.5, 1245.067],
  ]);
});

test('the printed statement shows names as they are, and signs what came in', () => {
  const document = statementHtml(statement);
  expect(document).toContain('<b>سامر &lt;ب&gt; &amp; &quot;ابنه&quot;</b>');
  // From the sixth cell on: the amount, then the balance before and after.
  expect(printedRows(document).map((cells) => cells.slice(5))).toEqual([
    ['+1,234.57', '10.5', '1,245.07'],
    ['-5', '', '1,245.07'],
    ['0', '10.5', '1,245.07'],
  ]);
  expect(printedRows(statementHtml({ ...statement, rows: [] }))).toEqual([['لا حركات في هذه الفترة']]);
});

test('a statement of wages has no balances', () => {
  const wages: IssuedStatement = { ...statement, kind: 'wages' };
  // The two balance cells are gone, and the amount below carries no plus.
  expect(printedRows(statementHtml(wages))[0]).toHaveLength(6);
  expect(printedRows(statementHtml(wages))[0]?.[5]).toBe('1,234.57');
  const cells = cellsOf(statementXlsx(wages));
  expect(cells[4]).toEqual(['إجمالي الأجور', 1234.567]);
  // The heads and the three movements, all without the balance columns.
  expect(cells.slice(6).map((line) => line.length)).toEqual([6, 6, 6, 6]);
});

test('the files are named after the statement and stay in their folder', () => {
  expect(statementName(statement, 'pdf')).toBe('Olvessa-OV-7-2025-01-01_2025-01-07.pdf');
  expect(statementName({ ...statement, reference: '../٧ a' }, 'xlsx')).toBe(
    'Olvessa-..---a-2025-01-01_2025-01-07.xlsx',
  );
  expect(carrierStatementName({ reference: 'OV-SH-20250101-0905' }, 'xlsx')).toBe(
    'Olvessa-OV-SH-20250101-0905.xlsx',
  );
});
