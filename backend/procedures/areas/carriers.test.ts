/*
 * Tests the carrier calls against the seeded day, from the parameters through to the captain's
 * cash and totals. Each test opens a world of its own, so changes do not leak between them. Both
 * take a snapshot first, change something, undo it, and then expect the same snapshot again.
 */
import { randomUUID } from 'node:crypto';
import { alreadyVoided } from '@/domain/carriers/carrier-payment';
import { damascusDay } from '@/domain/damascus';
import type { CarrierOrder, CarrierOverview, CarrierPayment } from '@/domain/records/carrier';
import { custody } from '../../rules/ledger';
import { captains } from '../../seed/people';
import { carriers as companies } from '../../seed/places';
import { workingDay } from '../../seed/working-day';
import { createWorld } from '../../world/world';
import { carriers } from './carriers';

/** The seeded day, and the calls of its captain. */
function openDay() {
  const world = createWorld(workingDay);
  // Goes straight to the procedure's answer, inside the journal's attempt, with the seeded captain
  // and the first user. Public procedures are turned away here because they are not called on
  // behalf of a captain.
  const call = (name: string, parameters: object = {}): unknown => {
    const captain = world.captains.get(captains.me);
    const [user] = world.users.all();
    const procedure = carriers[name];
    if (!captain || !user || !procedure || procedure.isPublic) throw new Error(`Nobody answers ${name}.`);
    return world.journal.attempt(() =>
      procedure.answer(parameters, { name, world, captain, user, origin: '' }),
    );
  };
  const overview = () => call('captain_carrier_overview') as CarrierOverview;
  const parcels = (state: string, search = '') =>
    call('captain_carrier_orders', { p_filters: { state, company: '', search, offset: 0 } }) as {
      total: number;
      rows: CarrierOrder[];
    };
  return { world, call, overview, parcels, cash: () => custody(world, captains.me) };
}

test('a payment settles its parcels once, and a void makes them due again', () => {
  const { call, overview, parcels, cash } = openDay();
  const before = { cash: cash(), overview: overview() };
  // The parcels come from the first page of due ones, so the counts below compare with due.length
  // and not with all that the company owes.
  const due = parcels('due').rows.filter(({ company_id }) => company_id === companies.shahba);
  // The first parcel gets a fee of its own, 250.25, and the others leave it out, which makes the
  // expected fee apply. The fractions also check that amounts are not rounded to whole numbers.
  const entry = {
    p_request: randomUUID(),
    p_company: companies.shahba,
    p_received_on: damascusDay(),
    p_received: 1000.5,
    p_items: due.map(({ id }, index) => (index === 0 ? { order_id: id, fee: 250.25 } : { order_id: id })),
    p_note: null,
  };
  const payment = call('captain_record_carrier_payment', entry) as CarrierPayment;
  // The same request id gives back the same payment. Under a new id the parcels are no longer due,
  // so the next call is refused.
  expect(call('captain_record_carrier_payment', entry)).toEqual(payment);
  expect(() => call('captain_record_carrier_payment', { ...entry, p_request: randomUUID() })).toThrow(
    'لم يعد بانتظار القبض',
  );
  const fees = due.reduce(
    (sum, { expected_fee }, index) => sum + (index === 0 ? 250.25 : (expected_fee ?? 0)),
    0,
  );
  const gross = due.reduce((sum, { cod_amount }) => sum + Number(cod_amount), 0);
  // The difference is what was received less the expected net: 1000.5 - (gross - fees). It is
  // negative when the company paid too little.
  expect(payment).toMatchObject({
    fees_total: fees,
    expected_net: gross - fees,
    difference: 1000.5 - gross + fees,
  });
  const { totals } = overview();
  expect(totals.due.count).toBe(before.overview.totals.due.count - due.length);
  expect(totals.received.count).toBe(before.overview.totals.received.count + due.length);

  const undo = { p_id: payment.id, p_reason: 'سُجّلت مرتين' };
  expect(call('captain_void_carrier_payment', undo)).toMatchObject({ void_reason: 'سُجّلت مرتين' });
  // The text of the refusal is kept because alreadyVoided recognises a second void by its wording.
  // Changing that wording on one side alone breaks this line.
  let refusal = '';
  try {
    call('captain_void_carrier_payment', undo);
  } catch (error) {
    refusal = String(error);
  }
  expect(alreadyVoided(refusal)).toBe(true);
  // The void has to bring back both the cash in custody and the totals, not just the parcels'
  // state.
  expect({ cash: cash(), overview: overview() }).toEqual(before);
});

test('a flagged parcel counts apart until its flag is cleared', () => {
  const { call, overview, parcels } = openDay();
  const before = overview();
  const [parcel] = parcels('due').rows;
  const flag = { p_order: parcel?.id, p_kind: 'disputed', p_note: 'خلاف على الرسوم' };
  call('captain_flag_carrier_order', flag);
  // Flagging a second time must keep 'due' as the base state. If it took the current state
  // instead, clearing the flag would return the parcel to 'disputed'.
  expect(call('captain_flag_carrier_order', flag)).toMatchObject({
    state: 'disputed',
    flag: { base_state: 'due', note: 'خلاف على الرسوم' },
  });
  const { due, flagged } = overview().totals;
  expect(due.count).toBe(before.totals.due.count - 1);
  // This leans on the seeded day: it has no disputed parcel yet, but its totals must include
  // flagged ones, or the expected count would be NaN.
  expect(flagged).toMatchObject({ disputed: 1, count: Number(before.totals.flagged?.count) + 1 });
  expect(parcels('all', String(parcel?.order_no)).rows).toMatchObject([{ state: 'disputed' }]);

  call('captain_clear_carrier_flag', { p_order: parcel?.id, p_note: null });
  expect(overview()).toEqual(before);
});
