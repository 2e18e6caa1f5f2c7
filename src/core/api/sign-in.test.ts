/*
 * Checks signing in and finding the captain against a fake backend: what is sent, what comes back
 * and which error reaches the caller.
 */
import { AccessError } from '@/core/backend/errors';
import { fakeBackend, json } from '@/core/backend/fake-backend';
import type { AuthSession } from '@/core/session/auth-session';

const session: AuthSession = {
  access_token: 'a.b.c',
  refresh_token: 'refresh',
  token_type: 'bearer',
  expires_in: 3600,
  user: { id: 'u', email: 'new@b.c', app_metadata: {}, user_metadata: {}, aud: '', created_at: '' },
};

test('signs in with a mobile number as typed, and throws the refusal as it came', async () => {
  // Read anew for each request, so changing it later turns the same backend from accepting to
  // refusing.
  let isRight = true;
  const { api, sent } = fakeBackend(() =>
    isRight
      ? json(session)
      : json({ error_code: 'invalid_credentials', msg: 'Invalid login credentials' }, 400),
  );
  expect((await api.login('٠٩٩٩١٢٣٤٥٦', ' secret ')).user.id).toBe('u');
  // Arabic digits arrive as 0999123456 before the @, while the password keeps its spaces.
  expect(sent[0]?.body).toMatchObject({ email: expect.stringMatching(/^0999123456@/), password: ' secret ' });
  isRight = false;
  await expect(api.login('a@b.c', 'x')).rejects.toMatchObject({ code: 'invalid_credentials' });
});

test.each([
  [
    'an active captain',
    [{ id: 'c', email: 'old@b.c', active: true }],
    { id: 'c', email: 'new@b.c', active: true },
  ],
  ['one who was switched off', [{ id: 'c', active: false }], undefined],
  ['nobody', [], undefined],
])('finds %s behind a session', async (_, rows, expected) => {
  // The backend answers with a list, from which `maybeSingle` makes one captain, or null when it
  // is empty.
  const { api, sent } = fakeBackend(() => json(rows));
  const profile = api.profile(session);
  if (expected) await expect(profile).resolves.toEqual(expected);
  else await expect(profile).rejects.toThrow(new AccessError('هذا الحساب غير مرتبط بكابتن فعّال'));
  // The query asks by user id alone. Whether the captain is active is decided afterwards, so a
  // switched-off captain and a missing one end in the same error.
  expect(sent[0]?.path).toBe('/rest/v1/captains?select=*&auth_user_id=eq.u');
});
