/*
 * Binds the withdrawals screen to the host. Each operation runs an api call through `run`, with a
 * message for success and a `find` built for the same request. Stage, cancel and assign differ
 * only in these; a payout also passes on `next` and starts a refresh when it fails. The component
 * is registered under the `withdrawals` key.
 */
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { findLeftWithdrawal, findPayout, findWithdrawalStage } from '@/domain/traces';
import { WithdrawalsScreen } from './withdrawals-screen';

/**
 * Spread into the options of all four operations, so they agree on `close`.
 */
const stay = { close: false };

// Operations are taken out of the host: they stay the same, so that a toast redraws no card.
function Withdrawals({ host }: { host: Host }) {
  const { api, run, navigate, measure, snapshot, prefs, currency, readonly, busy, refresh } = host;
  const { refreshAfterChange } = host.store;
  return (
    <WithdrawalsScreen
      book={snapshot.withdrawals}
      stamp={snapshot.savedAt}
      hideBalance={prefs.hideBalance}
      {...{ currency, prefs, readonly, busy, refresh, measure }}
      onStage={({ id }, stage, note) =>
        run(() => api.withdrawalStage(id, stage, note), 'حُفظت حالة طلب القبض', {
          ...stay,
          find: findWithdrawalStage(id, stage, note),
        })
      }
      onCancel={({ id }, reason) =>
        run(() => api.cancelWithdrawal(id, reason), 'أُلغي طلب القبض وعاد المبلغ لرصيد المسوّقة', {
          ...stay,
          find: findLeftWithdrawal(id),
        })
      }
      onAssign={({ id }, peer, note) =>
        run(() => api.assignWithdrawal(id, peer.id, note), `أُسند طلب القبض إلى ${peer.name}`, {
          ...stay,
          find: findLeftWithdrawal(id),
        })
      }
      onDeliver={({ id, net, revision }, next) =>
        run(() => api.deliverWithdrawal(id, Number(net), revision), 'سُلّم مبلغ القبض', {
          ...stay,
          find: findPayout(id),
          next,
        }).catch((failure) => {
          // It may have been paid out all the same, or have changed on the server.
          void refreshAfterChange().catch(() => undefined);
          // The failure must go on to the caller. Swallowed here, it would resolve as undefined,
          // and the card would close its form as if the payout had been recorded. The refresh
          // above is not awaited, so it neither delays this failure nor replaces it.
          throw failure;
        })
      }
      onOpenAccount={() => navigate('account')}
    />
  );
}

export const screens: Plug['screens'] = { withdrawals: { Screen: Withdrawals } };
