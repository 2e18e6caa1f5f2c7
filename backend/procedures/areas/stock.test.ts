/*
 * Runs the stock procedures against a freshly built world and checks pages, barcodes, transfers
 * and invoices. The tests call procedures by name as a captain would, and use the steering acts
 * for what the administration does, such as settling a transfer or approving an invoice. Since
 * each test opens its own day, quantities and revisions start from the seed again. Within a test
 * the order of calls matters, because later expectations build on earlier receipts.
 */
import { randomUUID } from 'node:crypto';
import { captains, warehouses } from '../../seed/people';
import { productId } from '../../seed/products';
import { stableId } from '../../seed/stable-id';
import { workingDay } from '../../seed/working-day';
import { createActs } from '../../steering/acts';
import { createWorld } from '../../world/world';
import { stock } from './stock';

/**
 * Captain and user must both exist in the seed, otherwise the test stops here instead of failing
 * later with a less clear message. Each call runs inside a journal attempt of its own.
 */
function openDay() {
  const world = createWorld(workingDay);
  const captain = world.captains.get(captains.me);
  const user = world.users.get(captain?.auth_user_id ?? '');
  if (!captain || !user) throw new Error('The captain is missing.');
  const call = (name: string, parameters: object = {}) =>
    world.journal.attempt(() =>
      stock[name]?.answer(parameters, { name, world, captain, user, origin: 'http://backend' }),
    );
  return { world, call, act: createActs(world) };
}

const page = (p_filters: object, p_offset = 0) => ({ p_filters, p_offset });

test('the stock comes in pages whose categories go by their ids', () => {
  const { call } = openDay();
  expect(call('captain_stock_page', page({}))).toMatchObject({ total: 56, counts: { all: 56 } });
  // Of 56 rows the first 50 fill one page, so offset 50 leaves 6.
  expect(call('captain_stock_page', page({}, 50))).toMatchObject({ rows: { length: 6 } });

  const category = stableId('category T');
  expect(call('captain_stock_page', page({ category, state: 'out', grouped: true }))).toMatchObject({
    categories: expect.arrayContaining([{ id: category, name: 'المفروشات', total: 7 }]),
    groups: [{ id: category, total: 1, attention: 1 }],
    rows: [{ name: 'بطانية خفيفة', category_id: category }],
  });
});

test('a barcode of the catalogue is named also when the warehouse lacks its product', () => {
  const { world, call } = openDay();
  const { barcode, name } = world.products.get(productId('B1')) ?? {};
  const find = () => call('captain_stock_page', page({ barcode }));
  expect(find()).toMatchObject({ rows: [{ name }], match: { name } });
  // Stock rows are keyed by warehouse id and product id with a space between. Removing the row
  // leaves the catalogue's product in place, which is why the match survives while the rows become
  // empty.
  world.stock.remove(`${warehouses.mazzeh} ${productId('B1')}`);
  expect(find()).toMatchObject({ rows: [], match: { name } });
});

const line = (code: string, received: number, damaged = 0, missing = 0) => ({
  product_id: productId(code),
  received,
  damaged,
  missing,
  excess: 0,
});

/**
 * Each receipt draws a new p_request when it is built, so sending the same object twice repeats
 * one request, while building another makes a new one.
 */
const receipt = (items: object[], note = '', revision = 1) => ({
  p_id: stableId('warehouse transfer 71'),
  p_request: randomUUID(),
  p_revision: revision,
  p_action: 'receive',
  p_payload: { items, note },
});

test('sound pieces enter the stock once, and free the order that waited for them', () => {
  const { call, act } = openDay();
  const receive = receipt([line('T5', 3, 2, 1), line('K2', 1)], 'كرتونة مبللة');
  expect(call('captain_stock_holds')).toHaveLength(1);
  const answer = call('stock_transfer_action', receive);
  // The 3 differences are the 2 damaged and 1 missing T5. The 13 remaining are the 3 K2 and 10 P2
  // that the second receipt brings.
  expect(answer).toMatchObject({ status: 'partial', remaining: 13, differences: 3, revision: 2 });
  // The repeat still names revision 1 although the transfer is now at 2. It gets the first answer
  // back instead of a refusal as stale, and the movements below show a single entry.
  expect(call('stock_transfer_action', receive)).toEqual(answer);

  expect(call('captain_stock_holds')).toEqual([]);
  // Of the 6 pieces accounted for, only the 3 sound ones count as a movement, taking the stock
  // from 0 to 3.
  expect(call('captain_stock_movements', { p_product: productId('T5'), p_offset: 0 })).toMatchObject({
    rows: [{ kind: 'transfer_in', qty: 3, qty_before: 0, qty_after: 3, transfer_no: 71 }],
  });

  // Built with revision 2, as the first receipt raised it; the default of 1 would be refused.
  call('stock_transfer_action', receipt([line('K2', 3), line('P2', 10)], '', 2));
  act.settle_transfer({ transfer: 71, note: 'خُصم التالف' });
  expect(call('stock_transfer_details', { p_id: receive.p_id })).toMatchObject({
    status: 'completed',
    differences: 0,
    events: [{ action: 'receive' }, { action: 'receive' }, { action: 'settle' }],
  });
});

// The transfer stands at revision 1 and has 6 T5 on the way, so 5 + 1 + 1 = 7 is too many.
// Revisions are compared for equality, so 9 is refused too, and a note of one space does not count
// as a reason.
test.each([
  ['an older revision', receipt([line('T5', 1)], '', 9), 'تغيّرت المناقلة منذ فتحتها. حدّث تفاصيلها.'],
  ['more than is on its way', receipt([line('T5', 5, 1, 1)], 'x'), /^الكميات تتجاوز المتبقي/],
  ['a difference without a reason', receipt([line('T5', 1, 1)], ' '), 'أدخل سبب فرق الاستلام.'],
  ['a product of no transfer', receipt([line('B1', 1)]), 'راجع منتجات الإيصال.'],
])('a receipt with %s is refused', (_case, given, message) => {
  const { call } = openDay();
  expect(() => call('stock_transfer_action', given)).toThrow(message);
});

test('an invoice takes on its last content until the administration approves it', () => {
  const { world, call, act } = openDay();
  const p_id = randomUUID();
  const submit = (qty: number) =>
    call('inventory_submit_invoice', {
      p_id,
      p_warehouse: warehouses.mazzeh,
      p_reference: 'ذاتية-1',
      p_source: 'فاتورة ذاتية من الكابتن',
      p_received_on: '2024-01-01',
      p_note: '',
      p_items: [{ product_id: productId('T5'), qty }],
    });
  const onHand = () => world.stock.get(`${warehouses.mazzeh} ${productId('T5')}`)?.qty;

  submit(2);
  // The same p_id again: the second content replaces the first, which is why the page shows one
  // entry with one line and approval later brings 5 pieces, not 7.
  submit(5);
  expect(call('inventory_invoice_page', { p_offset: 0 })).toMatchObject({
    rows: { 0: { reference: 'ذاتية-1', lines: 1, status: 'pending' }, 1: { status: 'pending' } },
    total: 5,
  });
  expect(onHand()).toBe(0);
  act.approve_invoice({ reference: 'ذاتية-1' });
  // After approval, the same content may be sent again without effect, but a changed quantity is
  // refused. The stock stays at 5 either way.
  submit(5);
  expect(() => submit(9)).toThrow('حُسمت');
  expect(onHand()).toBe(5);
  expect(call('inventory_invoice_details', { p_id })).toMatchObject({
    status: 'approved',
    invoice_no: 203,
    items: [{ name: 'بطانية خفيفة', qty: 5 }],
  });
  expect(() => act.reject_invoice({ reference: 'ذاتية-1', why: 'متأخر' })).toThrow('حُسمت');
});
