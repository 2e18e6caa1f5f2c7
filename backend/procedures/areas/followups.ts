/*
 * Answers the calls around a captain's open work: call reminders, postponements, decisions asked
 * of others, and the captain's settings. Handlers first find the order or follow-up as the
 * captain's own, then compare the version the caller last saw, and only then write. Calls that
 * create something carry p_request and go through onceEach, so sending one again does not create a
 * second. captain_operations gathers the whole picture for reading.
 */
import { randomUUID } from 'node:crypto';
import { isOpen } from '@/domain/orders/order-status';
import type { CaptainOperations, Decision, FollowupSettings } from '@/domain/records/followup';
import {
  assertVersion,
  changeFollowup,
  finishFollowups,
  followupAfter,
  openFollowup,
  ownFollowup,
  setFollowup,
} from '../../rules/orders/followups';
import { ownOrder } from '../../rules/orders/orders';
import { unseenRevision } from '../../rules/orders/revisions';
import { refuse } from '../../world/refusal';
import { flag, id, instant, oneOf, optional, orNull, record, text, whole } from '../parameters';
import { type Call, onceEach, type Procedures, procedure } from '../procedure';

/**
 * The version of the follow-up that the caller last saw, or null when it saw none.
 */
const version = orNull(whole());
/**
 * A note is either null or has at least one character, so an empty field must be sent as null.
 */
const typedNote = (longest: number) => orNull(text(longest, 1));

/**
 * Reminders and postponements start here, since a finished order can take no new follow-up.
 * Resuming and asking for a decision use ownOrder directly and do not have this restriction.
 */
function openOrder({ world, captain }: Call, orderId: string) {
  const order = ownOrder(world, captain, orderId);
  if (!isOpen(order)) throw refuse('لا متابعة لطلب منتهٍ.');
  return order;
}

function operations({ world, captain }: Call): CaptainOperations {
  // Follow-ups and decisions carry an order id but are not matched by captain here, so the
  // captain's order ids decide which ones belong in the answer. A set keeps that test quick for
  // each row.
  const own = new Set(
    world.orders.where((order) => order.captain_id === captain.id).map((order) => order.id),
  );
  // Follow-ups are limited to open ones, while decisions are given whatever their status, in the
  // reverse of the table's order. Areas and provinces are not narrowed to the captain.
  return {
    followups: world.followups.where((one) => one.status === 'open' && own.has(one.order_id)),
    revisions: [...own].flatMap((orderId) => {
      const order = world.orders.get(orderId);
      // An order without an unseen revision yields an empty list, which flatMap drops, so no gaps
      // appear in the result.
      return (order && unseenRevision(world, order)) ?? [];
    }),
    decisions: world.decisions.where((one) => own.has(one.order_id)).reverse(),
    settings: world.followupSettings.get(captain.id)?.settings ?? {},
    areas: world.areas.all().map(({ id: area, name, province_id }) => ({
      id: area,
      name,
      province: world.provinces.get(province_id)?.name ?? null,
    })),
    provinces: world.provinces.all(),
  };
}

/**
 * Exactly five characters, as in 08:30. Left out, the stored time stays as it is.
 */
const time = optional(text(5, 5));
const template = optional(text(2000));

/**
 * Merges the changes into the stored settings and returns the result. A name that is left out
 * keeps its value, and a name ending in _default removes the setting it belongs to.
 */
function saveSettings(call: Call, changes: FollowupSettings & Record<string, unknown>): FollowupSettings {
  const { world, captain } = call;
  // Works on a copy, so the stored settings change only through the update below.
  const settings: FollowupSettings & Record<string, unknown> = {
    ...world.followupSettings.get(captain.id)?.settings,
  };
  for (const [name, value] of Object.entries(changes)) {
    if (value === undefined) continue;
    // wa_no_answer_default loses its last eight characters and deletes wa_no_answer. The _default
    // name itself is not stored.
    if (name.endsWith('_default')) delete settings[name.slice(0, -'_default'.length)];
    else settings[name] = value;
  }
  // A captain has no row until the first save, so that one inserts and later ones update.
  if (world.followupSettings.get(captain.id)) world.followupSettings.update(captain.id, { settings });
  else world.followupSettings.insert({ captain_id: captain.id, settings });
  return settings;
}

export const followups: Procedures = {
  captain_operations: procedure({}, operations),

  captain_set_call_reminder: onceEach(
    'p_request',
    { p_order: id, p_due: instant, p_request: id, p_expected_version: version },
    (call, { p_order, p_due, p_expected_version }) => {
      const order = openOrder(call, p_order);
      // The comparison is with the open call reminder, not the postponement: the two kinds have
      // separate versions.
      assertVersion(openFollowup(call.world, order.id, 'call'), p_expected_version);
      // The world's clock decides, not the system's. A time equal to now is refused as well.
      if (Date.parse(p_due) <= call.world.clock.now()) throw refuse('اختر وقتاً قادماً للاتصال.');
      return setFollowup(call.world, order.id, 'call', { due_at: p_due });
    },
  ),

  captain_postpone_order: onceEach(
    'p_request',
    {
      p_order: id,
      p_reason: oneOf('customer_request', 'not_available', 'no_answer', 'unreachable', 'other'),
      p_note: typedNote(500),
      p_shared_note: typedNote(500),
      p_deliver_from: instant,
      p_deliver_to: instant,
      p_remind_at: instant,
      p_confirmed: flag,
      p_request: id,
      p_expected_version: version,
    },
    (call, given) => {
      const order = openOrder(call, given.p_order);
      assertVersion(openFollowup(call.world, order.id, 'postpone'), given.p_expected_version);
      // A postponement takes the place of a planned call, so open call reminders are finished.
      // This waits until the order and version have been checked; otherwise a refused postponement
      // would still cost the captain the reminder.
      finishFollowups(call.world, order.id, 'call');
      // The reminder time becomes due_at, the same field a call reminder uses, while the delivery
      // window is kept beside it.
      return setFollowup(call.world, order.id, 'postpone', {
        reason: given.p_reason,
        note: given.p_note,
        shared_note: given.p_shared_note,
        deliver_from: given.p_deliver_from,
        deliver_to: given.p_deliver_to,
        due_at: given.p_remind_at,
        confirmed: given.p_confirmed,
      });
    },
  ),

  captain_cancel_followup: procedure(
    { p_id: id, p_expected_version: version },
    ({ world, captain }, { p_id, p_expected_version }) => {
      const followup = ownFollowup(world, captain, p_id);
      assertVersion(followup, p_expected_version);
      return changeFollowup(world, followup, { status: 'cancelled' });
    },
  ),

  captain_snooze_followup: procedure(
    { p_id: id, p_minutes: whole(1, 1440) },
    ({ world, captain }, { p_id, p_minutes }) =>
      changeFollowup(world, ownFollowup(world, captain, p_id), {
        status: 'open',
        due_at: world.clock.instant(p_minutes * 60_000),
      }),
  ),

  captain_followup_outcome: procedure(
    {
      p_id: id,
      p_outcome: oneOf('agreed', 'no_answer', 'call_again', 'cancel_requested'),
      p_note: typedNote(300),
      p_next_due: orNull(instant),
      p_expected_version: version,
    },
    ({ world, captain }, { p_id, p_outcome, p_next_due, p_expected_version }) => {
      // The follow-up's owner and version are settled first; followupAfter then decides from the
      // outcome what comes next, with p_next_due as the time the captain may have chosen.
      const followup = ownFollowup(world, captain, p_id);
      assertVersion(followup, p_expected_version);
      return followupAfter(world, followup, p_outcome, p_next_due);
    },
  ),

  captain_resume_order: procedure({ p_order: id }, ({ world, captain }, { p_order }) => {
    // Finishes the postponement alone, so a call reminder on the same order stays open.
    finishFollowups(world, ownOrder(world, captain, p_order).id, 'postpone');
    return null;
  }),

  captain_request_decision: onceEach(
    'p_request',
    {
      p_order: id,
      p_reason: oneOf('price', 'address', 'products', 'refused', 'damaged', 'other'),
      p_note: text(500, 1),
      p_request: id,
    },
    ({ world, captain }, { p_order, p_reason, p_note }): Decision =>
      world.decisions.insert({
        id: randomUUID(),
        order_id: ownOrder(world, captain, p_order).id,
        reason: p_reason,
        note: p_note,
        status: 'open',
        seen: true,
        created_at: world.clock.instant(),
        answer: null,
        answered_by: null,
        answered_at: null,
      }),
  ),

  captain_seen_decision: procedure({ p_id: id }, ({ world, captain }, { p_id }) => {
    const decision = world.decisions.get(p_id);
    if (!decision) throw refuse('هذا القرار لم يعد موجوداً.');
    // Called for its refusal; the order it returns is not needed. A decision names just its order,
    // so ownership has to be checked through that, and before the update.
    ownOrder(world, captain, decision.order_id);
    return world.decisions.update(p_id, { seen: true });
  }),

  captain_save_settings: procedure(
    {
      p_data: record({
        followup_mode: optional(oneOf('quiet', 'balanced', 'intense')),
        work_start: time,
        work_end: time,
        summary_time: time,
        wa_no_answer: template,
        wa_phone_off: template,
        wa_no_answer_default: optional(flag),
        wa_phone_off_default: optional(flag),
      }),
    },
    (call, { p_data }) => saveSettings(call, p_data),
  ),
};
