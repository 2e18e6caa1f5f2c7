import type { Answer, Calls } from '@/core/backend/calls';
import { AccessError, RefusalError } from '@/core/backend/errors';
import type { AuthSession } from '@/core/session/auth-session';
import { validDepositPage } from '@/domain/deposits/deposit-page';
import type {
  Captain,
  CaptainBalance,
  CaptainPayment,
  Notification,
  SettingRow,
} from '@/domain/records/captain';
import type { Order, PriceRequest, Workbench } from '@/domain/records/order';
import type { PeerStockRequestPage, PeerTransferPage } from '@/domain/records/peer';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { StockHold, StockLevel, StockLine } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import type { InvestDepositPage, WithdrawalBook } from '@/domain/records/wallet';
import { clock } from '@/platform/clock';
import { validOps } from './valid-ops';
import { withLevels } from './with-levels';

/** No warehouse has this id: a captain without one has no stock. */
const NO_WAREHOUSE = '00000000-0000-0000-0000-000000000000';

const newest = { ascending: false };

export function snapshotOperations({ client, unwrap, unwrapOptional, ...calls }: Calls) {
  let lastTurn = Promise.resolve();
  let hasLoaded = false;

  /** Sent in one go, so many requests hold up a finger that scrolls. Before the first day there is nothing to scroll. */
  function ownTurn() {
    if (!hasLoaded) return lastTurn;
    lastTurn = lastTurn.then(() => new Promise((resolve) => setTimeout(resolve, 0)));
    return lastTurn;
  }

  /** The last good page of deposits, shown again while the server does not answer. */
  let lastDeposits: { captain: Id; page: InvestDepositPage } | undefined;

  function startReads({ id, warehouse_id: warehouse }: Captain, signal?: AbortSignal) {
    const ask: Calls['ask'] = (name, parameters) => ownTurn().then(() => calls.ask(name, parameters, signal));
    const read: Calls['read'] = (query) => ownTurn().then(() => calls.read(query, signal));
    return {
      orders: ask<Order[] | null>('working_orders', { p_history_limit: 200, p_captain: id }),
      stock: read<StockLine[] | null>(
        client
          .from('stock')
          .select('product_id, qty, products(name)')
          .eq('warehouse_id', warehouse ?? NO_WAREHOUSE),
      ),
      payments: read<CaptainPayment[] | null>(
        client.from('captain_payments').select('*').eq('captain_id', id).order('created_at', newest),
      ),
      balance: read<CaptainBalance | null>(
        client.from('captain_balances').select('*').eq('captain_id', id).maybeSingle(),
      ),
      settings: read<SettingRow[] | null>(client.from('settings').select('*')),
      prices: read<PriceRequest[] | null>(
        client.from('price_requests').select('*').order('created_at', newest).limit(300),
      ),
      notifications: read<Notification[] | null>(
        client.from('notifications').select('*').order('created_at', newest).limit(150),
      ),
      workbench: ask<Workbench>('captain_workbench'),
      withdrawals: ask<WithdrawalBook>('captain_withdrawals'),
      levels: ask<{ rows?: StockLevel[] } | null>('captain_stock'),
      operations: ask<unknown>('captain_operations'),
      transfers: ask<PeerTransferPage | null>('peer_transfer_page', {
        p_filters: { direction: 'incoming', status: 'open' },
        p_offset: 0,
      }),
      stockRequests: ask<PeerStockRequestPage | null>('peer_stock_request_page', {
        p_filters: { direction: 'incoming', status: 'requested' },
        p_offset: 0,
      }),
      holds: ask<StockHold[] | null>('captain_stock_holds'),
      deposits: ask<unknown>('captain_invest_deposits', { p_state: 'open', p_offset: 0 }),
    };
  }

  function holdsOf(answer: Answer<StockHold[] | null>) {
    try {
      const holds = unwrapOptional(answer);
      return Array.isArray(holds) ? holds : undefined;
    } catch {
      return undefined;
    }
  }

  function depositsOf(answer: Answer<unknown>, captain: Id) {
    try {
      const page = validDepositPage(unwrapOptional(answer));
      lastDeposits = page && { captain, page };
    } catch (failure) {
      if (failure instanceof RefusalError && failure.code === 'OV403') lastDeposits = undefined;
    }
    return lastDeposits?.captain === captain ? lastDeposits.page : undefined;
  }

  return {
    /** Everything that the application shows about the captain, read at once. */
    async load(session: AuthSession, captain: Captain, signal?: AbortSignal): Promise<CaptainSnapshot> {
      const reads = startReads(captain, signal);
      await Promise.all(Object.values(reads));
      hasLoaded = true;

      const orders = unwrap(await reads.orders) ?? [];
      const stock = unwrap(await reads.stock) ?? [];
      const payments = unwrap(await reads.payments) ?? [];
      const balance = unwrap(await reads.balance);
      const settings = unwrap(await reads.settings) ?? [];
      const prices = unwrap(await reads.prices) ?? [];
      const notifications = unwrap(await reads.notifications) ?? [];
      if (!Array.isArray(orders) || orders.some((order) => order.captain_id !== captain.id)) {
        throw new AccessError('بيانات الطلبات غير متوافقة مع الحساب');
      }

      const levels = unwrapOptional(await reads.levels);
      const workbench = unwrapOptional(await reads.workbench);
      const withdrawals = unwrapOptional(await reads.withdrawals);
      const operations = validOps(unwrapOptional(await reads.operations));
      const transfers = unwrapOptional(await reads.transfers);
      const stockRequests = unwrapOptional(await reads.stockRequests);

      return {
        owner: session.user.id,
        captain,
        orders,
        stock: withLevels(stock, levels),
        payments,
        balance,
        settings: Object.fromEntries(settings.map(({ key, value }) => [key, value])),
        prices,
        notifications,
        workbench,
        withdrawals,
        operations,
        peerAttention: (transfers?.attention ?? 0) + (stockRequests?.total ?? 0),
        peerAvailable: transfers !== undefined,
        holds: holdsOf(await reads.holds),
        investDeposits: depositsOf(await reads.deposits, captain.id),
        savedAt: clock.now(),
        tokenUntil: (session.expires_at ?? 0) * 1000,
      };
    },
  };
}
