/*
 * Sorts club claims into buckets and derives what the screens show from them: looks, rows, counts,
 * the timeline and the fields that changed. The functions are pure and leave the claims they are
 * given as they were. clubRows finds its bucket through clubStages, while clubCounts compares
 * stages directly, so moving a stage to another bucket has to be done in both places.
 */
import type { IconName, Tone } from '@/domain/looks';
import { numberOr } from '@/domain/received-values';
import type { Instant } from '@/domain/records/vocabulary';
import type { ClubClaim, ClubStage } from '@/domain/records/wallet';
import { timeValue } from '@/domain/time-value';

export type ClubBucket = 'waiting' | 'delivered' | 'cancelled' | 'pending';

interface StageLook {
  label: string;
  tone: Tone;
  icon: IconName;
  bucket: ClubBucket;
}

export const clubStages: Readonly<Record<ClubStage, StageLook>> = {
  pending: { label: 'قيد المراجعة', tone: 'neutral', icon: 'hourglass', bucket: 'pending' },
  preparing: { label: 'قيد التجهيز', tone: 'neutral', icon: 'hourglass', bucket: 'waiting' },
  with_captain: { label: 'جاهزة للتسليم', tone: 'info', icon: 'truck', bucket: 'waiting' },
  fulfilled: { label: 'تم الاستلام', tone: 'success', icon: 'checkc', bucket: 'delivered' },
  rejected: { label: 'ألغي الطلب', tone: 'danger', icon: 'xc', bucket: 'cancelled' },
};

/** A stage that this version does not know yet has no look, and counts as under review. */
export const stageLook = (stage: string): StageLook | undefined =>
  Object.entries(clubStages).find(([key]) => key === stage)?.[1];

/**
 * An unknown stage falls back to 'pending', a bucket that no tab lists.
 */
export const clubBucket = ({ stage }: Pick<ClubClaim, 'stage'>): ClubBucket =>
  stageLook(stage)?.bucket ?? 'pending';

export type ClubTab = 'waiting' | 'delivered';

export const clubFilters: readonly { key: ClubTab; label: string }[] = [
  { key: 'waiting', label: 'بانتظار التسليم' },
  { key: 'delivered', label: 'المسلّمة' },
];

/** The claims of a bucket: those that the captain can hand over first, then the newest. */
export const clubRows = (claims: readonly ClubClaim[], bucket: ClubBucket): ClubClaim[] =>
  claims
    .filter((claim) => clubBucket(claim) === bucket)
    .sort(
      (one, other) =>
        Number(other.stage === 'with_captain') - Number(one.stage === 'with_captain') ||
        (timeValue(other.updated_at) || 0) - (timeValue(one.updated_at) || 0) ||
        other.request_no - one.request_no,
    );

/**
 * waiting is the sum of two stages: 2 ready and 2 preparing give 4. Pending and unknown stages are
 * counted nowhere.
 */
export function clubCounts(claims: readonly Pick<ClubClaim, 'stage'>[]) {
  const count = (stage: ClubStage) => claims.filter((claim) => claim.stage === stage).length;
  const ready = count('with_captain');
  const preparing = count('preparing');
  return {
    /** With the captain now. */
    ready,
    preparing,
    waiting: ready + preparing,
    delivered: count('fulfilled'),
    cancelled: count('rejected'),
  };
}

export type ClubCounts = ReturnType<typeof clubCounts>;

export type RewardKind = 'product' | 'cash' | 'gift';

export const rewardKinds: Readonly<Record<RewardKind, { label: string; icon: IconName }>> = {
  product: { label: 'منتج Olvessa', icon: 'box' },
  cash: { label: 'رصيد للمسوّقة', icon: 'wallet' },
  gift: { label: 'هدية', icon: 'gift' },
};

export function rewardKind({ product_id, cash }: Pick<ClubClaim, 'product_id' | 'cash'>): RewardKind {
  if (product_id) return 'product';
  // Missing cash is read as 0 and so makes a gift.
  return numberOr(cash, 0) > 0 ? 'cash' : 'gift';
}

export interface ClubTimelineStep {
  stage: ClubStage;
  label: string;
  /** Empty when it is not known. */
  at: Instant;
  done: boolean;
  current: boolean;
}

/**
 * The order is the rule here: clubTimeline marks a step as done by its index. A rejected claim has
 * no step.
 */
const steps: readonly [ClubStage, string][] = [
  ['pending', 'طلبتها المسوّقة'],
  ['preparing', 'جهّزتها الإدارة'],
  ['with_captain', 'سُلّمت إليك للتوصيل'],
  ['fulfilled', 'استلمتها المسوّقة'],
];

export function clubTimeline({ stage, updated_at, events }: ClubClaim): ClubTimelineStep[] {
  const times = new Map<string, Instant>();
  // Entries that are null or lack a text time are skipped. If a stage occurs twice, the later
  // entry in the list wins.
  for (const event of events) if (typeof event?.at === 'string') times.set(event.stage, event.at);
  // For with_captain this is 2, so steps 0 to 2 are done and step 2 is current. For a stage
  // outside the steps it is -1, and no step is done or current.
  const position = steps.findIndex(([key]) => key === stage);
  // The last update stands in for the current step alone; earlier steps without an event keep an
  // empty time.
  if (position >= 0 && !times.has(stage) && updated_at) times.set(stage, updated_at);
  return steps.map(([key, label], index) => ({
    stage: key,
    label,
    at: times.get(key) ?? '',
    done: index <= position,
    current: index === position,
  }));
}

/** What a captain relies on when handing a reward over. */
export const clubFieldNames = {
  reward_name: 'اسم الجائزة',
  recipient_name: 'اسم المستلمة',
  phone: 'رقم المستلمة',
  address: 'عنوان التسليم',
  delivery_method: 'طريقة الاستلام',
} as const;

export type ClubField = keyof typeof clubFieldNames;

/**
 * Also the order in which changes are reported. A change to another field, such as the terms,
 * gives an empty list.
 */
const clubFields: readonly ClubField[] = [
  'reward_name',
  'recipient_name',
  'phone',
  'address',
  'delivery_method',
];

/**
 * null, undefined and '' count as equal, so a field that merely goes from missing to empty is no
 * change.
 */
export const clubChanges = (before: ClubClaim, after: ClubClaim): ClubField[] =>
  clubFields.filter((field) => String(before[field] ?? '') !== String(after[field] ?? ''));
