/*
 * Registers the finance screens and connects each to the host's state, navigation and storage.
 * Where a screen opens at a chosen place, that place is put into the host's state first and the
 * screen reads it from there after the navigation. The account screen has two forms, chosen by
 * host.operations, which share the switch that hides the balance.
 */
import type { Host } from '@/contract/host';
import type { LedgerStart } from '@/contract/host-state';
import type { Plug } from '@/contract/plug';
import { messageOf } from '@/core/message-of';
import { tellThem } from '@/core/store/is-still-theirs';
import { FinanceCenter } from './centre/finance-center';
import { LedgerScreen as CustodyLedger } from './log/finance-log-screen';
import { AccountMenu } from './older-account/account-menu';
import { AccountScreen } from './older-account/account-screen';
import { LedgerScreen } from './older-account/ledger-screen';
import { RoundCloseScreen } from './round/round-close-screen';
import { StatementScreen } from './statement/statement-screen';
import { useToday } from './widgets/use-today';

/**
 * The start is set before navigating, because the log reads it from the host and its key is made
 * from it. The finance center and the round screen both come through here.
 */
function openLedger(host: Host, ledgerStart: LedgerStart) {
  host.set({ ledgerStart });
  host.navigate('finance-log');
}

/**
 * Saves the opposite of the preference this host object holds. The callers get no promise back, so
 * a failed save has to be shown here or it would go unnoticed.
 */
const toggleHidden = ({ store, prefs, show }: Host) => {
  store
    .savePreferences({ hideBalance: !prefs.hideBalance })
    .catch((failure: unknown) => show(messageOf(failure), true));
};

const OlderAccount = ({ host }: { host: Host }) => (
  <AccountScreen
    data={host.snapshot}
    now={host.now}
    hideBalance={host.prefs.hideBalance}
    refresh={host.refresh}
    onToggleBalance={() => toggleHidden(host)}
    onLedger={(ledgerSection) => {
      // The section goes first, since the ledger screen takes it from the host when it renders.
      host.set({ ledgerSection });
      host.navigate('ledger');
    }}
    footer={<AccountMenu host={host} />}
  />
);

function Centre({ host }: { host: Host }) {
  const { snapshot, prefs, currency, depositEntry, navigate, openPeer } = host;
  // The first notification that names a peer transfer. Its id and the balance make up the news
  // text, which changes when either does: a balance of 500 and id 12 give "500 12", and with
  // neither it reads "undefined undefined".
  const transferred = snapshot.notifications.find(({ peer_transfer_id }) => peer_transfer_id);
  // When the value of useToday changes, the new key remounts the center and its state starts over.
  return (
    <FinanceCenter
      key={useToday()}
      captain={snapshot.captain.name}
      news={`${snapshot.balance?.balance} ${transferred?.id}`}
      currency={currency}
      hidden={prefs.hideBalance}
      refresh={host.refresh}
      pickupsOpen={snapshot.withdrawals?.open.length ?? 0}
      investOpen={depositEntry.open}
      onToggleHidden={() => toggleHidden(host)}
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
    account: {
      // A server without follow-ups has no ledger of the custody either.
      Screen: ({ host }) => (host.operations ? <Centre host={host} /> : <OlderAccount host={host} />),
    },
    ledger: {
      key: ({ snapshot }) => snapshot.owner,
      Screen: ({ host }) => {
        const { owner } = host.snapshot;
        // Reading and saving use the same owner and the same name, which is what lets a later read
        // find the last statement saved for this captain.
        const { readDraft, saveDraft } = host.store;
        return (
          <LedgerScreen
            data={host.snapshot}
            section={host.ledgerSection}
            readonly={host.readonly}
            copy={{
              read: () => readDraft(owner, 'statement'),
              save: (statement) => saveDraft(owner, 'statement', statement),
            }}
            onBack={() => host.navigate('account')}
            onOrder={host.openOrder}
          />
        );
      },
    },
    'finance-log': {
      // The start is an object, so its content is turned into text: two objects with the same days
      // give the same key, and other days give another.
      key: ({ ledgerStart }) => JSON.stringify(ledgerStart),
      Screen: ({ host }) => (
        <CustodyLedger
          key={useToday()}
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
      // The round screen gets tellThem because the outcome of a close can arrive when the screen
      // can no longer show it.
      Screen: ({ host }) => (
        <RoundCloseScreen
          owner={host.snapshot.owner}
          currency={host.currency}
          hidden={host.prefs.hideBalance}
          onBack={() => host.navigate('account')}
          onOrder={host.openOrder}
          onLedger={(start) => openLedger(host, start)}
          tellLate={tellThem(host)}
        />
      ),
    },
    statement: {
      key: ({ statementStart }) => statementStart,
      Screen: ({ host }) => (
        <StatementScreen
          key={useToday()}
          currency={host.currency}
          hidden={host.prefs.hideBalance}
          start={host.statementStart}
          onBack={() => host.navigate('account')}
        />
      ),
    },
  },
};
