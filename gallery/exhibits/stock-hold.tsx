/*
 * Draws the strip and the panel for an order held back by missing stock. One sample hold feeds
 * every exhibit; the panel helper swaps in other lines and answers the panel's check with those
 * same lines, so no server is involved.
 */
import type { HoldLine, StockHold } from '@/domain/records/stock';
import { HoldStrip } from '@/orders/stock-hold/hold-strip';
import { StockHoldPanel } from '@/orders/stock-hold/stock-hold-panel';
import type { Exhibit } from '../exhibit';

const ignore = () => undefined;
/**
 * The day count is added to the clock as 86,400,000 ms each and returned as a UTC string. It runs
 * while the module loads, so the dates stay ahead of today.
 */
const inDays = (days: number) => new Date(Date.now() + days * 24 * 60 * 60_000).toISOString();

const onTheWay: HoldLine = {
  product_id: 'soap',
  name: 'صابون الغار الحلبي بزيت الزيتون البكر، قطعة كبيرة 200 غرام',
  state: 'out',
  short: 4,
  needed: 4,
  incoming: 12,
  eta: inDays(1),
  eta_basis: 'transit',
  transfer: { id: 'transfer', transfer_no: 71, remaining: 12 },
};

const notOrdered: HoldLine = {
  product_id: 'perfume',
  name: 'عطر العود',
  state: 'short',
  short: 1,
  needed: 3,
  incoming: 0,
  eta: inDays(4),
  eta_basis: 'supply',
  transfer: null,
};

/**
 * The hold's own eta is 4 days, the later of its two lines, which stand at 1 and 4 days.
 */
const hold: StockHold = {
  order_id: 'order',
  order_no: 1021,
  customer_name: 'عبد الرحمن الحاج إبراهيم الدمشقي',
  eta: inDays(4),
  lines: [onTheWay, notOrdered],
};

/** Each panel's check ends with these lines still missing. */
const panel = (lines: HoldLine[], readonly = false) => (
  <StockHoldPanel
    hold={{ ...hold, lines }}
    readonly={readonly}
    confirm={async () => ({ cleared: lines.length === 0, order_no: hold.order_no, lines })}
    onSupply={ignore}
    onTransfer={ignore}
    onInvoice={ignore}
    onCleared={ignore}
  />
);

/**
 * Only 'stock-hold-covered' passes no lines, so its check alone resolves with cleared: true.
 */
export const exhibits: Exhibit[] = [
  {
    name: 'hold-strip',
    draw: () => (
      <>
        <HoldStrip hold={hold} onPress={ignore} />
        <HoldStrip hold={{ ...hold, lines: [notOrdered] }} dense onPress={ignore} />
      </>
    ),
  },
  { name: 'stock-hold', draw: () => panel(hold.lines) },
  { name: 'stock-hold-not-ordered', draw: () => panel([notOrdered]) },
  { name: 'stock-hold-covered', draw: () => panel([]) },
  { name: 'stock-hold-readonly', draw: () => panel(hold.lines, true) },
];
