/*
 * Serves transfers of cash and goods between captains, with their proof files, and adds the
 * procedures for goods requests to the same table. An action arrives with an unread payload:
 * 'send' turns it into a Sending and creates the transfer, while the other actions load the
 * transfer, compare revisions and read the payload into a Deed for changeTransfer. Reading is thus
 * finished before a rule changes anything. A proof file is reserved first and confirmed after its
 * upload, and is listed only from then on.
 */
import { damascusDay } from '@/domain/damascus';
import { newestFirst } from '@/domain/orders/order-list';
import { isRecord } from '@/domain/received-values';
import type { PeerTransferPage, ProofFile } from '@/domain/records/peer';
import { currencyOf, favoritesOf, isUnfinished, markFavorite, peerContext } from '../../rules/peers';
import {
  changeTransfer,
  type Deed,
  type Sending,
  sendTransfer,
  transferActions,
  transferDetails,
  transferOf,
  transferView,
} from '../../rules/peers-transfers';
import { confirmFile, reserveFile } from '../../rules/stored-files';
import { refuse, stale } from '../../world/refusal';
import type { PeerTransferRow } from '../../world/rows';
import { pageOf } from '../page';
import {
  day,
  flag,
  id,
  listOf,
  oneOf,
  optional,
  orNull,
  type Read,
  type Reader,
  record,
  text,
  whole,
} from '../parameters';
import { type Call, onceEach, type Procedures, procedure } from '../procedure';
import { peerDirection, stands } from './peer-lists';
import { peerRequests } from './peer-requests';

const filters = {
  kind: optional(oneOf('all', 'cash', 'stock')),
  status: optional(
    oneOf('all', 'open', 'pending', 'disputed', 'accepted', 'rejected', 'cancelled', 'reversed'),
  ),
  captain_id: optional(id),
  from: optional(day),
  to: optional(day),
  direction: peerDirection,
  search: optional(text(200)),
};

/**
 * Decides whether a transfer belongs on the caller's page; all filters must agree. With direction
 * 'incoming' and no status, only unfinished transfers to the caller match, but adding status
 * 'accepted' brings up the finished ones too. Direction 'history' with status 'open' matches
 * nothing, since one asks for finished and the other for unfinished work.
 */
function matches(
  { world, captain }: Call,
  transfer: Readonly<PeerTransferRow>,
  wanted: Read<typeof filters>,
): boolean {
  const { kind = 'all', status = 'all', from, to, captain_id, search = '' } = wanted;
  const sides = {
    from: transfer.sender_id,
    to: transfer.receiver_id,
    isUnfinished: isUnfinished(transfer),
  };
  // The search runs over the view, so it finds the reference and names as the caller sees them.
  const view = transferView(world, transfer, captain.id);
  // Days are compared in Damascus time, and both ends of the range are included.
  const sent = damascusDay(transfer.created_at);
  return (
    stands(sides, captain.id, wanted.direction, status !== 'all') &&
    (kind === 'all' || kind === transfer.kind) &&
    (status === 'all' || (status === 'open' ? sides.isUnfinished : status === transfer.status)) &&
    (!captain_id || captain_id === sides.from || captain_id === sides.to) &&
    (!from || sent >= from) &&
    (!to || sent <= to) &&
    [view.reference, view.sender_name, view.receiver_name].some((shown) => shown.includes(search.trim()))
  );
}

/**
 * Each action has its own payload, so it is read in the handler after the action is known.
 */
const anything: Reader<unknown> = (value) => value;
const reason = text(500, 1);

/** Amounts between captains travel as text, with two decimals. */
const amountText: Reader<string> = (value) => {
  // Thirteen characters are ten digits, the point and two decimals. "100000.50" passes, while "5",
  // "5.0" and "-5.00" are refused.
  const written = text(13)(value);
  if (!/^\d{1,10}\.\d\d$/.test(written)) throw refuse('المبلغ غير صالح.');
  return written;
};

/**
 * The least quantity differs by use: goods sent need at least 1 of each product, while a dispute
 * may report 0 for one that did not arrive.
 */
const lines = (least: number) => listOf(record({ product_id: id, qty: whole(least) }), 1, 150);

const cash = record({
  kind: oneOf('cash'),
  receiver_id: id,
  amount: amountText,
  currency: orNull(text(20)),
  note: text(500),
});
const goods = record({ kind: oneOf('stock'), receiver_id: id, items: lines(1), note: text(500) });

/**
 * Brings both kinds into one shape: goods get amount 0 and cash an empty item list. Both sending
 * and correcting read their payload here, so the same checks hold for either.
 */
function sendingOf({ world }: Call, payload: unknown): Sending {
  // A payload of any other kind falls through to the cash reader, which accepts only 'cash'.
  if (isRecord(payload) && payload.kind === 'stock') return { ...goods(payload), amount: 0 };
  const { currency, amount, ...sending } = cash(payload);
  // A blank currency counts as null, so it matches only when currencyOf gives null as well.
  if ((currency || null) !== currencyOf(world)) throw refuse('عملة العملية لا تطابق عملة حسابك.');
  // "0.00" is well written and passes amountText, so zero needs its own refusal.
  if (Number(amount) === 0) throw refuse('أدخل مبلغاً موجباً.');
  return { ...sending, amount: Number(amount), items: [] };
}

const nothing = record({});
const rejection = record({ note: reason, not_received: flag });
const cancellation = record({ note: reason });
const difference = record({ note: reason, actual_amount: optional(amountText), items: optional(lines(0)) });

/** What a side does, read from what it sent along. */
const deeds: { [Action in Deed['action']]: (call: Call, payload: unknown) => Deed } = {
  // The mapped type requires one reader per action of Deed: adding an action there does not
  // compile until it has an entry here. The action is set last, so a payload cannot replace it.
  handover: (_, payload) => ({ ...nothing(payload), action: 'handover' }),
  accept: (_, payload) => ({ ...nothing(payload), action: 'accept' }),
  reject: (_, payload) => ({ ...rejection(payload), action: 'reject' }),
  cancel: (_, payload) => ({ ...cancellation(payload), action: 'cancel' }),
  dispute: (_, payload) => {
    // Once the note is taken out, what remains is what the receiver found: an actual amount,
    // items, or neither.
    const { note, ...found } = difference(payload);
    return { action: 'dispute', note, found };
  },
  correct: (call, payload) => ({ action: 'correct', sending: sendingOf(call, payload) }),
};

export const peers: Procedures = {
  peer_transfer_context: procedure(
    { p_kind: oneOf('cash', 'stock'), p_search: text(200) },
    ({ world, captain, origin }, { p_kind, p_search }) =>
      peerContext(world, captain, origin, { kind: p_kind, search: p_search }),
  ),

  peer_transfer_repeat_context: procedure({ p_id: id }, ({ world, captain, origin }, { p_id }) => {
    const repeated = transferOf(world, captain, p_id);
    // transferOf also finds transfers the caller received, so the sender is checked separately.
    if (repeated.sender_id !== captain.id) throw refuse('تعيد المناقلة من أرسلها فقط.');
    return peerContext(world, captain, origin, { kind: repeated.kind, repeated });
  }),

  peer_transfer_preferences: procedure(
    { p_captain: orNull(id), p_favorite: orNull(flag) },
    ({ world, captain }, { p_captain, p_favorite }) => {
      // A favourite is written only when both parameters are given; with either null the call just
      // reads the list. Taking a mark off needs p_favorite false, not null.
      if (p_captain !== null && p_favorite !== null) {
        if (!world.captains.get(p_captain)) throw refuse('هذا الكابتن غير موجود.');
        markFavorite(world, captain, p_captain, p_favorite);
      }
      return { favorites: favoritesOf(world, captain.id) };
    },
  ),

  peer_transfer_page: procedure(
    { p_filters: record(filters), p_offset: whole() },
    (call, { p_filters, p_offset }): PeerTransferPage => {
      const { world, captain } = call;
      const found = newestFirst(world.peerTransfers.where((one) => matches(call, one, p_filters)));
      const rows = found.map((transfer) => transferView(world, transfer, captain.id));
      // Taken from all transfers rather than the filtered ones, so the counts stay the same
      // whatever the page shows.
      const incoming = world.peerTransfers.where(
        (one) => one.receiver_id === captain.id && isUnfinished(one),
      );
      // attention is never above incoming_count: it leaves out unfinished transfers on which the
      // caller has no action at the moment.
      return {
        ...pageOf(rows, p_offset),
        incoming_count: incoming.length,
        attention: incoming.filter((one) => transferActions(one, captain.id).length > 0).length,
      };
    },
  ),

  peer_transfer_details: procedure({ p_id: id }, ({ world, captain, origin }, { p_id }) =>
    transferDetails(world, transferOf(world, captain, p_id), captain.id, origin),
  ),

  peer_transfer_action: onceEach(
    'p_request',
    {
      p_id: id,
      p_request: id,
      p_revision: whole(),
      p_action: oneOf('send', 'correct', 'handover', 'accept', 'dispute', 'reject', 'cancel'),
      p_payload: anything,
    },
    (call, { p_id, p_revision, p_action, p_payload }) => {
      const { world, captain } = call;
      // A new transfer has no revision to compare, so p_revision is ignored and p_id becomes its
      // id.
      if (p_action === 'send') {
        sendTransfer(world, captain, p_id, sendingOf(call, p_payload));
        return;
      }
      const transfer = transferOf(world, captain, p_id);
      // Refuses an action based on an older state. After a dispute has raised the revision from 1
      // to 2, a cancellation still carrying 1 stops here, before its payload is read.
      if (transfer.revision !== p_revision) throw stale();
      changeTransfer(world, captain, transfer, deeds[p_action](call, p_payload));
    },
  ),

  peer_proof_intent: procedure(
    {
      p_transfer: id,
      p_request: id,
      p_name: text(120, 1),
      p_mime: oneOf('image/jpeg', 'image/png', 'application/pdf'),
      p_size: whole(1, 10_485_760),
    },
    ({ world, captain }, given) =>
      reserveFile(world, captain.id, {
        request: given.p_request,
        subject_id: transferOf(world, captain, given.p_transfer).id,
        kind: 'proof',
        bucket: 'peer-proofs',
        name: given.p_name,
        mime_type: given.p_mime,
        size: given.p_size,
      }),
  ),

  peer_proof_confirm: procedure({ p_id: id }, ({ world, captain }, { p_id }) => {
    const slot = world.slots.get(p_id);
    // An unknown slot, another captain's and one of a different kind all get the same answer.
    if (slot?.captain_id !== captain.id || slot.kind !== 'proof') throw refuse('المرفق غير موجود.');
    // Confirming again does nothing, so the call can be repeated after a lost answer.
    if (!slot.confirmed_at) confirmFile(world, slot, 'لم يصل المرفق بعد. أعد رفعه.');
  }),

  peer_proof_list: procedure({ p_transfer: id }, ({ world, captain }, { p_transfer }): ProofFile[] => {
    const transfer = transferOf(world, captain, p_transfer);
    // Reserved files whose upload was not confirmed stay out of the list.
    return world.slots
      .where((slot) => slot.subject_id === transfer.id && slot.confirmed_at !== null)
      .map(({ id: slotId, name, size, bucket, path }) => ({
        id: slotId,
        name,
        size_bytes: size,
        bucket,
        path,
      }));
  }),

  ...peerRequests,
};
