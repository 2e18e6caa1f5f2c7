/*
 * Plays out cash and goods passing between three captains, leaving transfers accepted, rejected,
 * cancelled, reversed, disputed and still unanswered. Small helpers send, accept, ask and attach;
 * each moment chains them, handing the returned transfer to the next step. Who acts matters: the
 * sender sends and cancels, while the receiver accepts, rejects or disputes. Ids derive from the
 * short name given to each transfer or request, so a name must not be used twice for the same sort
 * of record.
 */
import type { Id } from '@/domain/records/vocabulary';
import { picture } from '../../pictures/picture';
import { book } from '../../rules/ledger';
import { requestGoods } from '../../rules/peers-requests';
import { changeTransfer, sendTransfer, settleTransfer } from '../../rules/peers-transfers';
import { confirmFile, reserveFile } from '../../rules/stored-files';
import type { Acts } from '../../steering/acts';
import type { PeerTransferRow } from '../../world/rows';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';
import { captains } from '../people';
import { productId } from '../products';
import { stableId } from '../stable-id';

type Transfer = Readonly<PeerTransferRow>;
type Quantities = [code: string, qty: number][];

const itemsOf = (goods: Quantities) => goods.map(([code, qty]) => ({ product_id: productId(code), qty }));

/** What passes between captains: something in every state, and a proof of one handover. */
export function peersDay(world: World, _act: Acts, { daysAgo, today }: Calendar): Moment[] {
  const { me, colleague, neighbour } = captains;

  // Looks the captain up at each call, so a rule gets the row as it stands at that moment. A
  // missing captain stops the seeding instead of leaving a gap in the story.
  const captain = (id: Id) => {
    const found = world.captains.get(id);
    if (!found) throw new Error('A captain is missing.');
    return found;
  };

  // The type of `what` decides the kind: 50,000 sends cash with no items, and [['H2', 3]] sends
  // three pieces of goods with an amount of 0.
  const send = (name: string, from: Id, to: Id, what: number | Quantities, note = ''): Transfer =>
    sendTransfer(world, captain(from), stableId(`transfer ${name}`), {
      receiver_id: to,
      note,
      ...(typeof what === 'number'
        ? { kind: 'cash', amount: what, items: [] }
        : { kind: 'stock', amount: 0, items: itemsOf(what) }),
    });

  // Acts as the receiver named on the transfer, so it works in both directions without being told
  // who accepts.
  const accept = (transfer: Transfer) =>
    changeTransfer(world, captain(transfer.receiver_id), transfer, { action: 'accept' });

  const ask = (name: string, from: Id, to: Id, goods: Quantities, note = '') =>
    requestGoods(world, captain(from), stableId(`stock request ${name}`), {
      provider_id: to,
      items: itemsOf(goods),
      note,
    });

  // Stores a proof in three steps: reserve a slot, put the bytes where the reservation says, then
  // confirm the slot. The object has to use the bucket and path that were handed out, or the slot
  // would point at nothing.
  function attach({ id }: Transfer, captainId: Id, name: string, mime_type: string, bytes: Buffer) {
    const { id: slotId, ...place } = reserveFile(world, captainId, {
      request: stableId(`proof ${name}`),
      subject_id: id,
      kind: 'proof',
      bucket: 'peer-proofs',
      name,
      mime_type,
      size: bytes.length,
    });
    world.objects.insert({ bucket: place.bucket, path: place.path, type: mime_type, bytes });
    // Read afresh by its id, because confirming needs the whole slot and the reservation was taken
    // apart above.
    const slot = world.slots.get(slotId);
    if (slot) confirmFile(world, slot, name);
  }

  return [
    {
      at: daysAgo(20, 8),
      // Gives the colleague 240,000 long before they send 20,000 and 75,000 in cash further down.
      happens: () =>
        book(world, colleague, {
          kind: 'adjustment',
          amount: 240_000,
          why: 'رصيد مرحّل من السجل السابق',
          source: 'backfill',
          backfilled: true,
        }),
    },
    {
      at: daysAgo(6, 12),
      // Read from the inside out: sent, accepted by the colleague, then reversed. The reversal
      // applies to a transfer that was already accepted.
      happens: () =>
        settleTransfer(world, accept(send('reversed', me, colleague, [['G6', 1]])), 'reverse', 'سُجّلت مرتين'),
    },
    { at: daysAgo(4, 18), happens: () => accept(send('cash', me, colleague, 50_000)) },
    {
      at: daysAgo(3, 11),
      happens: () =>
        changeTransfer(world, captain(me), send('rejected', colleague, me, 20_000), {
          action: 'reject',
          note: 'لم يحدث التسليم',
        }),
    },
    { at: daysAgo(2, 18), happens: () => accept(send('goods', colleague, me, [['H2', 3]])) },
    {
      at: daysAgo(1, 13),
      // Here the captain is the sender and withdraws the transfer; in the rejected one above the
      // captain is the receiver.
      happens: () =>
        changeTransfer(world, captain(me), send('cancelled', me, colleague, [['C2', 2]]), {
          action: 'cancel',
          note: 'تعذّر تنسيق الاستلام',
        }),
    },
    {
      at: today(0.29),
      happens() {
        // The proof is attached while the transfer still waits for an answer. The neighbour then
        // reports 35,000 against the 40,000 sent, a difference of 5,000, and no later moment here
        // settles it.
        const sent = send('disputed', me, neighbour, 40_000, 'نصف فئة الألفين');
        attach(sent, me, 'النقد قبل التسليم.png', 'image/png', picture('box', 95));
        changeTransfer(world, captain(neighbour), sent, {
          action: 'dispute',
          note: 'المبلغ أو العدد مختلف',
          found: { actual_amount: '35000.00' },
        });
      },
    },
    {
      at: today(0.31),
      // Nobody answers this transfer or the three moments after it, so the day starts with open
      // cash, goods and requests in both directions.
      happens: () => send('incoming cash', colleague, me, 75_000, 'سلّمتك المبلغ عند مستودع المزة'),
    },
    { at: today(0.33), happens: () => send('outgoing goods', me, colleague, [['S1', 2]]) },
    { at: today(0.36), happens: () => ask('incoming', colleague, me, [['B1', 4]]) },
    { at: today(0.37), happens: () => ask('outgoing', me, colleague, [['K2', 2]]) },
  ];
}
