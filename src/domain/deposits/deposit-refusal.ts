/*
 * Turns a failed confirmation or decline into a title, an explanation and the next step offered.
 * depositRefusal tests the causes in a fixed order: no answer, no access, deposit closed, service
 * refused, any other failure, and last a stale revision. The deposit as read after the failure
 * outranks the refusal code, because its status explains more. The action selects the phrases that
 * say what was left unchanged.
 */
import type { InvestDeposit } from '@/domain/records/wallet';
import { depositWaiting } from './deposit';

export type DepositAction = 'confirm' | 'decline';

export type DepositFailure = {
  /** The server's refusal code. */
  code?: string | null;
  /**
   * Used twice: to recognise network failures and a missing deposit, and as the detail shown for
   * the access, off and other kinds.
   */
  message?: string | null;
  /** No usable answer came back: the change may or may not be recorded. */
  network?: boolean;
  access?: boolean;
};

/** What the captain is told after a failed confirmation or decline. */
export type DepositRefusal = {
  /**
   * The kinds exclude one another; the first matching check in depositRefusal decides.
   */
  kind: 'network' | 'access' | 'gone' | 'off' | 'stale' | 'other';
  title: string;
  detail: string;
  /** Send again, reload the lists, or decide again on the refreshed deposit. */
  retry: 'resend' | 'refresh' | 'review' | null;
};

const STALE = 'OV409';
const SERVICE_REFUSED = 'OV403';

/**
 * Catches failures that arrive as text without the network flag, such as "Network request failed".
 * It matches anywhere in the message and ignores case, so a server message containing one of these
 * words also counts as a network failure.
 */
const networkMessage = /تعذّر الاتصال|network|fetch|timeout|connection/i;

/**
 * "unchanged" is a clause embedded after a conjunction in longer sentences, so it has no full
 * stop. "unanswered" must not claim that nothing was recorded, since the outcome is unknown at
 * that point.
 */
const words = {
  confirm: {
    unchanged: 'لم يُسجَّل أي استلام ولم تتغيّر عهدتك',
    unanswered: 'لم نتأكد بعد من تسجيل الاستلام. أعد المحاولة؛ لن يُسجَّل الإيداع مرتين ولن تزيد عهدتك مرتين.',
    failed: 'تعذّر تسجيل الاستلام',
  },
  decline: {
    unchanged: 'لم يُسجَّل شيء',
    unanswered: 'لم نتأكد بعد من تسجيل «تعذّر الاستلام». أعد المحاولة؛ لن يتكرر التسجيل.',
    failed: 'تعذّر تسجيل أنك لم تستلم المبلغ',
  },
};

/** The deposit is no longer open to the captain, whatever the server answered. */
function gone(
  row: InvestDeposit | null | undefined,
  message: string,
  unchanged: string,
): DepositRefusal | null {
  // This text takes the action's clause because the attempt came too late and recorded nothing.
  if (row?.status === 'cancelled') {
    return {
      kind: 'gone',
      title: 'أُلغي طلب الإيداع',
      detail: `ألغته صاحبته أو الإدارة قبل أن يصل تأكيدك، و${unchanged}. لا تستلم المبلغ؛ وإن كنت استلمته فأعده لها وراجع الإدارة.`,
      retry: 'refresh',
    };
  }
  // Here the "unchanged" clause is left out: the receipt is already recorded, so saying that none
  // was would be untrue.
  if (row?.status === 'confirmed') {
    return {
      kind: 'gone',
      title: 'هذا الإيداع مسجَّل من قبل',
      detail: 'سُجّل استلامه لدى الخادم ولن يُسجَّل مرتين. تجده في «المنتهية» مع وصله.',
      retry: 'refresh',
    };
  }
  if (row?.status === 'declined') {
    return {
      kind: 'gone',
      title: 'سُجّل تعذّر استلام هذا الطلب من قبل',
      detail: 'لم يتغيّر شيء الآن. تجده في «المنتهية» مع سببه.',
      retry: 'refresh',
    };
  }
  // Null is enough by itself. An undefined row needs the server's not-found message as evidence,
  // and a row that was found does not enter this branch whatever the message says.
  if (row === null || (!row && message.includes('طلب الإيداع غير موجود'))) {
    return {
      kind: 'gone',
      title: 'لم يعد هذا الطلب معك',
      detail: `أُسند إلى كابتن آخر أو أُغلق لدى الإدارة، و${unchanged} باسمك. لا تستلم المبلغ؛ وإن كنت استلمته فراجع الإدارة.`,
      retry: 'refresh',
    };
  }
  // Reached for a pending row, or an unknown one without that message; the refusal code then
  // decides.
  return null;
}

function stale(row: InvestDeposit | null | undefined, unchanged: string): DepositRefusal {
  // Only a row known to be pending can be decided on again. With no row, the text neither says
  // that the data was refreshed nor offers a review.
  const waiting = !!row && depositWaiting(row);
  return {
    kind: 'stale',
    title: 'تغيّر طلب الإيداع',
    detail: waiting
      ? `عُدّل الطلب بعد أن فتحته، و${unchanged}. حُدّثت البيانات أمامك؛ راجعها ثم قرّر من جديد.`
      : 'تغيّر الطلب بعد أن فتحته. حدّث القائمة ثم راجعه.',
    retry: waiting ? 'review' : 'refresh',
  };
}

/** `row` is the deposit as found after the failure: null when surely gone, undefined when unknown. */
export function depositRefusal(
  failure: DepositFailure,
  row: InvestDeposit | null | undefined,
  action: DepositAction = 'confirm',
): DepositRefusal {
  const { code, network, access } = failure;
  const message = failure.message ?? '';
  const { unchanged, unanswered, failed } = words[action];

  // Must stay first: without an answer, neither the access flag nor a code can show whether the
  // change was recorded.
  if (network || networkMessage.test(message)) {
    return { kind: 'network', title: 'لم يصل ردّ الخادم', detail: unanswered, retry: 'resend' };
  }
  if (access) {
    const detail = message || 'سجّل الدخول من جديد ثم حاول.';
    return { kind: 'access', title: 'لا تملك صلاحية هذا الإجراء الآن', detail, retry: null };
  }
  // Runs before the codes are read, so OV409 on a cancelled deposit is explained as a cancellation
  // and not as an edit.
  const closed = gone(row, message, unchanged);
  if (closed) return closed;
  if (code === SERVICE_REFUSED) {
    const detail = message || 'أوقفت الإدارة هذه الخدمة أو لم تعد متاحة لحسابك.';
    return { kind: 'off', title: 'استلام إيداعات المحفظة متوقف الآن', detail, retry: null };
  }
  // A failure with no code at all lands here too, which leaves only OV409 for the last line.
  if (code !== STALE) {
    return { kind: 'other', title: failed, detail: message || 'حاول مرة أخرى بعد قليل.', retry: 'review' };
  }
  return stale(row, unchanged);
}
