/*
 * Connects the follow-up sheets to the host: each entry builds its sheet from the host's data and
 * turns the sheet's callbacks into host actions. After a save, the server's answer is patched into
 * the local operations of the snapshot's owner, so the lists change without a reload here, and in
 * most entries that save a toast follows. The patch helpers differ in what they do with a record:
 * follow-ups are replaced or dropped, a new decision goes to the front, a seen one stays in its
 * place, and an acknowledged revision loses its changes.
 */
import type { Host } from '@/contract/host';
import type { Plug, PluggedSheet } from '@/contract/plug';
import { isStillTheirs } from '@/core/store/is-still-theirs';
import { messageFor } from '@/domain/orders/whatsapp-templates';
import type { Decision, Followup } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { CallReminderSheet } from './call-reminder-sheet';
import { DecisionSheet } from './decision-sheet';
import type { FollowupSheetKind } from './followup-sheet-kinds';
import { OutcomeSheet } from './outcome-sheet';
import { PostponeSheet } from './postpone-sheet';
import { RevisionSheet } from './revision-sheet';
import { WhatsAppSheet } from './whatsapp-sheet';

/** Takes the server's answer in: `gone` is what it replaces, and only an open follow-up stays. */
const keepFollowup = (host: Host, saved: Followup | null, gone: (followup: Followup) => boolean) =>
  host.patchOps(host.snapshot.owner, (operations) => ({
    ...operations,
    followups: [
      ...operations.followups.filter((followup) => followup.id !== saved?.id && !gone(followup)),
      ...(saved?.status === 'open' ? [saved] : []),
    ],
  }));

/**
 * Puts the decision first and removes an earlier copy with the same id, so taking in the same
 * answer twice leaves one entry.
 */
const keepDecision = (host: Host, decision: Decision) =>
  host.patchOps(host.snapshot.owner, (operations) => ({
    ...operations,
    decisions: [decision, ...operations.decisions.filter(({ id }) => id !== decision.id)],
  }));

/**
 * Replaces the decision where it stands, so marking it seen doesn't reorder the list. An id that
 * isn't in the list changes nothing.
 */
const showSeenDecision = (host: Host, decision: Decision) =>
  host.patchOps(host.snapshot.owner, (operations) => ({
    ...operations,
    decisions: operations.decisions.map((known) => (known.id === decision.id ? decision : known)),
  }));

/** A lost answer can come to light when the captain is in another sheet. */
const tell = ({ snapshot, set }: Host, order: Order, text: string) => {
  // The owner is checked when the answer arrives, not when the request was sent, and without a
  // match the toast is dropped.
  if (isStillTheirs(snapshot.owner)) set({ toast: { text, error: false, isOverSheets: true, order } });
};

/**
 * An order can have both kinds; the postponement then wins, and the outcome sheet works on it
 * rather than on the call reminder.
 */
const followupOf = ({ followupMap }: Host, order: Id) =>
  followupMap[order]?.postpone ?? followupMap[order]?.call;

async function acknowledge(host: Host, order: Id, revision: number) {
  // The server comes first: if this call fails, the error leaves the function before the patch,
  // and the changes stay listed as unseen.
  await host.api.ackRevision(order, revision);
  await host.patchOps(host.snapshot.owner, (operations) => ({
    ...operations,
    revisions: operations.revisions.map((known) =>
      known.order_id === order ? { ...known, seen: revision, changes: [] } : known,
    ),
  }));
}

/**
 * The mapped type demands an entry for every kind in `followupSheetKinds`, so a kind added there
 * without a sheet here doesn't compile.
 */
const sheets: { [Kind in FollowupSheetKind]: PluggedSheet<Kind> } = {
  call: {
    Sheet: ({ host, request, order }) => {
      const current = host.followupMap[order.id]?.call;
      return (
        <CallReminderSheet
          order={order}
          current={current}
          onClose={() => host.closeSheet(request)}
          onSaved={(reminder) => {
            // A cancelled reminder comes back as null and has no id to match, so the old one has
            // to be removed through `current`. With a new reminder the second condition is false,
            // and `keepFollowup` replaces by id.
            void keepFollowup(host, reminder, ({ id }) => !reminder && id === current?.id);
            tell(host, order, reminder ? 'سيذكّرك التطبيق بالاتصال' : 'أُلغي التذكير');
          }}
        />
      );
    },
  },
  postpone: {
    Sheet: ({ host, request, order }) => (
      <PostponeSheet
        order={order}
        current={host.followupMap[order.id]?.postpone}
        settings={host.snapshot.operations?.settings ?? {}}
        onClose={() => host.closeSheet(request)}
        onSaved={(postponement) => {
          // Whoever agreed on a day needs no call before it.
          void keepFollowup(
            host,
            postponement,
            ({ order_id, kind }) => order_id === order.id && kind === 'call',
          );
          tell(host, order, 'أُجّل الطلب ويبقى في «المؤجلة» حتى موعده');
        }}
      />
    ),
  },
  outcome: {
    // Uses the same lookup as the sheet below, so both agree on when there is no follow-up to give
    // a result for.
    isPointless: (host, { order }) => !followupOf(host, order.id),
    Sheet: ({ host, request, order }) => {
      const followup = followupOf(host, order.id);
      if (!followup) return null;
      return (
        <OutcomeSheet
          order={order}
          followup={followup}
          onClose={() => host.closeSheet(request)}
          onSaved={(saved) => {
            // With null the follow-up is removed by its own id. A saved one replaces it if it is
            // still open and otherwise disappears from the list too.
            void keepFollowup(host, saved, ({ id }) => !saved && id === followup.id);
            tell(host, order, 'حُفظت نتيجة المتابعة');
          }}
          onResume={() => {
            host.closeSheet(request);
            host.resume(order);
          }}
        />
      );
    },
  },
  whatsapp: {
    isPointless: (_host, { order }) => !messageFor(order.status),
    Sheet: ({ host, request, order }) => {
      // The message kind follows the status on `request.order`, while the sheet shows the `order`
      // prop, so a change of that prop alone doesn't switch the message.
      const kind = messageFor(request.order.status);
      if (!kind) return null;
      const { captain, settings, operations } = host.snapshot;
      return (
        <WhatsAppSheet
          order={order}
          kind={kind}
          captain={captain.name}
          country={settings.phone_country ?? ''}
          settings={operations?.settings ?? {}}
          onClose={() => host.closeSheet(request)}
          onCustomize={() => {
            host.closeSheet(request);
            host.navigate('preferences');
          }}
        />
      );
    },
  },
  decision: {
    // `onSeen` returns what the patch returns, so the async callback in the sheet waits for it.
    // `onSaved` discards it with `void` and shows the toast at once.
    Sheet: ({ host, request, order }) => (
      <DecisionSheet
        order={order}
        current={host.decisionMap.get(order.id)}
        onClose={() => host.closeSheet(request)}
        onSaved={(decision) => {
          void keepDecision(host, decision);
          tell(host, order, 'أُرسل طلبك للإدارة');
        }}
        onSeen={(decision) => showSeenDecision(host, decision)}
      />
    ),
  },
  revision: {
    // `onAck` hands back the promise of `acknowledge`, so a failed acknowledgement reaches the
    // sheet.
    Sheet: ({ host, request, order }) => (
      <RevisionSheet
        order={order}
        currency={host.snapshot.settings.currency ?? ''}
        conflict={request.conflict}
        onClose={() => host.closeSheet(request)}
        onAck={(revision) => acknowledge(host, order.id, revision)}
      />
    ),
  },
};

export const plug: Plug = { sheets };
