/*
 * Answers a captain's calls about their own account: overview, payment breakdown, custody log,
 * statements and rounds. The parameter descriptions check the input, and the handlers then pass
 * the calling captain to the account rules, so a captain's id is not taken from the input to
 * choose whose data is read. Closing a round goes through onceEach with the request id, because it
 * changes the world.
 */
import type { CustodyLogPage } from '@/domain/records/custody';
import { custodyLog } from '../../rules/account/custody-log';
import { accountOverview, paymentBreakdown } from '../../rules/account/overview';
import { periodOf } from '../../rules/account/period';
import { closeRound, previewRound, roundsOf, roundView } from '../../rules/account/rounds';
import { custodyEntry } from '../../rules/account/rows';
import { fullStatement, issueStatement } from '../../rules/account/statements';
import { forbidden, refuse } from '../../world/refusal';
import { pageOf } from '../page';
import { day, flag, id, oneOf, orNull, text, whole } from '../parameters';
import { onceEach, type Procedures, procedure } from '../procedure';

/**
 * Both ends may be null; periodOf turns the pair into the period that the rules work with.
 */
const days = { p_from: orNull(day), p_to: orNull(day) };

export const account: Procedures = {
  captain_account_overview: procedure(days, ({ world, captain }, { p_from, p_to }) =>
    accountOverview(world, captain.id, periodOf(world, p_from, p_to)),
  ),

  captain_payment_breakdown: procedure(days, ({ world, captain }, { p_from, p_to }) =>
    paymentBreakdown(world, captain.id, periodOf(world, p_from, p_to)),
  ),

  captain_custody_log: procedure(
    {
      ...days,
      p_kind: orNull(text(40, 1)),
      p_direction: orNull(oneOf('in', 'out')),
      p_search: text(200),
      p_desc: flag,
      p_offset: whole(),
      p_limit: whole(1, 200),
    },
    ({ world, captain }, { p_from, p_to, p_desc, p_offset, p_limit, ...filters }): CustodyLogPage => {
      const log = custodyLog(world, captain.id, periodOf(world, p_from, p_to), {
        kind: filters.p_kind,
        direction: filters.p_direction,
        search: filters.p_search,
      });
      // The order is turned before the page is cut, so with p_desc the offset counts from the end
      // of the log. toReversed makes a copy and leaves log.rows as it was.
      const rows = p_desc ? log.rows.toReversed() : log.rows;
      // The other fields of the log are passed on as custodyLog gave them for the whole period;
      // just the rows are narrowed to the page.
      return { ...log, rows: pageOf(rows, p_offset, p_limit).rows };
    },
  ),

  captain_custody_entry: procedure({ p_seq: whole(1) }, ({ world, captain }, { p_seq }) => {
    // The ledger is keyed by text, while the sequence number arrives as a number. A missing row
    // and a row of another captain get the same refusal, so the answer does not tell which numbers
    // exist.
    const row = world.ledger.get(String(p_seq));
    if (row?.captain_id !== captain.id) throw refuse('هذه الحركة ليست في دفتر عهدتك.');
    return custodyEntry(row);
  }),

  captain_issue_statement: procedure(
    { p_from: day, p_to: day, p_kind: oneOf('all', 'pickups', 'payments', 'wages') },
    ({ world, captain }, { p_from, p_to, p_kind }) =>
      issueStatement(world, captain, periodOf(world, p_from, p_to), p_kind),
  ),

  captain_statement: procedure({ p_captain: id }, ({ world, captain }, { p_captain }) => {
    // The id in the input serves as a check alone. The statement is built from the calling
    // captain's id.
    if (p_captain !== captain.id) throw forbidden('captain_statement');
    return fullStatement(world, captain.id);
  }),

  captain_round_preview: procedure({}, ({ world, captain }) => previewRound(world, captain)),

  captain_close_round: onceEach(
    'p_request',
    { p_request: id, p_expected_last_seq: whole() },
    ({ world, captain }, { p_expected_last_seq }) => closeRound(world, captain, p_expected_last_seq),
  ),

  captain_rounds: procedure({ p_offset: whole() }, ({ world, captain }, { p_offset }) =>
    pageOf(roundsOf(world, captain.id), p_offset).rows.map(roundView),
  ),
};
