import type { Host } from '@/contract/host';
import type { LedgerStart } from '@/contract/host-state';
import type { Plug } from '@/contract/plug';
import { messageOf } from '@/core/message-of';
import { FinanceCenter } from './centre/finance-center';
import { LedgerScreen } from './log/ledger-screen';
import { RoundCloseScreen } from './round/round-close-screen';
import { StatementScreen } from './statement/statement-screen';

function openLedger(host: Host, ledgerStart: LedgerStart) {
  host.set({ ledgerStart });
  host.navigate('finance-log');
}

function Account({ host }: { host: Host }) {
  const { snapshot, prefs, currency, depositEntry, navigate, openPeer } = host;
  return (
    <FinanceCenter
      captain={snapshot.captain.name}
      currency={currency}
      hidden={prefs.hideBalance}
      refresh={host.refresh}
      pickupsOpen={snapshot.withdrawals?.open.length ?? 0}
      investOpen={depositEntry.open}
      onToggleHidden={() => {
        host.store
          .savePreferences({ hideBalance: !prefs.hideBalance })
          .catch((failure: unknown) => host.show(messageOf(failure), true));
      }}
      onHub={() => navigate('hub')}
      onLedger={(start) => openLedger(host, start)}
      onStatement={(statementStart) => {
        host.set({ statementStart });
        navigate('statement');
      }}
      onRound={() => navigate('round')}
      onPickups={() => navigate('withdrawals')}
      onPeer={snapshot.peerAvailable ? () => openPeer('cash') : undefined}
      onPeerTransfer={(id) => openPeer('cash', id)}
      onInvestDeposits={depositEntry.visible ? () => navigate('invest-deposits') : undefined}
      onShippingAccounts={() => navigate('shipping-accounts')}
      onOrder={host.openOrder}
    />
  );
}

export const plug: Plug = {
  screens: {
    account: { Screen: Account },
    'finance-log': {
      key: ({ ledgerStart }) => JSON.stringify(ledgerStart),
      Screen: ({ host }) => (
        <LedgerScreen
          currency={host.currency}
          hidden={host.prefs.hideBalance}
          start={host.ledgerStart}
          investDeposits={host.depositEntry.visible}
          onBack={() => host.navigate('account')}
          onOrder={host.openOrder}
          onPeer={(id) => host.openPeer('cash', id)}
        />
      ),
    },
    round: {
      Screen: ({ host }) => (
        <RoundCloseScreen
          currency={host.currency}
          hidden={host.prefs.hideBalance}
          onBack={() => host.navigate('account')}
          onOrder={host.openOrder}
          onLedger={(start) => openLedger(host, start)}
        />
      ),
    },
    statement: {
      key: ({ statementStart }) => statementStart,
      Screen: ({ host }) => (
        <StatementScreen
          currency={host.currency}
          hidden={host.prefs.hideBalance}
          start={host.statementStart}
          onBack={() => host.navigate('account')}
        />
      ),
    },
  },
};
