/*
 * Answers POST calls to named server functions: one binds an installation to a signed-in user, the
 * other stores diagnostic reports. The name in the path picks the handler from a map, and the
 * handler runs when the endpoint's `answer` is called. Device rows are looked up by installation
 * id and guarded by the secret they were bound with, while reports are kept by event id.
 */
import { randomUUID } from 'node:crypto';
import { isRecord } from '@/domain/received-values';
import { oneOf, optional, record, text } from '../../procedures/parameters';
import { push } from '../../rules/notices';
import type { Backend, Endpoint, Exchange, Reply } from '../exchange';
import { readJson } from '../exchange';

const deviceCall = record({
  action: oneOf('bind', 'unbind', 'test'),
  installation_id: text(100, 1),
  secret: text(64, 64),
  app_scope: oneOf('captain'),
  fcm_token: optional(text(4096)),
});

const refused = (status: number, error: string): Reply => ({ status, json: { ok: false, error } });
const done: Reply = { status: 200, json: { ok: true } };

function nativeDevice({ world, sessions }: Backend, exchange: Exchange): Reply {
  const { action, installation_id, secret, fcm_token = '' } = deviceCall(readJson(exchange));
  const device = world.devices.get(installation_id);
  // Comes before the choice of action: a known installation with a different secret can be neither
  // unbound, tested nor bound again. An unknown installation passes on.
  if (device && device.secret !== secret) return refused(403, 'هذا الجهاز مسجّل بمفتاح آخر.');

  // The secret is enough to unbind, also after the session has ended.
  if (action === 'unbind') {
    world.devices.remove(installation_id);
    return done;
  }
  const user = sessions.caller(exchange.headers);
  if (!user) return refused(401, 'سجّل الدخول أولاً.');
  if (action === 'test') {
    // Also covers an installation that has no row, since its user id is then undefined.
    if (device?.user_id !== user.id) return refused(404, 'الجهاز غير مربوط بهذا الحساب.');
    push(world, device);
    return done;
  }
  // Binding again for the same user keeps the binding id; another user, or a first binding, gets a
  // new one.
  const binding = device?.user_id === user.id ? device.id : randomUUID();
  // The old row goes first because the new one takes the same installation id.
  world.devices.remove(installation_id);
  world.devices.insert({ id: binding, installation_id, secret, user_id: user.id, fcm_token });
  return { status: 200, json: { ok: true, saved: true, account_id: user.id, binding_id: binding } };
}

const LARGEST_REPORT = 64 * 1024;

function appDiagnostics({ world, sessions }: Backend, exchange: Exchange): Reply {
  // A length of exactly 65,536 is accepted; 65,537 is refused.
  if (exchange.body.length > LARGEST_REPORT) return refused(413, 'too large');
  const report = readJson(exchange);
  if (!isRecord(report) || typeof report.event_id !== 'string') return refused(400, 'event_id is missing');
  const user = sessions.caller(exchange.headers);
  // A report sent twice keeps its first record and still gets a success, so a client can repeat
  // it. Without a signed-in user it is stored with a null user id.
  if (!world.diagnostics.get(report.event_id))
    world.diagnostics.insert({ event_id: report.event_id, user_id: user?.id ?? null, record: report });
  return done;
}

const functions = new Map([
  ['native-device', nativeDevice],
  ['app-diagnostics', appDiagnostics],
]);

export function serverFunctions(backend: Backend, exchange: Exchange): Endpoint | undefined {
  const name = exchange.path.replace('/functions/v1/', '');
  const run = exchange.method === 'POST' ? functions.get(name) : undefined;
  return (
    run && {
      name,
      parameters: readJson(exchange),
      answer: () => run(backend, exchange),
      failure: ({ message }) => ({ ok: false, error: message }),
    }
  );
}
