/*
 * Sends a captain's follow-ups on orders to the server: call reminders, postponements, their
 * outcomes, requests for a decision and the settings. Moments pass through `instant` before they
 * are sent. Changes to a follow-up that could clash carry the version the captain saw, and the
 * server receives it as p_expected_version.
 */
import type { Calls } from '@/core/backend/calls';
import { validOps } from '@/core/snapshot/valid-ops';
import type { Moment } from '@/domain/damascus';
import type {
  Decision,
  DecisionReason,
  Followup,
  FollowupOutcome,
  FollowupSettings,
  OrderRevisions,
  PostponeReason,
} from '@/domain/records/followup';
import type { Id } from '@/domain/records/vocabulary';
import { instant, orNull } from './parameters';

/** The version of the follow-up that the captain saw; null when there was none. */
type SeenVersion = number | null | undefined;

export interface PostponeRequest {
  order: Id;
  reason: PostponeReason;
  note: string;
  /** The marketer sees this note. */
  shared: string;
  from: Moment;
  to: Moment;
  remind: Moment;
  confirmed: boolean;
  request: Id;
  version: SeenVersion;
}

/** A key followed by "_default" and true resets that message template. */
export type SettingsChange = Partial<FollowupSettings> & {
  /**
   * The type admits only true, so a caller that wants no reset leaves the key out instead of
   * passing false.
   */
  wa_no_answer_default?: true;
  wa_phone_off_default?: true;
};

export const followupOperations = ({ call, optional }: Calls) => ({
  // `??` keeps version 0 and turns only undefined into null. Without it, undefined would vanish
  // from the JSON body and the parameter would be missing.
  setCallReminder: (order: Id, due: Moment, request: Id, version: SeenVersion) =>
    call<Followup>('captain_set_call_reminder', {
      p_order: order,
      p_due: instant(due),
      p_request: request,
      p_expected_version: version ?? null,
    }),

  cancelFollowup: (id: Id, version: SeenVersion) =>
    call<unknown>('captain_cancel_followup', { p_id: id, p_expected_version: version ?? null }),

  snoozeFollowup: (id: Id, minutes: number) =>
    call<Followup>('captain_snooze_followup', { p_id: id, p_minutes: minutes }),

  // orNull empties only '': a note of two spaces is sent as it is, while an empty shared note
  // becomes null.
  postponeOrder: (postponement: PostponeRequest) =>
    call<Followup>('captain_postpone_order', {
      p_order: postponement.order,
      p_reason: postponement.reason,
      p_note: orNull(postponement.note),
      p_shared_note: orNull(postponement.shared),
      p_deliver_from: instant(postponement.from),
      p_deliver_to: instant(postponement.to),
      p_remind_at: instant(postponement.remind),
      p_confirmed: postponement.confirmed,
      p_request: postponement.request,
      p_expected_version: postponement.version ?? null,
    }),

  resumeOrder: (order: Id) => call<unknown>('captain_resume_order', { p_order: order }),

  // Without a next moment p_next_due is null, and the answer may be null as well, so callers
  // cannot count on a follow-up coming back.
  followupOutcome: (
    id: Id,
    outcome: FollowupOutcome,
    note: string | null | undefined,
    nextDue: Moment | null | undefined,
    version: SeenVersion,
  ) =>
    call<Followup | null>('captain_followup_outcome', {
      p_id: id,
      p_outcome: outcome,
      p_note: orNull(note),
      p_next_due: nextDue ? instant(nextDue) : null,
      p_expected_version: version ?? null,
    }),

  orderRevisions: (order: Id) => call<OrderRevisions>('captain_order_revisions', { p_order: order }),

  // The note is passed on untouched, so ' why ' keeps its spaces.
  requestDecision: (order: Id, reason: DecisionReason, note: string, request: Id) =>
    call<Decision>('captain_request_decision', {
      p_order: order,
      p_reason: reason,
      p_note: note,
      p_request: request,
    }),

  seenDecision: (id: Id) => call<Decision>('captain_seen_decision', { p_id: id }),

  // The answer may be absent, so it goes through validOps before anyone reads it.
  operations: async () => validOps(await optional('captain_operations')),

  saveSettings: (change: SettingsChange) =>
    call<FollowupSettings>('captain_save_settings', { p_data: change }),
});
