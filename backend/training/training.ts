/*
 * Keeps a small practice environment in memory: sign-in in two steps, approval of a marketer, and
 * orders that move towards delivery. A login gives a challenge, verify turns it into a session,
 * and the later actions take that session; approving, ordering and advancing also check the role
 * behind it. The marketer has to be approved before ordering, and the captain then advances the
 * order. All changing state lives in the closure of createTraining, so calling it again starts
 * afresh.
 */
import { randomUUID } from 'node:crypto';
import type { Clock } from '../world/clock';

export type Role = 'marketer' | 'supervisor' | 'manager' | 'captain' | 'admin';

interface Trainee {
  id: string;
  phone: string;
  name: string;
  role: Role;
  approved: boolean;
}

interface TrainingOrder {
  id: string;
  request: string;
  quantity: number;
  status: 'assigned' | 'in_delivery' | 'delivered';
}

const nextStatus = { assigned: 'in_delivery', in_delivery: 'delivered', delivered: null } as const;

/** Every trainee signs in with this password and confirms with this code. */
export const trainingSignIn = { password: 'training', code: '739517' };

/**
 * In seconds, as expiresIn reports it; the deadline is kept in milliseconds, hence the factor 1000
 * below.
 */
const CODE_LIFE = 300;

export class TrainingRefusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

const no = (message: string, status = 400) => new TrainingRefusal(status, message);

/** The practice environment: a handful of accounts, one in each role, and the orders they send each other. */
export function createTraining(clock: Clock) {
  const people: Trainee[] = [
    { id: randomUUID(), phone: '0900000001', name: 'هبة المسوّقة', role: 'marketer', approved: false },
    { id: randomUUID(), phone: '0900000002', name: 'سلمى المشرفة', role: 'supervisor', approved: true },
    { id: randomUUID(), phone: '0900000003', name: 'رانيا المديرة', role: 'manager', approved: true },
    { id: randomUUID(), phone: '0900000004', name: 'وائل الكابتن', role: 'captain', approved: true },
    { id: randomUUID(), phone: '0900000005', name: 'نبيل الإداري', role: 'admin', approved: true },
  ];
  const challenges = new Map<string, { trainee: Trainee; until: number }>();
  // Holds the same objects as people, not copies, so an approval takes effect in sessions that are
  // already open.
  const sessions = new Map<string, Trainee>();
  const orders: TrainingOrder[] = [];

  function challenge(trainee: Trainee) {
    const key = randomUUID();
    challenges.set(key, { trainee, until: clock.now() + CODE_LIFE * 1000 });
    return { challenge: key, expiresIn: CODE_LIFE };
  }

  function traineeOf(session: unknown): Trainee {
    const trainee = sessions.get(String(session));
    if (!trainee) throw no('انتهت جلسة التدريب.', 401);
    return trainee;
  }

  // Role and approval must both hold. The marketer starts unapproved, so ordering gives 403 until
  // the supervisor approves; view uses traineeOf and works before that.
  function as(session: unknown, role: Role): Trainee {
    const trainee = traineeOf(session);
    if (trainee.role !== role || !trainee.approved) throw no('هذا الإجراء ليس من دورك.', 403);
    return trainee;
  }

  const actions: Record<string, (given: Record<string, unknown>) => object> = {
    login({ phone, password }) {
      const trainee = people.find((one) => one.phone === phone);
      if (!trainee || password !== trainingSignIn.password) throw no('الرقم أو كلمة المرور غير صحيحة.');
      return challenge(trainee);
    },
    resend({ challenge: key }) {
      const asked = challenges.get(String(key));
      if (!asked) throw no('ابدأ الدخول من جديد.');
      // The old key ends here, so a resend leaves one valid challenge in place of another; the new
      // one runs its full 300 seconds.
      challenges.delete(String(key));
      return challenge(asked.trainee);
    },
    verify({ challenge: key, code }) {
      const asked = challenges.get(String(key));
      if (!asked || asked.until < clock.now()) throw no('انتهت صلاحية الرمز.');
      if (code !== trainingSignIn.code) throw no('الرمز غير صحيح.');
      // Removed only on success: a wrong code leaves the challenge open for another try, while a
      // key that has worked cannot open a second session.
      challenges.delete(String(key));
      const session = randomUUID();
      sessions.set(session, asked.trainee);
      return { session };
    },
    view({ session }) {
      const { name, role, approved } = traineeOf(session);
      const members = people.filter((one) => one.role === 'marketer');
      return {
        user: { name, role, approved },
        ...(role === 'supervisor' && {
          members: members.map((one) => ({ id: one.id, name: one.name, approved: one.approved })),
        }),
        orders: orders.map(({ id, quantity, status }) => ({ id, quantity, status })),
      };
    },
    approve({ session, id }) {
      as(session, 'supervisor');
      const member = people.find((one) => one.id === id && one.role === 'marketer');
      if (!member) throw no('هذه المسوّقة ليست في فريقك.');
      member.approved = true;
      return {};
    },
    'request-id'({ session }) {
      as(session, 'marketer');
      return { request: randomUUID() };
    },
    order({ session, request, quantity }) {
      as(session, 'marketer');
      const pieces = Number(quantity);
      if (!Number.isInteger(pieces) || pieces < 1 || pieces > 20) throw no('الكمية من 1 إلى 20.');
      if (typeof request !== 'string' || !request) throw no('رقم الطلب ناقص.');
      // Sending the same request again succeeds without a second order, so a client that lost the
      // answer can repeat it. The quantity of the repeat is ignored.
      if (!orders.some((one) => one.request === request))
        orders.push({ id: randomUUID(), request, quantity: pieces, status: 'assigned' });
      return {};
    },
    advance({ session, id, to }) {
      as(session, 'captain');
      const order = orders.find((one) => one.id === id);
      // An order moves one step at a time, and the caller has to name that step. From 'assigned'
      // only 'in_delivery' passes; asking for it twice fails, as next is then 'delivered', and a
      // delivered order has null and goes no further.
      const next = order && nextStatus[order.status];
      if (!next || next !== to) throw no('حالة الطلب تغيّرت.');
      order.status = next;
      return {};
    },
    logout({ session }) {
      sessions.delete(String(session));
      return {};
    },
  };

  return {
    answer(action: unknown, given: Record<string, unknown>): object {
      const run = typeof action === 'string' && Object.hasOwn(actions, action) ? actions[action] : undefined;
      if (!run) throw no('إجراء غير معروف.');
      return run(given);
    },
  };
}

export type Training = ReturnType<typeof createTraining>;
