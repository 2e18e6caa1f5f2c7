import type { ClubClaim } from '@/domain/records/wallet';

export interface ClubRefusal {
  kind:
    | 'network'
    | 'reassigned'
    | 'stale'
    | 'eligibility'
    | 'state'
    | 'stock'
    | 'access'
    | 'other'
    | 'cancelled';
  title: string;
  detail: string;
  /** What the captain can do next: send again, read the rewards again, or look at the change. */
  retry?: 'resend' | 'refresh' | 'review';
}

const lost: ClubRefusal = {
  kind: 'network',
  title: 'لم يصل ردّ الخادم',
  detail: 'لم نتأكد بعد من تسجيل التسليم. أعد المحاولة؛ لن تُسجَّل الجائزة مرتين.',
  retry: 'resend',
};

/** By words of the server's message; the first that fits. */
const known: readonly [words: RegExp, refusal: ClubRefusal][] = [
  [/تعذّر الاتصال|network|fetch|timeout|connection/i, lost],
  [
    /ليس معك/,
    {
      kind: 'reassigned',
      title: 'حُوّلت هذه الجائزة إلى كابتن آخر',
      detail: 'لم يُسجَّل أي تسليم باسمك. لا تسلّم الهدية، وراجع الإدارة إن كانت معك.',
      retry: 'refresh',
    },
  ],
  [
    /تغيّ?ر طلب الجائزة/,
    {
      kind: 'stale',
      title: 'تغيّرت بيانات الجائزة',
      detail: 'عدّلتها الإدارة بعد أن فتحتها، فلم يُسجَّل التسليم. حُدّثت البيانات أمامك؛ راجعها ثم أكّد من جديد.',
      retry: 'review',
    },
  ],
  [
    /استحقاق/,
    {
      kind: 'eligibility',
      title: 'لم تعد الجائزة مستحقة الآن',
      detail:
        'هذه جائزة هدف حققته المسوّقة، وبعد مرتجعات طلباتها لم يعد الهدف محققاً. لا تسلّمها، وراجع الإدارة.',
      retry: 'refresh',
    },
  ],
  [
    /غير متاح في حالة/,
    {
      kind: 'state',
      title: 'لم تعد الجائزة جاهزة للتسليم',
      detail: 'تغيّرت حالتها لدى الإدارة، فلم يُسجَّل التسليم.',
      retry: 'refresh',
    },
  ],
  [
    /مخزون/,
    {
      kind: 'stock',
      title: 'تعذّرت مطابقة مخزون الجائزة',
      detail: 'لم يُسجَّل التسليم ولم يتغيّر مخزونك. راجع الإدارة.',
      retry: 'refresh',
    },
  ],
];

/** What a delivery that was not recorded, or not surely, means to the captain. */
export function clubRefusal(message: string | null | undefined, isNetwork = false): ClubRefusal {
  if (isNetwork) return lost;
  const text = message ?? '';
  const found = known.find(([words]) => words.test(text));
  if (found) return found[1];
  if (/غير مسموح|صلاحية|تسجيل الدخول/.test(text))
    return { kind: 'access', title: 'لا تملك صلاحية تسليم هذه الجائزة', detail: text };
  return {
    kind: 'other',
    title: 'تعذّر تسجيل التسليم',
    detail: text || 'حاول مرة أخرى بعد قليل.',
    retry: 'resend',
  };
}

/** The same for a change that could not be read: the captain asks for it before deciding. */
export const unread = (refusal: ClubRefusal): ClubRefusal =>
  refusal.kind === 'stale'
    ? { ...refusal, detail: 'عدّلتها الإدارة بعد أن فتحتها، فلم يُسجَّل التسليم.', retry: 'refresh' }
    : refusal;

/** What the claim that the server answered with says about the delivery. */
export function deliveryOutcome(
  claim: Pick<ClubClaim, 'stage'> | null | undefined,
): 'delivered' | ClubRefusal {
  if (claim?.stage === 'fulfilled') return 'delivered';
  if (claim?.stage === 'rejected')
    return {
      kind: 'cancelled',
      title: 'ألغت الإدارة هذه الجائزة',
      detail: 'لم يُسجَّل تسليم. لا تسلّم الهدية، وأعدها إلى الإدارة إن كانت معك.',
      retry: 'refresh',
    };
  return clubRefusal('الإجراء غير متاح في حالة الجائزة الحالية');
}
