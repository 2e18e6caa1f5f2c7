/*
 * Shapes ledger movements for display. A list row loses the fields that lists do not carry, while
 * a single entry keeps all but the captain and has its reason extended by what the kind of
 * movement does to the custody.
 */
import type { CustodyEntry, CustodyRow, LedgerKind } from '@/domain/records/custody';
import type { Movement } from './period';

/** A movement as lists show it. */
export const custodyRow = ({
  captain_id,
  why,
  reference,
  net,
  fee,
  order_id,
  ...row
}: Movement): CustodyRow => {
  // Fields are removed by naming them, so a new ledger field reaches the lists unless it is named
  // here or above.
  const { peer_transfer_id, backfilled, ...shown } = row;
  return shown;
};

/** Why a movement changes what the captain owes. */
const effects: Record<LedgerKind, string> = {
  collection: 'ثمن المنتجات صار بعهدتك حتى تسلّمه للإدارة.',
  pickup_payout: 'دفعت الطلب من العهدة، فنقصت بقيمته كاملة مرة واحدة.',
  admin_payment: 'استلمت الإدارة هذا المبلغ منك، فنقصت عهدتك به.',
  wallet_delivery_fee: 'دفع الزبون من رصيده، فأخذت أجرتك من العهدة.',
  adjustment: 'قيد من الإدارة يصحّح رصيد العهدة.',
  peer_in: 'استلمت نقداً من كابتن آخر، فزادت عهدتك به.',
  peer_out: 'سلّمت نقداً لكابتن آخر، فنقصت عهدتك به.',
  invest_deposit: 'استلمت نقداً لمحفظة صاحبة الطلب، فزادت عهدتك به.',
  invest_deposit_reversal: 'ألغت الإدارة قيد الإيداع، فعادت عهدتك كما كانت قبله.',
};

/**
 * Only own keys count, so an inherited name such as `toString` is not taken for a kind.
 */
const isKnown = (kind: string): kind is LedgerKind => Object.hasOwn(effects, kind);

/** A movement with everything that is known about it. */
export function custodyEntry({ captain_id, ...row }: Movement): CustodyEntry {
  const effect = isKnown(row.kind) ? effects[row.kind] : '';
  // The final full stop is cut because the join puts one between the parts. An empty part is
  // dropped together with its separator.
  return { ...row, why: [row.why.replace(/\.$/, ''), effect].filter(Boolean).join('. ') };
}
