import { NetworkError } from '@/core/backend/errors';
import { cents } from '@/domain/cents';
import { depositChanges, depositWaiting } from '@/domain/deposits/deposit';
import { locateDeposit } from '@/domain/deposits/deposit-page';
import { custodyChange, receiptOf } from '@/domain/deposits/deposit-receipt';
import { depositReference } from '@/domain/deposits/deposit-reference';
import { type DepositRefusal, depositRefusal } from '@/domain/deposits/deposit-refusal';
import { money } from '@/domain/money';
import type { DepositReceipt, InvestDeposit } from '@/domain/records/wallet';
import { announce } from '@/platform/announcements';
import { clock } from '@/platform/clock';
import { type Haptic, haptic } from '@/platform/haptics';
import type { DeskCore } from './desk-core';
import type { DeskLists } from './desk-lists';
import type { Attempt, OpenDeposit } from './desk-state';
import { doneRow, failureOf, lateNotice, type Outcome, outcomeOf, recorded } from './outcome';
import { typedAmount } from './typed-amount';

/** The sheet of an attempt that may have been recorded: only the very same can follow it. */
function asSent(attempt: Attempt): Partial<OpenDeposit> {
  const refusal = depositRefusal({ network: true }, undefined, attempt.action);
  if (attempt.action === 'decline') return { refusal, step: 'decline', why: attempt.reason };
  const { received, reason } = attempt;
  return { refusal, amount: typedAmount(received), reason: reason ?? '', sent: received };
}

/** The way of one deposit from its row to its outcome. Money moves here: nothing is said before it is sure. */
export function createDeskFlow(core: DeskCore, lists: DeskLists) {
  const { get, set } = core;
  /** Told apart from the drawn state, so that two presses in one frame begin one run. */
  let isRunning = false;
  let lastAttempt: Attempt | null = null;

  function setSheet(change: Partial<OpenDeposit>) {
    const { sheet } = get();
    if (sheet) set({ sheet: { ...sheet, ...change } });
  }

  function setBusy(isBusy: boolean) {
    set({ isBusy });
    if (core.isOpen()) core.around().onBusy(isBusy);
  }

  function feel(kind: Haptic) {
    if (core.around().haptics) haptic(kind);
  }

  function open(row: InvestDeposit, index: number) {
    const isWaiting = depositWaiting(row);
    lastAttempt = (isWaiting && core.around().unanswered.get(row.id)) || null;
    set({
      pinned: isWaiting ? { row, index } : null,
      sheet: {
        task: row,
        step: 'review',
        amount: typedAmount(row.amount),
        reason: '',
        why: '',
        refusal: null,
        refusalKey: 0,
        changed: [],
        receipt: isWaiting ? null : receiptOf(row),
        isFresh: false,
        entered: null,
        sent: null,
        declined: null,
        ...(lastAttempt && asSent(lastAttempt)),
      },
    });
  }

  /** What is typed answers a refusal that only asked to try otherwise. */
  function write(typed: Partial<Pick<OpenDeposit, 'amount' | 'reason' | 'why'>>) {
    const isAnswered = get().sheet?.refusal?.kind === 'other';
    setSheet(isAnswered ? { ...typed, refusal: null } : typed);
  }

  function refuse(refusal: DepositRefusal, change: Partial<OpenDeposit> = {}) {
    const staysInStep = refusal.kind === 'network' || refusal.kind === 'other';
    setSheet({
      ...change,
      refusal,
      refusalKey: (get().sheet?.refusalKey ?? 0) + 1,
      ...(!staysInStep && { step: 'review' }),
    });
    feel('error');
    announce(refusal.title);
  }

  /** The deposit as it is now takes the place of the one that the captain was looking at. */
  function showFound(seen: InvestDeposit, found: InvestDeposit): Partial<OpenDeposit> {
    const changed = depositChanges(seen, found);
    return {
      task: found,
      changed,
      ...(changed.includes('amount') && { amount: typedAmount(found.amount), reason: '' }),
    };
  }

  function received(receipt: DepositReceipt, attempt: Attempt, isReply: boolean) {
    const typed = attempt.action === 'confirm' ? attempt.received : Number(receipt.received);
    const isOther = Math.abs(typed - Number(receipt.received)) > 0.004;
    setSheet({ refusal: null, changed: [], receipt, isFresh: true, entered: isOther ? typed : null });
    lists.moveToDone(doneRow(attempt.deposit, receipt));
    if (isReply) lists.countDone(Number(receipt.custody_after));
    // One that was found may have been recorded hours ago: then the custody has long moved on.
    const isLatest = isReply || cents(get().head?.custody) === cents(receipt.custody_after);
    if (isLatest) set({ heldCustody: Number(receipt.custody_before) });
    feel('success');
    announce(`تم استلام الإيداع ${receipt.reference}، ${money(receipt.received, core.around().currency)}`);
    if (isReply) void lists.loadBoth();
  }

  function notReceived(declined: InvestDeposit, isReply: boolean) {
    setSheet({ refusal: null, changed: [], declined });
    lists.moveToDone(declined);
    if (isReply) lists.countDone();
    feel('light');
    announce(`سُجّل تعذّر استلام الإيداع ${depositReference(declined)}`);
    if (isReply) void lists.loadBoth();
  }

  function record(outcome: NonNullable<Outcome>, attempt: Attempt, isReply: boolean) {
    if ('receipt' in outcome) received(outcome.receipt, attempt, isReply);
    else notReceived(outcome.declined, isReply);
  }

  /** Whether the captain still looks at the deposit whose answer has come. */
  const isWatched = ({ deposit }: Attempt) => core.isOpen() && get().sheet?.task.id === deposit.id;

  /** Nobody looks any more: what became of the attempt reaches the captain through the host. */
  function tellLate(attempt: Attempt, outcome: Outcome, refusal?: DepositRefusal) {
    const { currency, onChanged, onNotice } = core.around();
    onChanged();
    if (core.isOpen()) void lists.loadBoth();
    onNotice(lateNotice(attempt, outcome, refusal, currency), outcome === null);
  }

  const ask = ({ deposit: { id, revision }, ...attempt }: Attempt) =>
    attempt.action === 'confirm'
      ? core.api.confirmInvestDeposit(id, revision, attempt.received, attempt.reason)
      : core.api.declineInvestDeposit(id, revision, attempt.reason);

  /** An answer that proves nothing is no answer. */
  async function attemptNow(attempt: Attempt): Promise<NonNullable<Outcome>> {
    const outcome = outcomeOf(attempt, await ask(attempt));
    if (!outcome) throw new NetworkError();
    return outcome;
  }

  const find = async ({ deposit }: Attempt) => locateDeposit(deposit.id, ...(await lists.loadBoth()));

  /** A failed attempt may have been recorded all the same: the lists tell, before the captain is told anything. */
  async function settle(attempt: Attempt, error: unknown) {
    const { unanswered } = core.around();
    const { id } = attempt.deposit;
    const found = await find(attempt);
    const outcome = recorded(attempt, found);
    // A refusal says nothing about the attempt before it, whose answer was lost.
    const isUnknown = found === undefined && unanswered.has(id);
    const refusal = depositRefusal(isUnknown ? { network: true } : failureOf(error), found, attempt.action);
    if (!outcome && refusal.kind === 'network') unanswered.set(id, attempt);
    else unanswered.delete(id);

    if (!isWatched(attempt)) tellLate(attempt, outcome, refusal);
    else if (outcome) record(outcome, attempt, false);
    else if (refusal.kind === 'stale' && found) refuse(refusal, showFound(attempt.deposit, found));
    else if (refusal.kind === 'gone' && found) refuse(refusal, { task: found, changed: [] });
    else refuse(refusal, { changed: [] });
  }

  /** The captain went on without knowing: what the lists tell by now still ends as a success. */
  async function learn(attempt: Attempt) {
    const outcome = recorded(attempt, await find(attempt));
    if (!outcome || !core.around().unanswered.delete(attempt.deposit.id)) return;
    if (isWatched(attempt)) record(outcome, attempt, false);
    else tellLate(attempt, outcome);
  }

  /** One attempt or look at a time. */
  async function runAlone(work: () => Promise<void>) {
    if (isRunning) return;
    isRunning = true;
    setBusy(true);
    try {
      await work();
    } finally {
      isRunning = false;
      setBusy(false);
    }
  }

  async function send(attempt: Attempt) {
    if (core.around().readonly) return;
    await runAlone(async () => {
      lastAttempt = attempt;
      setSheet({ sent: attempt.action === 'confirm' ? attempt.received : null });
      let outcome: NonNullable<Outcome>;
      try {
        outcome = await attemptNow(attempt);
      } catch (error) {
        return settle(attempt, error);
      }
      core.around().unanswered.delete(attempt.deposit.id);
      if (isWatched(attempt)) record(outcome, attempt, true);
      else tellLate(attempt, outcome);
    });
  }

  const resend = async () => (lastAttempt ? send(lastAttempt) : undefined);

  /** The deposit could not be found: the same refusal stands, with what to do about it. */
  function stillLost(isFailed: boolean) {
    const { sheet } = get();
    if (!sheet?.refusal) return;
    const detail = isFailed
      ? 'تعذّر تحديث الطلب الآن. تحقق من الاتصال ثم اضغط «تحديث الطلب» مرة أخرى؛ لا تستلم المبلغ قبل أن تراه محدَّثاً.'
      : 'لم نجد الطلب في أول صفحة من قوائمك. أغلق هذه النافذة وابحث عنه في «المنتهية»؛ لا تستلم المبلغ قبل أن تراه.';
    refuse({ ...sheet.refusal, detail });
  }

  /** Looks the deposit up again, for a captain who must not collect before seeing it as it is now. */
  const recheck = () =>
    runAlone(async () => {
      const seen = get().sheet?.task;
      if (!seen) return;
      const pages = await lists.loadBoth();
      if (!core.isOpen()) return;
      const found = locateDeposit(seen.id, ...pages);
      if (found === undefined) return stillLost(pages.includes(undefined));
      const refusal = depositRefusal({ code: 'OV409' }, found, lastAttempt?.action);
      if (found && depositWaiting(found)) refuse(refusal, showFound(seen, found));
      else refuse(refusal, found ? { task: found, changed: [] } : { changed: [] });
    });

  /**
   * The sheet has closed. Gives the deposit whose amount now belongs on the custody button, and how much:
   * its card stays until `unpin`, the custody as it was until `release`.
   */
  function closed(): { id: string; delta: number } | null {
    const { sheet, heldCustody } = get();
    set({ sheet: null });
    if (sheet?.refusal?.kind === 'network' && lastAttempt) void learn(lastAttempt);
    lastAttempt = null;
    if (sheet?.receipt && sheet.isFresh && heldCustody !== null) {
      return { id: sheet.task.id, delta: custodyChange(sheet.receipt).delta };
    }
    set({ pinned: null });
    return null;
  }

  /** Lets the card of a recorded deposit go, unless another one has been opened since. */
  function unpin(id: string) {
    if (get().pinned?.row.id === id) set({ pinned: null });
  }

  /** The custody button rolls to what the captain holds now. */
  function release(delta: number, landed: boolean) {
    if (!core.isOpen()) return;
    set({ heldCustody: null, ...(delta > 0 && { gain: { id: clock.now(), amount: delta, landed } }) });
  }

  return {
    open,
    write,
    setStep: (step: OpenDeposit['step']) => setSheet({ step }),
    send,
    resend,
    reviewed: () => setSheet({ refusal: null }),
    recheck,
    closed,
    unpin,
    release,
  };
}
