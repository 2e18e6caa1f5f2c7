/*
 * Tells the story of one warehouse through invoices and transfers in different states of
 * completion. Invoices are submitted and then approved, rejected or left waiting; transfers are
 * dispatched, counted on arrival and, where something was damaged, settled. A transfer or invoice
 * made by one moment is found again by its number or reference, so dispatching must come before
 * receiving, and submitting before deciding.
 */
import { damascusDay } from '@/domain/damascus';
import { selfInvoiceReference, selfInvoiceSource } from '@/domain/stock/stock-invoice';
import { submitInvoice } from '../../rules/stock-invoices';
import { dispatchTransfer, receiveTransfer } from '../../rules/warehouse-transfers';
import type { Acts } from '../../steering/acts';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';
import { captains, warehouses } from '../people';
import { productId } from '../products';
import { stableId } from '../stable-id';

type Lines = [code: string, qty: number][];

const itemsOf = (lines: Lines) => lines.map(([code, qty]) => ({ product_id: productId(code), qty }));

/** The captain writes down goods that arrived; gives the reference of the invoice. */
function record(world: World, no: number, lines: Lines): string {
  // The reference is computed from this id, so the same invoice number gives the same id and the
  // same reference on every run.
  const id = stableId(`invoice ${no}`);
  return submitInvoice(world, {
    id,
    warehouse_id: warehouses.mazzeh,
    captain_id: captains.me,
    reference: selfInvoiceReference(id),
    source: selfInvoiceSource,
    received_on: damascusDay(world.clock.now()),
    note: '',
    items: itemsOf(lines),
  }).reference;
}

/**
 * Takes the expected arrival in milliseconds and stores it as ISO text.
 */
function dispatch(world: World, transfer_no: number, arrives: number, lines: Lines, note?: string) {
  dispatchTransfer(world, warehouses.mazzeh, {
    id: stableId(`warehouse transfer ${transfer_no}`),
    transfer_no,
    items: itemsOf(lines),
    expected_at: new Date(arrives).toISOString(),
    note,
  });
}

/**
 * The numbers after each code mean received, damaged and missing, in that order, and those left
 * out count as 0. So ['H1', 11, 1] is 11 received, 1 damaged and none missing.
 */
function receive(world: World, no: number, note: string, counts: [code: string, ...counts: number[]][]) {
  const transfer = world.warehouseTransfers.get(stableId(`warehouse transfer ${no}`));
  // Receiving only makes sense after the dispatch of the same number; a wrong order of moments
  // ends here with an error.
  if (!transfer) throw new Error(`There is no transfer ${no}.`);
  const items = counts.map(([code, received = 0, damaged = 0, missing = 0]) => ({
    product_id: productId(code),
    received,
    damaged,
    missing,
    excess: 0,
  }));
  receiveTransfer(world, world.captains.get(captains.me)?.name ?? '', transfer, { items, note });
}

/** Invoices and transfers of the captain's warehouse. */
export const stockDay = (world: World, act: Acts, { daysAgo, today, ahead }: Calendar): Moment[] => [
  {
    at: daysAgo(9, 10),
    happens: () =>
      dispatch(world, 69, daysAgo(8, 10), [
        ['H1', 12],
        ['S3', 6],
      ]),
  },
  {
    at: daysAgo(8, 11),
    // The counts add up to what was sent: 11 and 1 make the 12 of H1, and all 6 of S3 arrived.
    happens: () =>
      receive(world, 69, 'زجاجة مكسورة', [
        ['H1', 11, 1],
        ['S3', 6],
      ]),
  },
  {
    at: daysAgo(7, 13),
    // Closes the matter of the one damaged piece. The act takes the transfer's number, not its
    // derived id.
    happens: () => act.settle_transfer({ transfer: 69, note: 'أعيدت القطعة التالفة' }),
  },
  {
    at: daysAgo(6, 12),
    happens: () => {
      // Submitted directly because this invoice comes from the main warehouse: it has no captain
      // and carries a reference of its own, where record would set the captain and compute one.
      const { reference } = submitInvoice(world, {
        id: stableId('invoice 1'),
        warehouse_id: warehouses.mazzeh,
        captain_id: null,
        reference: 'MAIN-2231',
        source: 'المستودع الرئيسي',
        received_on: damascusDay(world.clock.now()),
        note: 'تجهيز بداية الشهر',
        items: itemsOf([
          ['B2', 10],
          ['H1', 8],
          ['K3', 4],
        ]),
      });
      act.approve_invoice({ reference });
    },
  },
  {
    at: daysAgo(4, 15),
    // The argument is evaluated first, so the invoice is already submitted when its reference
    // reaches the approval.
    happens: () => act.approve_invoice({ reference: record(world, 2, [['S1', 6]]) }),
  },
  {
    at: daysAgo(3, 9),
    // Only 6 of the 10 pieces of B4 are counted on arrival and G4 is not mentioned at all, which
    // leaves this transfer partly received.
    happens: () =>
      dispatch(
        world,
        70,
        daysAgo(2, 12),
        [
          ['B4', 10],
          ['G4', 5],
        ],
        'الباقي مع الشحنة القادمة',
      ),
  },
  { at: daysAgo(2, 13), happens: () => receive(world, 70, '', [['B4', 6]]) },
  {
    at: daysAgo(1, 16),
    happens: () =>
      act.reject_invoice({
        reference: record(world, 3, [['P1', 40]]),
        why: 'الكمية لا تطابق سند التسليم',
      }),
  },
  {
    at: today(0.05),
    // Expected at a time still ahead, and no moment here receives it, so it stays on its way.
    happens: () =>
      dispatch(world, 71, ahead(20), [
        ['T5', 6],
        ['K2', 4],
        ['P2', 10],
      ]),
  },
  {
    at: today(0.2),
    // Left without a decision. The notice about an invoice sent at 0.21 refers to this one by the
    // same derived id, so the number 4 must match there.
    happens: () =>
      record(world, 4, [
        ['C3', 5],
        ['S5', 2],
      ]),
  },
];
