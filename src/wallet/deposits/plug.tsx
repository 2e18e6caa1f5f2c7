/*
 * Connects the deposits screen to the host: it hands down the owner's deposits and preferences,
 * and turns the screen's events into navigation, remembered state, notices and a refresh.
 */
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { tellThem } from '@/core/store/is-still-theirs';
import { backLabel } from '@/domain/back-label';
import type { Id } from '@/domain/records/vocabulary';
import { keptFor } from '@/wallet/kept-for';
import type { Attempt } from './desk/desk-state';
import { InvestDepositsScreen } from './invest-deposits-screen';

/**
 * Held at module level and fetched by owner, so attempts are not tied to one mounting of the
 * screen.
 */
const unansweredOf = keptFor(() => new Map<Id, Attempt>());

// Operations are taken out of the host: they stay the same, so that a toast redraws no card.
function Deposits({ host }: { host: Host }) {
  const { navigate, remember, show, measure, snapshot, depositsFrom, prefs, currency, readonly } = host;
  // Started without waiting for it. A failed refresh is swallowed, so it causes no unhandled
  // rejection.
  const { refreshAfterChange } = host.store;
  const { owner } = snapshot;
  return (
    <InvestDepositsScreen
      book={snapshot.investDeposits}
      unanswered={unansweredOf(owner)}
      hideBalance={prefs.hideBalance}
      backLabel={backLabel(depositsFrom)}
      {...{ currency, prefs, readonly, measure }}
      onBack={() => navigate(depositsFrom)}
      onOpenAccount={() => navigate('account')}
      onChanged={() => void refreshAfterChange().catch(() => undefined)}
      onBusy={(depositPending) => remember({ depositPending })}
      onNotice={tellThem({ snapshot, show })}
    />
  );
}

/**
 * The key is the same owner that picks the map of unanswered attempts.
 */
export const screens: Plug['screens'] = {
  'invest-deposits': { key: ({ snapshot }) => snapshot.owner, Screen: Deposits },
};
