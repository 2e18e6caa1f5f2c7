/*
 * Turns an order's follow-up into at most three chips: an unseen revision, a decision, and either
 * a postponement or a call, in that order. A small builder writes each chip, and two of them
 * return null when there is nothing to show. The clock comes in with the data and is passed on, so
 * due times are judged against the same moment.
 */
import { relative, when, windowLabel } from '@/domain/damascus';
import { isDue } from '@/domain/followups/followups';
import type { IconName, Tone } from '@/domain/looks';
import { money } from '@/domain/money';
import { changeSummary, unseen } from '@/domain/orders/revisions';
import type { Decision, Followup, Revision } from '@/domain/records/followup';
import type { OrderOpKind, OrderOps } from './card-inputs';

/** A matter of an order's follow-up, and the sheet that it opens. */
export interface OpsChip {
  /**
   * Each key occurs at most once in a result, so it can identify a chip in a list.
   */
  key: 'rev' | 'dec' | 'pp' | 'call';
  icon: IconName;
  text: string;
  tone: Tone;
  kind: OrderOpKind;
  /** For the screen reader. */
  label: string;
}

function revisionChip(revision: Revision, currency: string): OpsChip {
  const text = changeSummary(revision.changes, currency, money);
  const label = `تعديل على الطلب: ${text}`;
  return { key: 'rev', icon: 'edit', text, tone: 'warning', kind: 'revision', label };
}

function decisionChip({ status, seen }: Decision): OpsChip | null {
  const chip = { key: 'dec', icon: 'msg', kind: 'decision' } as const;
  // An open question is shown whether or not it was seen. Any other status counts as an answer,
  // which disappears once it is read.
  if (status === 'open') {
    return { ...chip, text: 'بانتظار قرار الإدارة', tone: 'neutral', label: 'طلبك بانتظار قرار الإدارة' };
  }
  return seen
    ? null
    : { ...chip, text: 'ردّت الإدارة — اعرض الرد', tone: 'info', label: 'رد الإدارة على طلبك' };
}

function postponeChip(postpone: Followup, now: number): OpsChip {
  const { deliver_from, deliver_to, confirmed } = postpone;
  // Being due changes three things together: the wording, the tone and the sheet, which then
  // records an outcome instead of editing the postponement.
  const due = isDue(postpone, now);
  const delivery = deliver_from ? windowLabel(deliver_from, deliver_to, now) : '';
  // Without a delivery start the middle part is empty and is filtered out before joining, so no
  // separator is doubled.
  const parts = [due ? 'تواصل الآن' : 'مؤجل', delivery, confirmed ? 'مؤكد' : 'مقترح'];
  return {
    key: 'pp',
    icon: 'hourglass',
    text: parts.filter(Boolean).join(' · '),
    tone: due ? 'danger' : 'info',
    kind: due ? 'outcome' : 'postpone',
    label: `طلب مؤجل، التوصيل ${delivery}`,
  };
}

function callChip(call: Followup, now: number): OpsChip | null {
  // A call without a time can be neither due nor announced, so it gets no chip.
  if (!call.due_at) return null;
  const chip = { key: 'call', icon: 'hourglass' } as const;
  if (isDue(call, now)) {
    const text = `حان الاتصال · ${relative(call.due_at, now)}`;
    return { ...chip, text, tone: 'danger', kind: 'outcome', label: 'حان موعد الاتصال بالزبون' };
  }
  const time = when(call.due_at, now);
  return { ...chip, text: `متابعة ${time}`, tone: 'neutral', kind: 'call', label: `موعد الاتصال ${time}` };
}

/** What waits for the captain in an order's follow-up; a postponement takes the place of a call. */
export function opsChips(ops: OrderOps, currency: string): OpsChip[] {
  const { revision, decision, postpone, call, now } = ops;
  // A postponement hides the call even when the call is overdue and the postponement is not.
  // Absent matters leave falsy entries, which the filter removes.
  const chips = [
    revision && unseen(revision) && revisionChip(revision, currency),
    decision && decisionChip(decision),
    postpone ? postponeChip(postpone, now) : call && callChip(call, now),
  ];
  return chips.filter((chip) => !!chip);
}
