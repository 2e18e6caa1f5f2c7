/*
 * Plays customers and the administration towards the captain's deposits, payouts and rewards. Acts
 * on something that exists find its row by number, change it and notify the captain it belongs to;
 * new deposits and payouts get a random id and the next number, and no notice is sent from here.
 * Changing, cancelling or moving a deposit updates the row directly, while the other acts go
 * through the rules functions.
 */
import { randomUUID } from 'node:crypto';
import { amount, oneOf, optional, text, whole } from '../../procedures/parameters';
import { askToDeposit, reverseDeposit } from '../../rules/deposits';
import { notify } from '../../rules/notices';
import { changeReward, moveReward } from '../../rules/rewards';
import { askForPayout } from '../../rules/withdrawals';
import type { ClaimRow, DepositRow } from '../../world/rows';
import { type ActTools, found } from '../act-tools';

const number = whole(1);
const name = text(100, 1);
/**
 * One above the highest number in use: [3, 7] gives 8, so gaps are not filled. The 0 makes an
 * empty list give 1, as Math.max without arguments is -Infinity.
 */
const next = (numbers: number[]) => Math.max(0, ...numbers) + 1;

/** What customers and the administration do to deposits, withdrawals and rewards. */
export const walletActs = ({ world, act, me, colleague }: ActTools) => {
  const depositOf = (no: number) =>
    found(
      world.deposits.find((one) => one.deposit_no === no),
      `deposit ${no}`,
    );
  const rewardOf = (no: number) =>
    found(
      world.claims.find((one) => one.request_no === no),
      `reward ${no}`,
    );

  function changeDeposit(no: number, changes: Partial<DepositRow>, kind: string, title: string) {
    const deposit = depositOf(no);
    // The notice goes to the captain who holds the deposit before the update. When a deposit is
    // moved, captain_id is among the changes, so the one who gives it up is told, and the text
    // carries the name from before the change.
    notify(world, deposit.captain_id, { kind, title, body: `${deposit.reference} · ${deposit.name}` });
    // The revision goes up by one with each change made here, from 3 to 4 for example, and stands
    // after the spread so that the changes cannot override it.
    world.deposits.update(deposit.id, { ...changes, revision: deposit.revision + 1 });
  }

  /** The captain hears of every reward that the administration touches. */
  const tellOfReward = (reward: Readonly<ClaimRow>, title: string) =>
    notify(world, reward.captain_id, {
      kind: 'club_reward',
      title,
      body: `#${reward.request_no} · ${reward.reward_name}`,
    });

  return {
    ask_to_deposit: act(
      { name, amount: amount(0.01), area: optional(name), note: optional(text(300)) },
      (asked) => {
        // The number counts on from the deposits of all captains, not just this one's, since
        // depositOf searches by number alone.
        askToDeposit(world, {
          id: randomUUID(),
          captain_id: me().id,
          deposit_no: next(world.deposits.all().map((one) => Number(one.deposit_no))),
          ...asked,
        });
      },
    ),
    /** The customer asks for something else before the captain has come. */
    change_deposit: act(
      {
        deposit: number,
        amount: optional(amount(0.01)),
        name: optional(name),
        phone: optional(name),
        area: optional(name),
        note: optional(text(300)),
      },
      ({ deposit, ...changes }) =>
        changeDeposit(deposit, changes, 'invest_deposit_changed', 'تعدّل طلب إيداع'),
    ),
    cancel_deposit: act({ deposit: number }, ({ deposit }) =>
      changeDeposit(deposit, { status: 'cancelled' }, 'invest_deposit_cancelled', 'أُلغي طلب إيداع'),
    ),
    /** Gives a deposit of the captain to a colleague. */
    move_deposit: act({ deposit: number }, ({ deposit }) =>
      changeDeposit(
        deposit,
        { captain_id: colleague().id },
        'invest_deposit_moved',
        'أُسند طلب إيداع إلى كابتن آخر',
      ),
    ),
    reverse_deposit: act({ deposit: number }, ({ deposit: no }) => {
      const deposit = reverseDeposit(world, depositOf(no));
      notify(world, deposit.captain_id, {
        kind: 'invest_deposit_reversed',
        title: 'صحّحت الإدارة إيداع محفظة',
        body: `${deposit.reference} · ${deposit.name}`,
      });
    }),

    ask_for_payout: act({ name, amount: amount(1) }, (asked) => {
      askForPayout(world, {
        id: randomUUID(),
        captain_id: me().id,
        request_no: next(world.withdrawals.all().map((one) => Number(one.request_no))),
        ...asked,
      });
    }),

    /** The administration gets a reward ready, or hands it to the captain. */
    prepare_reward: act({ reward: number, stage: oneOf('preparing', 'with_captain') }, ({ reward, stage }) =>
      tellOfReward(
        moveReward(world, rewardOf(reward), stage),
        stage === 'with_captain' ? 'جائزة جاهزة للتسليم' : 'جائزة قيد التجهيز',
      ),
    ),
    change_reward: act(
      {
        reward: number,
        reward_name: optional(name),
        recipient_name: optional(name),
        phone: optional(name),
        address: optional(name),
        delivery_method: optional(name),
      },
      ({ reward, ...changes }) =>
        tellOfReward(changeReward(world, rewardOf(reward), changes), 'تعدّلت بيانات جائزة'),
    ),
    cancel_reward: act({ reward: number }, ({ reward }) =>
      tellOfReward(moveReward(world, rewardOf(reward), 'rejected'), 'أُلغيت جائزة'),
    ),
    /** Gives a reward of the captain to a colleague. */
    move_reward: act({ reward: number }, ({ reward: no }) => {
      const reward = rewardOf(no);
      // Told before the change, from the row as it was, so the notice goes to the captain who
      // gives the reward up. The other reward acts change first and tell from the returned row.
      tellOfReward(reward, 'أُسندت جائزة إلى كابتن آخر');
      changeReward(world, reward, { captain_id: colleague().id });
    }),
  };
};
