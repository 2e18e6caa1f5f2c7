/*
 * Plays the other captain in peer transfers and goods requests, and the administration when it
 * settles a transfer. Each act on something that exists finds its row by reference in the world;
 * product codes are turned into ids, and the result is handed to the peer rules. For something new
 * the other captain is the colleague, and for something that exists it is whichever side is not
 * me().
 */
import { randomUUID } from 'node:crypto';
import { amount, listOf, oneOf, optional, record, text, whole } from '../../procedures/parameters';
import { answerRequest, requestGoods } from '../../rules/peers-requests';
import { changeTransfer, type Deed, sendTransfer, settleTransfer } from '../../rules/peers-transfers';
import type { PeerTransferRow } from '../../world/rows';
import { type ActTools, found } from '../act-tools';

const items = listOf(record({ code: text(), qty: whole() }), 1);
/** Transfers and requests are named by their reference. */
const reference = text(40, 1);

/** What the other captain does, and what the administration settles between them. */
export const peerActs = ({ world, act, me, colleague }: ActTools) => {
  const transferOf = (name: string) =>
    found(
      world.peerTransfers.find((transfer) => transfer.reference === name),
      name,
    );

  // Picks the first id that is not the captain's own, so the order of the two sides does not
  // matter: a transfer from me() to the colleague and one the other way round both give the
  // colleague.
  const otherSide = (...sides: [string, string]) =>
    found(world.captains.get(sides.find((side) => side !== me().id) ?? ''), 'other captain');

  const itemsOf = (lines: { code: string; qty: number }[] = []) =>
    lines.map(({ code, qty }) => ({
      product_id: found(
        world.products.find((product) => product.code === code),
        `product ${code}`,
      ).id,
      qty,
    }));

  // The kind follows from the presence of items alone: { amount: 50 } becomes cash of 50 with an
  // empty item list, while anything with items becomes stock, with amount 0 unless one is given
  // too.
  const sendingOf = (
    to: string,
    given: { amount?: number; items?: { code: string; qty: number }[]; note?: string },
  ) => ({
    kind: given.items ? ('stock' as const) : ('cash' as const),
    receiver_id: to,
    amount: given.amount ?? 0,
    items: itemsOf(given.items),
    note: given.note ?? '',
  });

  function deedOf(
    transfer: Readonly<PeerTransferRow>,
    action: Deed['action'],
    given: Parameters<typeof sendingOf>[1],
  ): Deed {
    const note = given.note ?? 'المبلغ أو العدد مختلف';
    if (action === 'accept' || action === 'handover') return { action };
    if (action === 'reject' || action === 'cancel') return { action, note };
    // A correction keeps the receiver and builds the rest anew from what is given, so its kind is
    // not taken from the old transfer. A missing note becomes empty text here, not the default
    // above.
    if (action === 'correct') return { action, sending: sendingOf(transfer.receiver_id, given) };
    // Of the actions offered below, only a dispute gets this far. The kind of the stored transfer
    // decides whether an amount or goods are reported. An amount goes as text with two decimals,
    // so 12.5 becomes '12.50', and a missing one stays undefined.
    const actual_amount = given.amount?.toFixed(2);
    return {
      action,
      note,
      found: transfer.kind === 'cash' ? { actual_amount } : { items: itemsOf(given.items) },
    };
  }

  return {
    /** The colleague sends the captain an amount or goods; the result is the new transfer. */
    send_peer_transfer: act(
      { amount: optional(amount(0.01)), items: optional(items), note: optional(text(500)) },
      (given) => sendTransfer(world, colleague(), randomUUID(), sendingOf(me().id, given)),
    ),
    /** The other side takes a step; a dispute or a correction says which amount or goods. */
    answer_peer_transfer: act(
      {
        transfer: reference,
        action: oneOf('handover', 'accept', 'dispute', 'reject', 'cancel', 'correct'),
        amount: optional(amount()),
        items: optional(items),
        note: optional(text(500, 1)),
      },
      ({ transfer: name, action, ...given }) => {
        const transfer = transferOf(name);
        const other = otherSide(transfer.sender_id, transfer.receiver_id);
        return changeTransfer(world, other, transfer, deedOf(transfer, action, given));
      },
    ),
    settle_peer_transfer: act(
      {
        transfer: reference,
        settlement: oneOf('admin_return', 'admin_accept', 'reverse'),
        note: optional(text(500, 1)),
      },
      ({ transfer, settlement, note = 'بعد مطابقة الطرفين' }) =>
        settleTransfer(world, transferOf(transfer), settlement, note),
    ),
    ask_for_goods: act({ items, note: optional(text(500)) }, ({ items: wanted, note = '' }) =>
      requestGoods(world, colleague(), randomUUID(), {
        provider_id: me().id,
        items: itemsOf(wanted),
        note,
      }),
    ),
    answer_stock_request: act(
      { request: reference, action: oneOf('fulfill', 'reject', 'cancel'), note: optional(text(500, 1)) },
      ({ request: name, action, note = '' }) => {
        const request = found(
          world.stockRequests.find((one) => one.reference === name),
          name,
        );
        return answerRequest(
          world,
          otherSide(request.requester_id, request.provider_id),
          request,
          action,
          note,
        );
      },
    ),
  };
};
