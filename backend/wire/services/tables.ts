/*
 * Serves table reads over GET, limited to what the calling captain may see. Each table entry
 * narrows the world's rows to that captain, and only then does `select` apply the filters, order
 * and columns of the query, so a query cannot widen the result. Settings are the same for every
 * captain, and the balance is computed for the read as a single row.
 */
import { captainBalance } from '../../rules/ledger';
import { Refusal } from '../../world/refusal';
import type { CaptainRow } from '../../world/rows';
import type { World } from '../../world/world';
import type { Backend, Endpoint, Exchange, Reply } from '../exchange';
import { below } from '../exchange';
import { captainOf } from './remote-procedures';
import { type Row, select } from './select';

type Captain = Readonly<CaptainRow>;

/** What a captain sees of each table. `related` rows come along only when they are asked for. */
const tables: Record<
  string,
  { rows(world: World, captain: Captain): readonly object[]; related?: string[] }
> = {
  settings: { rows: (world) => world.settings.all() },
  stock: {
    related: ['products'],
    // Stock belongs to a warehouse, so captains of one warehouse see the same counts. The product
    // name is joined onto a copy of the count, which leaves the stored row as it was, and becomes
    // an empty text when the product is not found.
    rows: (world, captain) =>
      world.stock
        .where((count) => count.warehouse_id === captain.warehouse_id)
        .map((count) => ({
          ...count,
          products: { name: world.products.get(count.product_id)?.name ?? '' },
        })),
  },
  orders: {
    related: ['order_items'],
    // Order items sit on the order row itself; listing them as related keeps `*` from returning
    // them.
    rows: (world, captain) => world.orders.where((order) => order.captain_id === captain.id),
  },
  captain_payments: {
    rows: (world, captain) => world.payments.where((payment) => payment.captain_id === captain.id),
  },
  captain_balances: { rows: (world, captain) => [captainBalance(world, captain.id)] },
  price_requests: {
    rows: (world, captain) => world.priceRequests.where((request) => request.captain_id === captain.id),
  },
  notifications: {
    rows: (world, captain) => world.notices.where((notice) => notice.captain_id === captain.id),
  },
};

function read({ world, sessions }: Backend, { headers, query }: Exchange, name: string): Row[] {
  // An expired token throws here, before the table name is looked at; a request without a user
  // goes on with null.
  const user = sessions.caller(headers);
  // Captains see their own row even when they were switched off: it tells them so.
  if (name === 'captains')
    return select(
      world.captains.where((one) => one.auth_user_id === user?.id),
      query,
    );
  // Inherited names such as `constructor` must not pass for tables.
  const table = Object.hasOwn(tables, name) ? tables[name] : undefined;
  if (!table)
    throw new Refusal(404, 'PGRST205', `Could not find the table 'public.${name}' in the schema cache`);
  const captain = captainOf(world, user);
  // No active captain means an empty list and not a refusal, unlike a procedure call, which
  // answers 403.
  return captain ? select(table.rows(world, captain), query, table.related) : [];
}

export function tableReads(backend: Backend, exchange: Exchange): Endpoint | undefined {
  const name = below('/rest/v1/', exchange);
  if (!name || exchange.method !== 'GET') return;
  return {
    name,
    parameters: Object.fromEntries(exchange.query),
    // The read happens when `answer` runs, so an unknown table still yields an endpoint and its
    // 404 is thrown from there.
    answer: (): Reply => ({ status: 200, json: read(backend, exchange, name) }),
  };
}
