/*
 * Shows the reward components of the club in three groups: summaries of counts, task cards and a
 * delivery timeline with the plus mark. The variants are spread copies of one sample claim and one
 * set of summary props, so a change to either base reaches the cases built from it. There is no
 * state.
 */
import type { ClubClaim } from '@/domain/records/wallet';
import { Card } from '@/ui/controls/card';
import { PlusMark } from '@/wallet/rewards/plus-mark';
import { RewardSummary } from '@/wallet/rewards/reward-summary';
import { RewardTimeline } from '@/wallet/rewards/reward-timeline';
import { TaskCard } from '@/wallet/rewards/task-card';
import type { Exhibit } from '../exhibit';

const ignore = () => undefined;

/**
 * The base claim has a long product name, recipient and address to strain the layout. Its stage is
 * already with the captain, although the events list holds just the pending step.
 */
const reward: ClubClaim = {
  claim_id: 'r1',
  revision: 3,
  request_no: 703,
  stage: 'with_captain',
  updated_at: '2026-03-01T08:00:00Z',
  reward_name: 'طقم العناية الكامل Rose & Oud 200 ml مع حقيبة سفر جلدية',
  product_id: 'p1',
  recipient_name: 'عبد الرحمن بن عبد الله الحاج إبراهيم الدمشقي',
  phone: '0900512703',
  address: 'دمشق، كفرسوسة، قرب ساحة الأمويين، بناء النور، الطابق الرابع، الباب الأيسر',
  delivery_method: 'تسليم باليد',
  events: [{ stage: 'pending', at: '2026-02-27T08:00:00Z' }],
};

const counts = { ready: 2, preparing: 1, waiting: 3, delivered: 12, cancelled: 1 };
/**
 * Must be spread before the specific props, because later attributes win; spread last, it would
 * reset refreshing to false and failure to null.
 */
const summary = { refreshing: false, disabled: false, failure: null, onRefresh: ignore };

export const exhibits: Exhibit[] = [
  {
    name: 'club-summary',
    // The second summary leaves counts out, showing the state before numbers exist. Months in
    // Date.UTC count from zero, so the 2 means March and the failure time equals the claim's
    // updated_at.
    draw: () => (
      <>
        <RewardSummary {...summary} counts={counts} />
        <RewardSummary {...summary} />
        <RewardSummary {...summary} refreshing counts={counts} />
        <RewardSummary
          {...summary}
          counts={counts}
          failure={{ isNetwork: true, at: Date.UTC(2026, 2, 1, 8) }}
        />
      </>
    ),
  },
  {
    name: 'club-rewards',
    // Runs through the three densities while also changing the task: a product, then none, then
    // 50,000 in cash in place of a product.
    draw: () => (
      <>
        <TaskCard task={reward} density="comfortable" onOpen={ignore} />
        <TaskCard
          task={{ ...reward, stage: 'preparing', product_id: null }}
          density="compact"
          onOpen={ignore}
        />
        <TaskCard
          task={{ ...reward, stage: 'fulfilled', product_id: null, cash: 50_000 }}
          density="dense"
          onOpen={ignore}
        />
      </>
    ),
  },
  {
    name: 'club-way',
    // The same claim is drawn at two stages, so differences between the timelines come from the
    // stage alone.
    draw: () => (
      <>
        <Card>
          <RewardTimeline task={reward} />
        </Card>
        <Card>
          <RewardTimeline task={{ ...reward, stage: 'fulfilled' }} />
        </Card>
        <Card>
          <PlusMark />
        </Card>
      </>
    ),
  },
];
