/*
 * Checks the API object against a fake backend that records each request and answers from a
 * function. Tables of cases pair a call with the procedure and the parameters it must send, and
 * one parameterised test runs them table by table. The remaining tests cover the query for a
 * single order, the refusal of malformed answers, and services that are absent for a captain. A
 * change to a procedure name, a parameter name or a default in the operations has to be matched in
 * the tables here.
 */
import { fakeBackend, json } from '@/core/backend/fake-backend';
import type { Api } from './create-api';

/**
 * The Z fixes the instant whatever time zone the tests run in, so the expected parameters can
 * spell it out as 2026-03-01T09:00:00.000Z.
 */
const noon = new Date('2026-03-01T09:00:00Z');
/**
 * Input for requestPrice, which validates the new total against an order before it sends anything.
 * The case below asks for 90 against this total of 100 and fee of 10.
 */
const order = { id: 'o', total: 100, delivery_fee: 10 };

/**
 * The keys are already the procedure's parameter names, so the same object serves as the argument
 * and as the expected body.
 */
const invoice = {
  p_id: 'i',
  p_warehouse: 'w',
  p_reference: 'ref',
  p_source: 'src',
  p_received_on: '2026-03-01',
  p_note: '',
  p_items: [{ product_id: 'p', qty: 1 }],
};

/** What the server must answer for the operations that check it. */
const answers: Record<string, unknown> = {
  captain_catalog: { schema: 1, products: [] },
  captain_supply_report: { schema: 1, rows: [] },
  captain_account_overview: { flow: {}, orders: {}, recent: [] },
  captain_statement: { balance: {}, orders: [], payments: [] },
  captain_carrier_overview: {
    owed_to_company: 0,
    currency: '',
    totals: {
      due: { count: 0, total: 0, fees: 0, net: 0 },
      in_flight: { count: 0, total: 0 },
      received: { count: 0, total: 0 },
    },
    companies: [],
  },
  captain_carrier_orders: { total: 0, rows: [] },
  captain_carrier_payments: { total: 0, rows: [] },
};

/**
 * A call, the procedure it must reach, and the body it must send. Leaving out the third element
 * means that an empty object is expected, not that the body goes unchecked.
 */
type Case = [call: (api: Api) => Promise<unknown>, procedure: string, parameters?: Record<string, unknown>];

/**
 * The first four cases cover both routes of a status change: three statuses have a procedure of
 * their own, while 'no_answer' goes to set_order_status with an extra p_status. The two deliveries
 * show that a missing revision and revision 0 differ: only the missing one skips the revision
 * check. Notes are trimmed, so ' ok ' arrives as 'ok' and '  ' as null. The price request turns
 * the Arabic digits '٩٠' into the number 90, and a unit price of 0 is accepted for a gift.
 */
const orders: Case[] = [
  [(api) => api.status('o', 'delivered', ' ok '), 'deliver_order', { p_order: 'o', p_note: 'ok' }],
  [(api) => api.status('o', 'cancelled', 'no'), 'cancel_order', { p_order: 'o', p_note: 'no' }],
  [(api) => api.status('o', 'assigned', '  '), 'restore_order', { p_order: 'o', p_note: null }],
  [
    (api) => api.status('o', 'no_answer'),
    'set_order_status',
    { p_order: 'o', p_note: null, p_status: 'no_answer' },
  ],
  [(api) => api.deliver('o', undefined, ' '), 'deliver_order', { p_order: 'o', p_note: null }],
  [
    (api) => api.deliver('o', 0, 'x'),
    'captain_deliver_order',
    { p_order: 'o', p_expected_revision: 0, p_note: 'x' },
  ],
  [
    (api) => api.setPlan('o', ' a ', noon),
    'captain_set_plan',
    { p_order: 'o', p_note: 'a', p_eta: '2026-03-01T09:00:00.000Z' },
  ],
  [(api) => api.setPlan('o', '', null), 'captain_set_plan', { p_order: 'o', p_note: null, p_eta: null }],
  [(api) => api.history('o'), 'order_history', { p_order: 'o' }],
  [
    (api) => api.requestPrice(order, '٩٠', ' late '),
    'request_price_change',
    { p_order: 'o', p_new_total: 90, p_reason: 'late' },
  ],
  [
    (api) => api.prices('o', [{ item_id: 'i', unit_price: 0 }], ' gift '),
    'update_order_prices',
    { p_order: 'o', p_prices: [{ item_id: 'i', unit_price: 0 }], p_note: 'gift' },
  ],
  [
    (api) => api.editOrder('o', [{ product_id: 'p', qty: 2 }], ''),
    'captain_edit_order',
    { p_order: 'o', p_items: [{ product_id: 'p', qty: 2 }], p_note: null },
  ],
  [(api) => api.withdrawEdit('r'), 'captain_withdraw_order_edit', { p_request: 'r' }],
  [(api) => api.confirmStock('o'), 'captain_confirm_stock', { p_order: 'o' }],
  [(api) => api.ackRevision('o', 3), 'captain_ack_revision', { p_order: 'o', p_revision: 3 }],
  [(api) => api.markRead(['n']), 'mark_notifications_read', { p_ids: ['n'] }],
  [(api) => api.catalog(), 'captain_catalog', { p_order: null }],
  [(api) => api.catalog('o'), 'captain_catalog', { p_order: 'o' }],
  [(api) => api.confirmPayment('o', 'r'), 'captain_confirm_payment', { p_order: 'o', p_request: 'r' }],
  [
    (api) => api.paymentMethodQuote('o', 'cash'),
    'captain_payment_method_quote',
    { p_order: 'o', p_method: 'cash' },
  ],
  [
    (api) => api.changePaymentMethod('o', 'cash', ' ', 'r'),
    'captain_change_payment_method',
    { p_order: 'o', p_method: 'cash', p_note: null, p_request: 'r' },
  ],
  [(api) => api.paymentAccount(), 'captain_payment_account'],
  [(api) => api.handoffCandidates('o'), 'captain_handoff_candidates', { p_order: 'o' }],
  [
    (api) => api.offerHandoff('r', 'o', 'c', ' n '),
    'captain_handoff_offer',
    { p_id: 'r', p_order: 'o', p_to: 'c', p_note: 'n' },
  ],
  [
    (api) => api.decideHandoff('h', true),
    'captain_handoff_decide',
    { p_handoff: 'h', p_accept: true, p_note: null },
  ],
  [(api) => api.withdrawHandoff('h'), 'captain_handoff_withdraw', { p_handoff: 'h' }],
  [
    (api) => api.submitSale('r', [{ product_id: 'p', qty: 1, profit: 0 }], ' '),
    'captain_sale_submit',
    { p_request: 'r', p_items: [{ product_id: 'p', qty: 1, profit: 0 }], p_note: null },
  ],
  [(api) => api.salesSummary(30), 'captain_sales_summary', { p_days: 30 }],
];

/**
 * Notes are not trimmed in this group: '  ' and ' why ' arrive with their spaces, and only an
 * empty string turns into null. Versions must keep 0 apart from null, since 0 is a real value to
 * compare with and null says that no follow-up was seen. Moments arrive as ISO strings in UTC.
 */
const followups: Case[] = [
  [
    (api) => api.setCallReminder('o', noon, 'r', null),
    'captain_set_call_reminder',
    { p_order: 'o', p_due: '2026-03-01T09:00:00.000Z', p_request: 'r', p_expected_version: null },
  ],
  [(api) => api.cancelFollowup('f', 2), 'captain_cancel_followup', { p_id: 'f', p_expected_version: 2 }],
  [(api) => api.snoozeFollowup('f', 15), 'captain_snooze_followup', { p_id: 'f', p_minutes: 15 }],
  [
    (api) =>
      api.postponeOrder({
        order: 'o',
        reason: 'other',
        note: '  ',
        shared: '',
        from: noon,
        to: noon,
        remind: noon,
        confirmed: false,
        request: 'r',
        version: 0,
      }),
    'captain_postpone_order',
    {
      p_order: 'o',
      p_reason: 'other',
      p_note: '  ',
      p_shared_note: null,
      p_deliver_from: '2026-03-01T09:00:00.000Z',
      p_deliver_to: '2026-03-01T09:00:00.000Z',
      p_remind_at: '2026-03-01T09:00:00.000Z',
      p_confirmed: false,
      p_request: 'r',
      p_expected_version: 0,
    },
  ],
  [(api) => api.resumeOrder('o'), 'captain_resume_order', { p_order: 'o' }],
  [
    (api) => api.followupOutcome('f', 'agreed', '', null, 1),
    'captain_followup_outcome',
    { p_id: 'f', p_outcome: 'agreed', p_note: null, p_next_due: null, p_expected_version: 1 },
  ],
  [(api) => api.orderRevisions('o'), 'captain_order_revisions', { p_order: 'o' }],
  [
    (api) => api.requestDecision('o', 'price', ' why ', 'r'),
    'captain_request_decision',
    { p_order: 'o', p_reason: 'price', p_note: ' why ', p_request: 'r' },
  ],
  [(api) => api.seenDecision('d'), 'captain_seen_decision', { p_id: 'd' }],
  [(api) => api.operations(), 'captain_operations'],
  [
    (api) => api.saveSettings({ wa_no_answer_default: true }),
    'captain_save_settings',
    { p_data: { wa_no_answer_default: true } },
  ],
];

/**
 * Several cases pin defaults that the caller never passes: both confirmations of shippingContact
 * are false, the receipt kind is 'handoff', and the settings call sends p_save as null. The
 * shipping calls trim, so ' WB-1 ' arrives as 'WB-1', but the carrier calls leave ' x ' alone. The
 * state 'payments' must reach the server as 'all', and an empty company becomes '' among the order
 * filters but null in the list of payments.
 */
const shipping: Case[] = [
  [(api) => api.shippingCompanies(), 'shipping_company_lookup'],
  [
    (api) => api.shippingContact('o', 'closed', ' n '),
    'shipping_contact',
    { p_order: 'o', p_outcome: 'closed', p_note: 'n', p_info_ok: false, p_amount_ok: false },
  ],
  [
    (api) => api.shippingHandoff('o', ' WB-1 ', 'photo', ''),
    'shipping_handoff',
    { p_order: 'o', p_waybill: 'WB-1', p_receipt: 'photo', p_note: null },
  ],
  [
    (api) => api.shippingProgress('o', 'arrived'),
    'shipping_progress',
    { p_order: 'o', p_stage: 'arrived', p_note: null },
  ],
  [(api) => api.shippingDeliver('o'), 'shipping_deliver', { p_order: 'o', p_note: null }],
  [(api) => api.shippingStartReturn('o'), 'shipping_start_return', { p_order: 'o', p_note: null }],
  [
    (api) => api.shippingReceiveReturn('o', 'captain', 5, ' '),
    'shipping_receive_return',
    { p_order: 'o', p_bearer: 'captain', p_loss: 5, p_note: null },
  ],
  [
    (api) => api.shippingReceiptIntent('o', 'r', 'a.png', 'image/png', 9),
    'shipping_receipt_intent',
    { p_order: 'o', p_request: 'r', p_name: 'a.png', p_mime: 'image/png', p_size: 9, p_kind: 'handoff' },
  ],
  [(api) => api.shippingReceiptConfirm('s'), 'shipping_receipt_confirm', { p_id: 's' }],
  [(api) => api.shippingReceiptList('o'), 'shipping_receipt_list', { p_order: 'o' }],
  [(api) => api.captainShippingStock(), 'captain_shipping_stock', { p_company: null }],
  [(api) => api.captainShippingFees(), 'captain_shipping_fees'],
  [
    (api) => api.captainSaveShippingFees('c', null, [{ from: 0, to: null, fee: 1 }]),
    'captain_save_shipping_fees',
    { p_company: 'c', p_area: null, p_tiers: [{ from: 0, to: null, fee: 1 }] },
  ],
  [(api) => api.shippingReassignCandidates('o'), 'shipping_reassign_candidates', { p_order: 'o' }],
  [(api) => api.captainShippingDue(), 'captain_shipping_due'],
  [(api) => api.captainShippingSettings(), 'captain_shipping_settings', { p_save: null }],
  [
    (api) => api.shippingReassign('a', 'b', ''),
    'shipping_reassign',
    { p_source: 'a', p_target: 'b', p_note: null },
  ],
  [(api) => api.carrierOverview(), 'captain_carrier_overview'],
  [
    (api) => api.carrierOrders({ state: 'payments', company: null }),
    'captain_carrier_orders',
    { p_filters: { state: 'all', company: '', search: '', offset: 0 } },
  ],
  [
    (api) =>
      api.recordCarrierPayment({
        request: 'r',
        company: 'c',
        receivedOn: '2026-03-01',
        received: 7,
        items: [{ order_id: 'o' }],
        note: '',
      }),
    'captain_record_carrier_payment',
    {
      p_request: 'r',
      p_company: 'c',
      p_received_on: '2026-03-01',
      p_received: 7,
      p_items: [{ order_id: 'o' }],
      p_note: null,
    },
  ],
  [(api) => api.carrierPayments(''), 'captain_carrier_payments', { p_company: null, p_offset: 0 }],
  [(api) => api.carrierPayment('p'), 'captain_carrier_payment', { p_id: 'p' }],
  [
    (api) => api.voidCarrierPayment('p', ' x '),
    'captain_void_carrier_payment',
    { p_id: 'p', p_reason: ' x ' },
  ],
  [
    (api) => api.flagCarrierOrder('o', 'lost', ' x '),
    'captain_flag_carrier_order',
    { p_order: 'o', p_kind: 'lost', p_note: ' x ' },
  ],
  [(api) => api.clearCarrierFlag('o', ''), 'captain_clear_carrier_flag', { p_order: 'o', p_note: null }],
];

/**
 * Paging starts at offset 0 when the caller gives none. An empty search stays '' and an empty note
 * inside the payload of a transfer stays '', whereas the note of a supply request, sent as a
 * parameter of its own, turns from ' ' into null.
 */
const stock: Case[] = [
  [
    (api) => api.stockPage({ state: 'low' }),
    'captain_stock_page',
    { p_filters: { state: 'low' }, p_offset: 0 },
  ],
  [(api) => api.stockMovements('p'), 'captain_stock_movements', { p_product: 'p', p_offset: 0 }],
  [(api) => api.supplyReport(), 'captain_supply_report'],
  [
    (api) => api.supplyRequest('r', [{ product_id: 'p', qty: 1 }], ' '),
    'captain_supply_request',
    { p_request: 'r', p_items: [{ product_id: 'p', qty: 1 }], p_note: null },
  ],
  [(api) => api.stockTransfers(50), 'stock_transfer_page', { p_offset: 50 }],
  [(api) => api.stockTransfer('t'), 'stock_transfer_details', { p_id: 't' }],
  [
    (api) => api.receiveStockTransfer('t', 'r', 2, { items: [], note: '' }),
    'stock_transfer_action',
    { p_id: 't', p_request: 'r', p_revision: 2, p_action: 'receive', p_payload: { items: [], note: '' } },
  ],
  [(api) => api.inventoryInvoiceProducts(''), 'inventory_invoice_products', { p_search: '' }],
  [(api) => api.stockInvoices(0), 'inventory_invoice_page', { p_offset: 0 }],
  [(api) => api.submitStockInvoice(invoice), 'inventory_submit_invoice', invoice],
  [(api) => api.stockInvoice('i'), 'inventory_invoice_details', { p_id: 'i' }],
];

/**
 * A single day given to accountOverview stands for both ends of the period, while paymentBreakdown
 * without days sends null for both. An empty custody filter still sends all eight parameters, with
 * a limit of 50. Blank text becomes '' rather than null when a withdrawal is cancelled or
 * assigned. The last two cases choose a procedure by revision: 0 goes to captain_confirm_pickup
 * together with the revision, but 1.5, which is no whole number, goes to
 * captain_deliver_withdrawal without it.
 */
const money: Case[] = [
  [
    (api) => api.accountOverview('2026-03-01'),
    'captain_account_overview',
    { p_from: '2026-03-01', p_to: '2026-03-01' },
  ],
  [(api) => api.paymentBreakdown(), 'captain_payment_breakdown', { p_from: null, p_to: null }],
  [
    (api) => api.custodyLog({}),
    'captain_custody_log',
    {
      p_from: null,
      p_to: null,
      p_kind: null,
      p_direction: null,
      p_search: '',
      p_desc: false,
      p_offset: 0,
      p_limit: 50,
    },
  ],
  [(api) => api.custodyEntry(4), 'captain_custody_entry', { p_seq: 4 }],
  [
    (api) => api.issueStatement('2026-03-01', '2026-03-02', 'all'),
    'captain_issue_statement',
    { p_from: '2026-03-01', p_to: '2026-03-02', p_kind: 'all' },
  ],
  [(api) => api.statement('c'), 'captain_statement', { p_captain: 'c' }],
  [(api) => api.roundPreview(), 'captain_round_preview'],
  [(api) => api.closeRound('r', 8), 'captain_close_round', { p_request: 'r', p_expected_last_seq: 8 }],
  [(api) => api.rounds(), 'captain_rounds', { p_offset: 0 }],
  [(api) => api.investDeposits(), 'captain_invest_deposits', { p_state: 'open', p_offset: 0 }],
  [
    (api) => api.confirmInvestDeposit('d', 1, 5, null),
    'captain_confirm_invest_deposit',
    { p_id: 'd', p_revision: 1, p_received: 5, p_reason: null },
  ],
  [
    (api) => api.declineInvestDeposit('d', 1, 'x'),
    'captain_decline_invest_deposit',
    { p_id: 'd', p_revision: 1, p_reason: 'x' },
  ],
  [(api) => api.clubRewards(), 'captain_club_rewards'],
  [
    (api) => api.deliverClubReward('c', 1),
    'club_reward_action',
    { p_claim: 'c', p_revision: 1, p_action: 'deliver' },
  ],
  [(api) => api.pickups('all'), 'captain_pickups', { p_state: 'all', p_offset: 0 }],
  [
    (api) => api.withdrawalStage('w', 'other', ' x '),
    'captain_withdrawal_stage',
    { p_id: 'w', p_stage: 'other', p_note: 'x' },
  ],
  [(api) => api.cancelWithdrawal('w', '  '), 'captain_cancel_withdrawal', { p_id: 'w', p_reason: '' }],
  [(api) => api.withdrawalPeers(), 'captain_withdrawal_peers'],
  [
    (api) => api.assignWithdrawal('w', 'c', ' '),
    'captain_assign_withdrawal',
    { p_id: 'w', p_captain: 'c', p_note: '' },
  ],
  [
    (api) => api.deliverWithdrawal('w', 9, 0),
    'captain_confirm_pickup',
    { p_id: 'w', p_expected_net: 9, p_revision: 0 },
  ],
  [
    (api) => api.deliverWithdrawal('w', 9, 1.5),
    'captain_deliver_withdrawal',
    { p_id: 'w', p_expected_net: 9 },
  ],
];

/**
 * An explicit false must survive: peerPreferences('c', false) sends false, and only omitted
 * arguments turn into null. Filters and payloads that are left out go as {} instead of null. The
 * file given to peerProofIntent is spread over p_name, p_mime and p_size, with its mimeType sent
 * as p_mime.
 */
const peers: Case[] = [
  [(api) => api.peerContext('cash'), 'peer_transfer_context', { p_kind: 'cash', p_search: '' }],
  [(api) => api.peerRepeatContext('t'), 'peer_transfer_repeat_context', { p_id: 't' }],
  [
    (api) => api.peerPreferences('c', false),
    'peer_transfer_preferences',
    { p_captain: 'c', p_favorite: false },
  ],
  [(api) => api.peerPreferences(), 'peer_transfer_preferences', { p_captain: null, p_favorite: null }],
  [(api) => api.peerPage(), 'peer_transfer_page', { p_filters: {}, p_offset: 0 }],
  [(api) => api.peerDetails('t'), 'peer_transfer_details', { p_id: 't' }],
  [
    (api) => api.peerAction('t', 'r', 0, 'accept'),
    'peer_transfer_action',
    { p_id: 't', p_request: 'r', p_revision: 0, p_action: 'accept', p_payload: {} },
  ],
  [(api) => api.peerProofs('t'), 'peer_proof_list', { p_transfer: 't' }],
  [
    (api) => api.peerProofIntent('t', 'r', { name: 'a', mimeType: 'image/png', size: 3 }),
    'peer_proof_intent',
    { p_transfer: 't', p_request: 'r', p_name: 'a', p_mime: 'image/png', p_size: 3 },
  ],
  [(api) => api.peerProofConfirm('p'), 'peer_proof_confirm', { p_id: 'p' }],
  [(api) => api.peerStockRequestContext(), 'peer_stock_request_context', { p_provider: null, p_search: '' }],
  [(api) => api.peerStockRequestPage(), 'peer_stock_request_page', { p_filters: {}, p_offset: 0 }],
  [(api) => api.peerStockRequestDetails('q'), 'peer_stock_request_details', { p_id: 'q' }],
  [
    (api) => api.peerStockRequestAction('q', 'r', 0, 'request', { note: '' }),
    'peer_stock_request_action',
    { p_id: 'q', p_request: 'r', p_revision: 0, p_action: 'request', p_payload: { note: '' } },
  ],
];

// The title takes the name of the table through %s, so a failure tells which group broke; the
// comparison of the lists then shows the request that differs.
test.each([
  ['orders', orders],
  ['follow-ups', followups],
  ['shipping', shipping],
  ['stock', stock],
  ['money', money],
  ['peers', peers],
])('sends every request about %s exactly as the server expects it', async (_, cases) => {
  // The pattern cuts everything up to the last slash, so '/rest/v1/rpc/captain_catalog' looks up
  // captain_catalog. A procedure without an entry in `answers` gets null, which means that an
  // operation that checks its answer needs an entry there, or its call rejects before the
  // comparison.
  const { api, sent } = fakeBackend(({ path }) => json(answers[path.replace(/^.*\//, '')] ?? null));
  // The calls run one after another because the requests are matched to the cases by position;
  // started together, they might be recorded in another order.
  for (const [call] of cases) await call(api);
  // Comparing the two whole lists also catches a call that sends nothing or sends a second
  // request, such as a needless fallback in deliver.
  expect(sent.map(({ path, body }) => [path, body])).toEqual(
    cases.map(([, procedure, parameters = {}]) => [`/rest/v1/rpc/${procedure}`, parameters]),
  );
});

test('finds an order with its products, and only one that this captain holds', async () => {
  // An empty list is what the server gives when no row matches both conditions, and the operation
  // must turn that into null instead of an error.
  const { api, sent } = fakeBackend(() => json([]));
  await expect(api.order('o', 'c')).resolves.toBeNull();
  // The path is decoded so that the expected query stays readable. The column list arrives without
  // the spaces it has in the source, and the captain's condition must be present beside the
  // order's id, or the query would find orders of other captains. A missing request becomes '' and
  // fails the comparison.
  expect(decodeURIComponent(sent[0]?.path ?? '')).toBe(
    '/rest/v1/orders?select=*,order_items(id,product_id,qty,unit_price,list_price,products(name))' +
      '&id=eq.o&captain_id=eq.c',
  );
});

// Each row holds the message the user should see and a call that must fail with it. Only
// operations that check the shape of their answer belong here.
test.each<[refusal: string, call: (api: Api) => Promise<unknown>]>([
  ['تعذّر تحميل المنتجات', (api) => api.catalog()],
  ['تعذّر قراءة تقرير التوريد من الخادم', (api) => api.supplyReport()],
  ['تعذّر قراءة حسابات الشحن من الخادم', (api) => api.carrierOverview()],
  ['تعذّر قراءة طلبات الشحن من الخادم', (api) => api.carrierOrders({ state: 'all' })],
  ['تعذّر قراءة دفعات الشحن من الخادم', (api) => api.carrierPayments()],
  ['تعذّر قراءة المركز المالي من الخادم', (api) => api.accountOverview()],
  ['تعذّر تحميل كشف الحساب الكامل', (api) => api.statement('c')],
])('an answer that lacks its lists is refused: %s', async (refusal, call) => {
  // The version and the outer objects are present, so that a check of those alone would let the
  // answer through. For the catalog, schema 1 passes and the missing products list is what causes
  // the refusal.
  const incomplete = { schema: 1, total: 0, flow: {}, orders: {}, balance: {} };
  await expect(call(fakeBackend(() => json(incomplete)).api)).rejects.toThrow(refusal);
  // Null is a separate case: a check that read a field without testing for null first would fail
  // with a TypeError, whose text does not match the refusal.
  await expect(call(fakeBackend(() => json(null)).api)).rejects.toThrow(refusal);
});

// Absence takes a different form from one operation to the next: undefined for the stock pages and
// pickups, null for deposits, and an empty list for the peers of a withdrawal. Callers tell these
// apart from a failure, so the exact value matters.
test('what the server does not offer this captain is absent, and no failure', async () => {
  const empty = fakeBackend(() => json({})).api;
  await expect(empty.stockPage({})).resolves.toBeUndefined();
  await expect(empty.stockMovements('p')).resolves.toBeUndefined();
  await expect(empty.pickups('all')).resolves.toBeUndefined();
  // Null and not undefined, because investDeposits replaces the validator's undefined. The empty
  // object fails the validation of a deposit page but raises no error.
  await expect(empty.investDeposits()).resolves.toBeNull();
  await expect(empty.withdrawalPeers()).resolves.toEqual([]);

  // Builds a backend that refuses every request with status 400 and the given code, so the two
  // checks below differ in nothing but the code.
  const refusing = (code: string) => fakeBackend(() => json({ code, message: 'الخدمة متوقفة' }, 400)).api;
  // This one code means that the captain has no such service, and it is turned into the same null
  // as an unusable answer.
  await expect(refusing('OV403').investDeposits()).resolves.toBeNull();
  // Any other code has to reach the caller with the server's own message. Swallowing it would make
  // an outage look like a captain without deposits.
  await expect(refusing('OV409').investDeposits()).rejects.toThrow('الخدمة متوقفة');
});
