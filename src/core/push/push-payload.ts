import { isRecord } from '@/domain/received-values';

export interface PushPayload {
  app_scope: string;
  binding_id: string;
  url?: unknown;
}

const recordIn = (value: unknown, key: string) =>
  isRecord(value) && isRecord(value[key]) ? value[key] : undefined;

const isPayload = (value: unknown): value is PushPayload =>
  isRecord(value) && typeof value.app_scope === 'string' && typeof value.binding_id === 'string';

/** The message's own data, however deep the platform wrapped it. */
export function payloadOf(data: unknown): PushPayload | null {
  const inner = recordIn(data, 'data');
  const payload = recordIn(inner, 'data') ?? inner ?? data;
  if (isRecord(payload) && payload.app_scope !== undefined) return isPayload(payload) ? payload : null;
  const remote = recordIn(recordIn(data, 'remoteMessage'), 'data');
  return isPayload(remote) ? remote : null;
}

const orderId = /^[0-9a-f-]{36}$/i;

/** The order that a link names; null for any other link. */
export function orderOfLink(link: unknown, base?: string): string | null {
  try {
    const order = new URL(String(link), base).searchParams.get('order') ?? '';
    return orderId.test(order) ? order : null;
  } catch {
    return null;
  }
}
