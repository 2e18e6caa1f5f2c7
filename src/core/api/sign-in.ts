import type { Calls } from '@/core/backend/calls';
import { AccessError } from '@/core/backend/errors';
import type { AuthSession } from '@/core/session/auth-session';
import { loginId } from '@/domain/login-id';
import type { Captain } from '@/domain/records/captain';

export const signInOperations = ({ client, read, unwrap }: Calls) => ({
  /** Fails with the client's own error: the sign-in screen has one text for all of them. */
  async login(id: string, password: string) {
    const { data, error } = await client.auth.signInWithPassword({ email: loginId(id), password });
    if (error) throw error;
    return data;
  },

  /** The active captain behind a session. */
  async profile({ user }: AuthSession, signal?: AbortSignal): Promise<Captain> {
    const captain = unwrap(
      await read<Captain | null>(
        client.from('captains').select('*').eq('auth_user_id', user.id).maybeSingle(),
        signal,
      ),
    );
    if (captain?.active !== true) throw new AccessError('هذا الحساب غير مرتبط بكابتن فعّال');
    return { ...captain, email: user.email || captain.email };
  },
});
