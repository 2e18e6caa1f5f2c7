/*
 * Answers a captain's calls about investment deposits, which bring cash into custody, and
 * withdrawals, which take it out. Lists are built from the captain's own rows and sent with the
 * current custody, so the client can show both from one answer. A change first fetches its row
 * through a rule that checks it, waitingDeposit or openWithdrawal, and passes the result straight
 * to the rule that alters it. The nested calls therefore run from the inside out, and a refusal
 * inside stops the change.
 */
import { newestFirst } from '@/domain/orders/order-list';
import type { InvestDepositPage, WithdrawalBook, WithdrawalPage } from '@/domain/records/wallet';
import {
  checkDepositService,
  declineDeposit,
  receiptOf,
  receiveDeposit,
  waitingDeposit,
} from '../../rules/deposits';
import { custody } from '../../rules/ledger';
import { colleagues } from '../../rules/orders/handoffs';
import {
  assignWithdrawal,
  cancelWithdrawal,
  isFinished,
  markStage,
  openWithdrawal,
  payOut,
  unchanged,
  withdrawalsOf,
} from '../../rules/withdrawals';
import { pageOf } from '../page';
import { amount, id, oneOf, orNull, text, whole } from '../parameters';
import { type Procedures, procedure } from '../procedure';

/**
 * Declining a deposit, or explaining a difference, takes at least 3 characters; a note on a
 * withdrawal needs only 1. Spaces count, since the reader does not trim.
 */
const reason = text(300, 3);
const shortNote = text(300, 1);
/**
 * Shared by the filter of captain_pickups and by captain_withdrawal_stage. 'new', 'cancelled' and
 * 'delivered' can be filtered for but not set as a stage, since other calls lead there. The const
 * assertion keeps the literal types that oneOf passes on.
 */
const stages = ['in_progress', 'no_answer', 'closed', 'other'] as const;

/**
 * Confirming and declining both name the revision the captain saw, and waitingDeposit compares it
 * before anything is changed.
 */
const deposits: Procedures = {
  captain_invest_deposits: procedure(
    { p_state: oneOf('open', 'done'), p_offset: whole() },
    ({ world, captain }, { p_state, p_offset }): InvestDepositPage => {
      // Checked before anything is read, so a refused captain learns neither counts nor custody.
      checkDepositService(captain);
      const own = newestFirst(world.deposits.where((one) => one.captain_id === captain.id));
      const open = own.filter((one) => one.status === 'pending');
      // Whatever is not pending counts as done, declined deposits included. Both lists are built
      // whichever was asked for, because the counts need their full lengths, not the length of a
      // page.
      const done = own.filter((one) => one.status !== 'pending');
      return {
        ...pageOf(p_state === 'open' ? open : done, p_offset),
        offset: p_offset,
        custody: custody(world, captain.id),
        currency: world.settings.get('currency')?.value ?? '',
        counts: { open: open.length, done: done.length },
      };
    },
  ),

  captain_confirm_invest_deposit: procedure(
    { p_id: id, p_revision: whole(), p_received: amount(0.01), p_reason: orNull(reason) },
    ({ world, captain }, { p_id, p_revision, p_received, p_reason }) =>
      receiptOf(
        receiveDeposit(world, waitingDeposit(world, captain, p_id, p_revision), p_received, p_reason),
      ),
  ),

  captain_decline_invest_deposit: procedure(
    { p_id: id, p_revision: whole(), p_reason: reason },
    ({ world, captain }, { p_id, p_revision, p_reason }) =>
      declineDeposit(world, waitingDeposit(world, captain, p_id, p_revision), p_reason),
  ),
};

const withdrawals: Procedures = {
  captain_withdrawals: procedure({}, ({ world, captain }): WithdrawalBook => {
    const own = withdrawalsOf(world, captain);
    // open leaves out what isFinished accepts, while done takes delivered ones only, so a
    // withdrawal can be in neither list.
    return {
      open: own.filter((one) => !isFinished(one)),
      done: own.filter((one) => one.state === 'delivered'),
      custody: custody(world, captain.id),
    };
  }),

  captain_pickups: procedure(
    { p_state: oneOf('all', 'new', ...stages, 'cancelled', 'delivered'), p_offset: whole() },
    ({ world, captain }, { p_state, p_offset }): WithdrawalPage => {
      const own = withdrawalsOf(world, captain);
      const counts: WithdrawalPage['counts'] = {};
      // Counted before the filter, so the numbers do not depend on p_state. A state without
      // withdrawals is absent rather than 0: two new and one cancelled give new 2 and cancelled 1,
      // nothing else.
      for (const { state } of own) counts[state] = (counts[state] ?? 0) + 1;
      const wanted = own.filter((one) => p_state === 'all' || one.state === p_state);
      return { ...pageOf(wanted, p_offset), counts, custody: custody(world, captain.id) };
    },
  ),

  captain_withdrawal_stage: procedure(
    { p_id: id, p_stage: oneOf(...stages), p_note: orNull(shortNote) },
    ({ world, captain }, { p_id, p_stage, p_note }) =>
      markStage(world, openWithdrawal(world, captain, p_id), p_stage, p_note),
  ),

  captain_cancel_withdrawal: procedure(
    { p_id: id, p_reason: shortNote },
    ({ world, captain }, { p_id, p_reason }) =>
      cancelWithdrawal(world, openWithdrawal(world, captain, p_id), p_reason),
  ),

  captain_withdrawal_peers: procedure({}, ({ world, captain }) =>
    colleagues(world, captain).map((other) => ({ id: other.id, name: other.name })),
  ),

  captain_assign_withdrawal: procedure(
    { p_id: id, p_captain: id, p_note: shortNote },
    ({ world, captain }, { p_id, p_captain, p_note }) =>
      assignWithdrawal(world, openWithdrawal(world, captain, p_id), captain, p_captain, p_note),
  ),

  captain_confirm_pickup: procedure(
    { p_id: id, p_expected_net: amount(), p_revision: whole() },
    ({ world, captain }, { p_id, p_expected_net, p_revision }) =>
      payOut(world, unchanged(openWithdrawal(world, captain, p_id), p_expected_net, p_revision)),
  ),

  /** For applications that know no revisions. */
  captain_deliver_withdrawal: procedure(
    { p_id: id, p_expected_net: amount() },
    ({ world, captain }, { p_id, p_expected_net }) =>
      payOut(world, unchanged(openWithdrawal(world, captain, p_id), p_expected_net)),
  ),
};

/**
 * The two groups share no name. If they came to, the withdrawal entry would silently replace the
 * deposit one, as the later spread wins.
 */
export const wallet: Procedures = { ...deposits, ...withdrawals };
