/*
 * Fills the captain's wallet with deposits, withdrawals and rewards, so that each kind shows both
 * finished and waiting cases. Each of the three parts has a local `ask` that creates a request
 * under a fixed number, and the moments either leave it waiting or pass the returned row straight
 * to the next rule. Steps that happen at a later time go through the acts, which name a deposit by
 * its number. That number also forms the id and must be unique within its kind.
 */
import type { WithdrawalStage } from '@/domain/records/wallet';
import { askToDeposit, declineDeposit, receiveDeposit } from '../../rules/deposits';
import { askForReward, moveReward } from '../../rules/rewards';
import { askForPayout, assignWithdrawal, cancelWithdrawal, markStage, payOut } from '../../rules/withdrawals';
import type { Acts } from '../../steering/acts';
import type { ClaimRow, DepositRow } from '../../world/rows';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';
import { captains } from '../people';
import { productId } from '../products';
import { stableId } from '../stable-id';

/** Deposits, withdrawals and rewards. */
export const walletDay = (world: World, act: Acts, days: Calendar): Moment[] => [
  ...depositDay(world, act, days),
  ...withdrawalDay(world, days),
  ...rewardDay(world, days),
];

function depositDay(world: World, act: Acts, { daysAgo, today }: Calendar): Moment[] {
  // Optional details are spread last, so they add to the basic fields or replace them.
  const ask = (no: number, name: string, amount: number, more: Partial<DepositRow> = {}) =>
    askToDeposit(world, {
      id: stableId(`deposit ${no}`),
      captain_id: captains.me,
      deposit_no: no,
      name,
      amount,
      ...more,
    });
  return [
    {
      at: daysAgo(2, 15),
      // The first 200,000 is what was asked and the second what was received; they are equal, so
      // no note explains a difference.
      happens: () => receiveDeposit(world, ask(401, 'أم رامي', 200_000), 200_000, null),
    },
    { at: today(0.28), happens: () => ask(402, 'هالة المصري', 250_000) },
    {
      at: daysAgo(6, 17),
      // She asked to deposit 100,000 but brought 90,000, and the note tells why 10,000 is lacking.
      happens: () =>
        receiveDeposit(world, ask(403, 'سوسن دياب', 100_000), 90_000, 'كان معها أقل وستودع الباقي لاحقاً'),
    },
    {
      at: daysAgo(1, 12),
      happens: () => declineDeposit(world, ask(404, 'غادة سليمان', 60_000), 'لم تردّ على الاتصال'),
    },
    { at: daysAgo(3, 11), happens: () => ask(405, 'فاتن العلي', 45_000) },
    { at: daysAgo(3, 13), happens: () => act.cancel_deposit({ deposit: 405 }) },
    {
      at: daysAgo(4, 14),
      // Received in full here and reversed the next morning by the act that names deposit 406.
      happens: () => receiveDeposit(world, ask(406, 'مها عرابي', 75_000), 75_000, null),
    },
    { at: daysAgo(3, 9), happens: () => act.reverse_deposit({ deposit: 406 }) },
    {
      at: today(0.32),
      // The half in the amount puts a fraction before whatever shows or adds up money.
      happens: () =>
        ask(407, 'رنا قباني', 120_500.5, {
          area: 'المزة',
          note: 'الباب الأيسر في الطابق الثاني، بعد الرابعة',
        }),
    },
  ];
}

function withdrawalDay(world: World, { daysAgo, today }: Calendar): Moment[] {
  const { me, colleague } = captains;
  // Requests go to this captain unless another is named, as in the handover at the end. The fee is
  // taken off inside askForPayout, so 64,000 here means a net of 62,000.
  const ask = (no: number, name: string, amount: number, captain_id = me) =>
    askForPayout(world, { id: stableId(`withdrawal ${no}`), captain_id, request_no: no, name, amount });
  // Asks and marks the stage within one moment, so the row ends at revision 2 with its stage and
  // state equal.
  const reach = (no: number, name: string, amount: number, stage: WithdrawalStage, note: string | null) =>
    markStage(world, ask(no, name, amount), stage, note);
  // The payout of 85,000 needs at least that much in custody when its moment comes, or payOut
  // refuses and the withdrawal stays new. Moving it to an earlier time can therefore break it.
  return [
    { at: daysAgo(3, 16), happens: () => payOut(world, ask(301, 'نور الهاشمي', 85_000)) },
    { at: today(0.1), happens: () => ask(302, 'سحر الأتاسي', 64_000) },
    { at: today(0.15), happens: () => reach(303, 'ميس الريم', 150_000, 'no_answer', null) },
    { at: daysAgo(1, 16), happens: () => reach(304, 'لين حداد', 41_000, 'in_progress', null) },
    { at: daysAgo(1, 15), happens: () => reach(305, 'عبير نصر', 38_500, 'closed', null) },
    {
      at: daysAgo(1, 14),
      // The stage 'other' is the one that must have a note; with null, markStage would refuse.
      happens: () => reach(306, 'رهف درويش', 52_000, 'other', 'تطلب الموعد بعد السادسة مساءً'),
    },
    {
      at: daysAgo(2, 10),
      happens: () => cancelWithdrawal(world, ask(307, 'نسرين بكري', 30_000), 'تريد إبقاء المبلغ في رصيدها'),
    },
    {
      at: today(0.2),
      // The request is first made to the colleague and then handed over, so the colleague is
      // notified of it before this captain is. It arrives as new, with the colleague's name and
      // note on it.
      happens: () => {
        const from = world.captains.get(colleague);
        if (from)
          assignWithdrawal(
            world,
            ask(308, 'تالا الصباغ', 2_400_000, colleague),
            from,
            me,
            'بيتها في منطقتك، وتنتظر قبل المساء',
          );
      },
    },
  ];
}

function rewardDay(world: World, { daysAgo, today }: Calendar): Moment[] {
  const ask = (no: number, reward_name: string, recipient_name: string, more: Partial<ClaimRow> = {}) =>
    askForReward(world, {
      claim_id: stableId(`reward ${no}`),
      captain_id: captains.me,
      request_no: no,
      reward_name,
      recipient_name,
      ...more,
    });
  // These two helpers build on each other: ready goes through preparing before with_captain, so a
  // claim takes the steps in order and none is skipped.
  const prepare = (claim: Readonly<ClaimRow>) => moveReward(world, claim, 'preparing');
  const ready = (claim: Readonly<ClaimRow>) => moveReward(world, prepare(claim), 'with_captain');
  return [
    { at: today(0.05), happens: () => ask(701, 'حقيبة يد جلدية', 'ديمة سعيد') },
    { at: today(0.12), happens: () => prepare(ask(702, 'طقم فناجين قهوة', 'نور الهاشمي')) },
    {
      at: daysAgo(1, 11),
      happens: () =>
        ready(
          ask(703, 'كريم مرطب بالصبار 200 مل', 'سحر الأتاسي', {
            product_id: productId('B1'),
            description: 'هدية هدف الشهر: عشرون طلباً مسلّماً.',
            terms: 'تُسلَّم لصاحبة الحساب نفسها.',
            address: 'دمشق، كفرسوسة، قرب ساحة الأمويين',
          }),
        ),
    },
    {
      at: daysAgo(2, 12),
      // A reward paid in money: the extra field carries 50,000 in place of a product.
      happens: () => ready(ask(704, 'رصيد 50,000 ل.س', 'ميس الريم', { cash: 50_000 })),
    },
    {
      at: daysAgo(5, 13),
      // Runs the whole way: asked, preparing, with the captain, fulfilled.
      happens: () => moveReward(world, ready(ask(705, 'سماعات لاسلكية', 'لين حداد')), 'fulfilled'),
    },
    {
      at: daysAgo(4, 13),
      // Rejected while still in preparation, so it never reached the captain.
      happens: () => moveReward(world, prepare(ask(706, 'شمسية', 'عبير نصر')), 'rejected'),
    },
  ];
}
