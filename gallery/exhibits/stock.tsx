/*
 * Draws the parts of the stock screens: product rows, group headers, empty hints, movements, scan
 * results and supply cards. Each kind of record has one full sample, and variants are made by
 * spreading it and overriding a few fields, so a change to the sample reaches its variants too.
 * Nothing keeps state, and the handlers do nothing.
 */
import type { StockRow as Row, StockMovement, SupplyRow } from '@/domain/records/stock';
import { MovementRow, MovementSkeleton } from '@/stock/list/detail/movement-row';
import { EmptyHint } from '@/stock/list/rows/empty-hint';
import { GroupHeader } from '@/stock/list/rows/group-header';
import { StockRow } from '@/stock/list/rows/stock-row';
import { StockSkeleton } from '@/stock/list/rows/stock-skeleton';
import type { ScanPhase } from '@/stock/scanner/scan-phase';
import { ScanResult } from '@/stock/scanner/scan-result';
import { SupplyRowCard } from '@/stock/supply/supply-row-card';
import type { Exhibit } from '../exhibit';

const ignore = () => undefined;
const longName = 'صابون الغار الحلبي بزيت الزيتون البكر، قطعة كبيرة 200 غرام';

/**
 * The figures agree: 1240 on hand less 16 reserved leaves 1224 available.
 */
const soap: Row = {
  product_id: 'soap',
  name: longName,
  barcode: '6291041500213',
  category_id: 'soaps',
  category: 'الصابون والتنظيف ومستلزمات المنزل',
  on_hand: 1240,
  reserved: 16,
  available: 1224,
  state: 'ok',
  image: null,
};
/**
 * Each copy needs its own product_id, because stockRow uses it as the React key. The state is set
 * by hand and not derived from the amounts.
 */
const rows: Row[] = [
  soap,
  { ...soap, product_id: 'low', name: 'زيت الخروع 60 مل', available: 2, reserved: 0, state: 'low' },
  { ...soap, product_id: 'out', name: 'عطر العود', category: null, available: 0, reserved: 3, state: 'out' },
];

/**
 * Every row gets low={3}; the sample with 2 available lies below it and the one with 1224 far
 * above. place is 0 for all rows, whatever their position.
 */
const stockRow = (row: Row, density: 'comfortable' | 'compact' | 'dense') => (
  <StockRow key={row.product_id} row={row} place={0} low={3} levels density={density} onPress={ignore} />
);

/**
 * A sale carries a negative quantity: 14 before, minus 2, gives 12 after.
 */
const sale: StockMovement = {
  id: 'sale',
  kind: 'sale',
  qty: -2,
  qty_before: 14,
  qty_after: 12,
  created_at: new Date().toISOString(),
  order_no: 1016,
};
/**
 * The ids are overridden because they become React keys. The copies also clear order_no, which
 * belongs to the sale, and the last one covers a null qty_after with a note.
 */
const movements: StockMovement[] = [
  sale,
  {
    ...sale,
    id: 'in',
    kind: 'transfer_in',
    qty: 120,
    order_no: null,
    peer_no: 'OV-TR-502',
    peer_name: 'عبد الرحمن الحاج إبراهيم',
  },
  {
    ...sale,
    id: 'adjust',
    kind: 'adjust',
    qty: 0,
    order_no: null,
    qty_after: null,
    note: 'جرد نهاية الشهر بحضور أمين المستودع',
  },
];

/**
 * One sample for each of three kinds. The kind is the React key in the scan exhibit, so a second
 * sample of the same kind would need another key.
 */
const phases: ScanPhase[] = [
  { kind: 'looking', code: '6291041500213' },
  {
    kind: 'added',
    code: '6291041500213',
    title: `أُضيف ${longName}`,
    detail: 'المختار الآن 3 · امسح المنتج التالي',
  },
  { kind: 'failed', code: '6291041500213', message: 'تعذّر الاتصال بالخادم' },
];

/**
 * The most pressing case: nothing is available, so all 31 pending pieces are short. The eta is two
 * days after the module loads.
 */
const wanted: SupplyRow = {
  product_id: 'soap',
  name: longName,
  state: 'out',
  urgent: true,
  available: 0,
  reserved: 4,
  pending_orders: 12,
  pending_qty: 31,
  short: 31,
  eta: new Date(Date.now() + 2 * 24 * 60 * 60_000).toISOString(),
  suggested: 34,
  incoming: 1200,
  transfer: { id: 'transfer', transfer_no: 1071 },
};

export const exhibits: Exhibit[] = [
  { name: 'stock-rows', draw: () => rows.map((row) => stockRow(row, 'comfortable')) },
  { name: 'stock-rows-dense', draw: () => rows.map((row) => stockRow(row, 'dense')) },
  { name: 'stock-loading', draw: () => <StockSkeleton count={2} /> },
  {
    name: 'stock-group',
    // One header is drawn open with 14 items needing attention, the other closed with 0. The
    // boolean is turned into a string because React keys cannot be booleans in the types.
    draw: () =>
      [true, false].map((isOpen) => (
        <GroupHeader
          key={String(isOpen)}
          group={{
            kind: 'group',
            first: 'soap',
            name: 'soaps',
            title: 'الصابون والتنظيف ومستلزمات المنزل',
            total: 128,
            attention: isOpen ? 14 : 0,
            isOpen,
          }}
          onPress={ignore}
        />
      )),
  },
  {
    name: 'stock-empty',
    // The 'match' hint gets an onClear handler; the 'out' hint goes without one.
    draw: () => (
      <>
        <EmptyHint reason="out" />
        <EmptyHint reason="match" onClear={ignore} />
      </>
    ),
  },
  {
    name: 'stock-movements',
    draw: () => (
      <>
        {movements.map((movement, index) => (
          <MovementRow key={movement.id} movement={movement} index={index} group="gallery" />
        ))}
        <MovementSkeleton count={1} />
      </>
    ),
  },
  {
    name: 'scan-result',
    draw: () => phases.map((phase) => <ScanResult key={phase.kind} phase={phase} onAgain={ignore} />),
  },
  {
    name: 'supply-row',
    // The first card has quantity 34, equal to the suggested amount. The second leaves quantity
    // out and overrides the sample to a calmer case, with no shortage, no pending orders and no
    // transfer.
    draw: () => (
      <>
        <SupplyRowCard
          row={wanted}
          quantity={34}
          place={0}
          onToggle={ignore}
          onChange={ignore}
          onTransfer={ignore}
        />
        <SupplyRowCard
          row={{ ...wanted, state: 'low', urgent: false, short: 0, pending_orders: 0, transfer: null }}
          place={1}
          onToggle={ignore}
          onChange={ignore}
          onTransfer={ignore}
        />
      </>
    ),
  },
];
