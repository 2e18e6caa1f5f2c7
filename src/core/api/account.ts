/*
 * Builds the server calls for custody from the `call` and `optional` it is handed, and keeps no
 * state of its own. Arguments are renamed to the `p_` parameters of each server function. The
 * overview and the full statement are also checked for the parts that must be there, and throw a
 * readable message when one is missing.
 */
import type { Calls } from '@/core/backend/calls';
import type {
  AccountOverview,
  ClosedRound,
  CustodyEntry,
  CustodyLogPage,
  FullStatement,
  IssuedStatement,
  PaymentBreakdown,
  Round,
  RoundPreview,
  StatementKind,
} from '@/domain/records/custody';
import type { Day, Id } from '@/domain/records/vocabulary';
import { orNull, period } from './parameters';

export interface CustodyQuery {
  from?: Day | null;
  to?: Day | null;
  kind?: string | null;
  direction?: 'in' | 'out' | '' | null;
  search?: string | null;
  desc?: boolean;
  offset?: number;
  limit?: number;
}

/** The captain's cash custody: its overview, its ledger, statements and rounds. */
export const accountOperations = ({ call, optional }: Calls) => ({
  async accountOverview(from?: Day | null, to?: Day | null) {
    const overview = await call<AccountOverview | null>('captain_account_overview', period(from, to));
    // An empty `recent` passes, since only its being an array is checked; a null reply or a
    // missing part throws.
    if (!overview?.flow || !overview.orders || !Array.isArray(overview.recent)) {
      throw new Error('تعذّر قراءة المركز المالي من الخادم');
    }
    return overview;
  },

  paymentBreakdown: (from?: Day | null, to?: Day | null) =>
    optional<PaymentBreakdown>('captain_payment_breakdown', period(from, to)),

  // Omitted filters get defaults here: no search becomes empty text, and `desc` must be exactly
  // true. A `limit` of 0 also becomes 50, so it can't be used to ask for no rows.
  custodyLog: ({ from, to, kind, direction, search, desc, offset, limit }: CustodyQuery) =>
    call<CustodyLogPage>('captain_custody_log', {
      ...period(from, to),
      p_kind: orNull(kind),
      p_direction: orNull(direction),
      p_search: search || '',
      p_desc: desc === true,
      p_offset: offset || 0,
      p_limit: limit || 50,
    }),

  custodyEntry: (seq: number) => call<CustodyEntry>('captain_custody_entry', { p_seq: seq }),

  issueStatement: (from: Day, to: Day, kind: StatementKind) =>
    call<IssuedStatement>('captain_issue_statement', { p_from: from, p_to: to, p_kind: kind }),

  async statement(captain: Id) {
    const statement = await call<FullStatement | null>('captain_statement', { p_captain: captain });
    if (!statement?.balance || !Array.isArray(statement.orders) || !Array.isArray(statement.payments)) {
      throw new Error('تعذّر تحميل كشف الحساب الكامل');
    }
    return statement;
  },

  roundPreview: () => call<RoundPreview>('captain_round_preview'),

  // Both values go through unchanged. No request id is made here, so a caller that repeats an
  // attempt decides whether it carries the same id.
  closeRound: (request: Id, expectedLastSeq: number) =>
    call<ClosedRound>('captain_close_round', { p_request: request, p_expected_last_seq: expectedLastSeq }),

  // The offset is fixed at 0, so callers can't page further back through this method.
  rounds: () => call<Round[]>('captain_rounds', { p_offset: 0 }),
});
