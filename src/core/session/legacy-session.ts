import { isRecord } from '@/domain/received-values';
import type { LegacyState } from '@/platform/native-installer';
import { claimsOf } from './token-claims';

const MAX_LENGTH = 65_536;

function isOurs(session: unknown, backendUrl: string): boolean {
  if (!isRecord(session) || !isRecord(session.user)) return false;
  const { access_token: token, refresh_token: refresh, user } = session;
  if (typeof token !== 'string' || typeof refresh !== 'string' || !refresh) return false;
  if (typeof user.id !== 'string' || !/^[\da-f-]{36}$/i.test(user.id)) return false;
  const issued = claimsOf(token);
  return isRecord(issued) && issued.iss === `${backendUrl}/auth/v1` && issued.sub === user.id;
}

/** The older build's session text when this build may go on with it, else null. */
export function legacySession({ signedOut, session }: LegacyState, backendUrl: string): string | null {
  if (signedOut || !session || session.length > MAX_LENGTH) return null;
  try {
    return isOurs(JSON.parse(session), backendUrl) ? session : null;
  } catch {
    return null;
  }
}
