import { newestFirst } from '@/domain/orders/order-list';
import type { InvestDepositPage, WithdrawalBook } from '@/domain/records/wallet';
import { custody } from '../../rules/ledger';
import { serviceOff } from '../../world/refusal';
import { pageOf } from '../page';
import { oneOf, whole } from '../parameters';
import { type Procedures, procedure } from '../procedure';

const finishedStates = ['cancelled', 'delivered'];

export const wallet: Procedures = {
  captain_withdrawals: procedure({}, ({ world, captain }): WithdrawalBook => {
    const own = world.withdrawals.where((one) => one.captain_id === captain.id);
    return {
      open: own.filter((one) => !finishedStates.includes(one.state)),
      done: own.filter((one) => one.state === 'delivered'),
      custody: custody(world, captain.id),
    };
  }),

  captain_invest_deposits: procedure(
    { p_state: oneOf('open', 'done'), p_offset: whole() },
    ({ world, captain }, { p_state, p_offset }): InvestDepositPage => {
      if (!captain.takes_deposits) throw serviceOff('خدمة إيداعات المحفظة متوقفة لحسابك.');
      const own = newestFirst(world.deposits.where((one) => one.captain_id === captain.id));
      const open = own.filter((one) => one.status === 'pending');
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
};
