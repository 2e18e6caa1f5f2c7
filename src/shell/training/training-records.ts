/*
 * Defines what the training screens know of an account and builds it from an untyped reply.
 * readView converts each field, so the screens can rely on the types; the maps turn codes into
 * Arabic labels.
 */
import { isRecord } from '@/domain/received-values';

export interface TrainingUser {
  name: string;
  role: string;
  approved?: boolean;
}

export interface TrainingMember {
  id: string;
  name: string;
  approved: boolean;
}

export interface TrainingOrder {
  id: string;
  quantity: number;
  status: string;
}

export interface TrainingView {
  user: TrainingUser;
  members: TrainingMember[];
  orders: TrainingOrder[];
}

/**
 * A role that is not listed gives undefined, which the role screen shows as an empty line.
 */
export const roleNames = new Map([
  ['marketer', 'مسوّقة'],
  ['supervisor', 'مشرفة فريق'],
  ['manager', 'مديرة مبيعات'],
  ['captain', 'كابتن توصيل'],
  ['admin', 'إداري'],
]);

export const orderStates = new Map([
  ['assigned', 'مسند'],
  ['in_delivery', 'قيد التوصيل'],
  ['delivered', 'تم التسليم'],
]);

/**
 * Anything but an array becomes an empty list, and entries that are not records are dropped, so
 * the destructuring below cannot fail on a null entry.
 */
const listOf = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

/** Reads the answer to "view"; null without a user. */
export function readView(reply: Record<string, unknown>): TrainingView | null {
  const { user } = reply;
  if (!isRecord(user)) return null;
  // Approval needs a real true: "true" or 1 counts as not approved. Missing names, roles and
  // statuses become empty texts.
  return {
    user: { name: String(user.name ?? ''), role: String(user.role ?? ''), approved: user.approved === true },
    members: listOf(reply.members).map(({ id, name, approved }) => ({
      id: String(id),
      name: String(name ?? ''),
      approved: approved === true,
    })),
    orders: listOf(reply.orders).map(({ id, quantity, status }) => ({
      id: String(id),
      quantity: Number(quantity),
      status: String(status ?? ''),
    })),
  };
}
