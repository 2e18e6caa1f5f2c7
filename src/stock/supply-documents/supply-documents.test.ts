/*
 * Checks what is made of one supply request: the printed page, the plain message and the file
 * name. A single sample request runs through the tests, and where a test needs another case it
 * spreads a changed copy, so the sample itself stays as it is.
 */
import type { SupplyRequest, SupplyRequestItem } from '@/domain/records/stock';
import { supplyFileName } from './supply-file-name';
import { supplyHtml } from './supply-html';
import { supplyText } from './supply-text';

/**
 * The name doubles as the product id, so sample names have to differ from one another.
 */
const item = (name: string, changes: Partial<SupplyRequestItem> = {}): SupplyRequestItem => ({
  product_id: name,
  name,
  qty: 5,
  urgent: false,
  available: 1,
  pending_orders: 0,
  pending_qty: 0,
  short: 0,
  incoming: 0,
  held_orders: 0,
  ...changes,
});

/**
 * Held orders and urgency pull apart here: the product with 9 held orders is not urgent and must
 * still come last. 22:30 UTC is already 01:30 of the next day in Damascus, which tells the two
 * ways of dating apart.
 */
const request: SupplyRequest = {
  id: 'r',
  request_no: 41,
  created_at: '2025-03-05T22:30:00+00:00',
  status: 'open',
  urgent: 3,
  note: 'قبل <الخميس>',
  captain_name: 'سامر الخطيب',
  warehouse_name: 'مستودع المزة',
  items: [
    item('كريم', { held_orders: 9 }),
    item('زيت', { urgent: true, held_orders: 1, pending_orders: 2, short: 3 }),
    item('صابون "نور" & عطر', { urgent: true, held_orders: 2 }),
    item('بخور', { urgent: true, held_orders: 1 }),
  ],
};

/** The document as a browser shows it, a line for every row of its table. */
const cells = (document: string): string[] =>
  document
    .split('<tr')
    .slice(2)
    .map((row) => [...row.matchAll(/<td[^>]*>(.*?)<\/td>/g)].map((cell) => cell[1]).join('|'));

// Among the urgent ones 2 held orders go before 1, and the tie at 1 is settled by name.
test('the printed request puts first what holds up the most orders, and prints names as they are', () => {
  const document = supplyHtml(request, { low: 3 });
  const pill = ' <span class="pill">عاجل</span>';
  expect(cells(document)).toEqual([
    `1|<b>صابون &quot;نور&quot; &amp; عطر</b>${pill}|1|0|0|0|—|5`,
    `2|<b>بخور</b>${pill}|1|0|0|0|—|5`,
    `3|<b>زيت</b>${pill}|1|2|0|3|—|5`,
    '4|<b>كريم</b>|1|0|0|0|—|5',
  ]);
  expect(document).toContain('3 منتج عاجل');
  expect(document).toContain('قبل &lt;الخميس&gt;');
  expect(document).toContain('2025/03/06 01:30');
});

test('without urgent products and a note the documents do not speak of them', () => {
  const plain = { ...request, note: '', items: [item('كريم')] };
  expect(supplyHtml(plain, { low: 3 })).not.toMatch(/منتج عاجل|ملاحظة/);
  expect(supplyText(plain)).toBe('Olvessa · طلب توريد #41\nسامر الخطيب · مستودع المزة\n\n- كريم: 5 قطعة');
});

test('a request without its time is not dated', () => {
  expect(supplyHtml({ ...request, created_at: '' }, { low: 3 })).toContain(
    'صدر: <span class="number"></span>',
  );
});

// Held orders play no part in the message, so the urgent products keep their order in the request.
test('the message lists urgent products first, otherwise as they were asked for', () => {
  expect(supplyText(request).split('\n').slice(3)).toEqual([
    'عاجل · زيت: 5 قطعة (2 طلب ينتظر، ينقص 3)',
    'عاجل · صابون "نور" & عطر: 5 قطعة',
    'عاجل · بخور: 5 قطعة',
    '- كريم: 5 قطعة',
    '',
    'ملاحظة: قبل <الخميس>',
  ]);
});

// The day is cut from the timestamp as it came, hence the 5th here and the 6th on the page.
// Slashes and spaces become dashes, while dots stay.
test('the file is named after the day on the server and stays in its folder', () => {
  expect(supplyFileName(request)).toBe('Olvessa-supply-41-2025-03-05.pdf');
  expect(supplyFileName({ ...request, request_no: '../4 1' })).toBe('Olvessa-supply-..-4-1-2025-03-05.pdf');
});
