import { within } from '@/core/backend/time-limit';
import type { AppConfig } from '@/core/read-config';
import type { AuthSession } from '@/core/session/auth-session';
import { createQueue } from '@/core/store/create-queue';
import type { Vault } from '@/core/vault/create-vault';
import { isRecord } from '@/domain/received-values';
import type { Id } from '@/domain/records/vocabulary';
import type { CaptainInstaller, NativePushState } from '@/platform/native-installer';
import type { notifications as Notifications, OpenedNotification } from '@/platform/notifications';
import type { random as Random } from '@/platform/random';
import type { DeviceRecord, PushDiagnostics } from './device-record';
import { orderOfLink, type PushPayload, payloadOf } from './push-payload';

const REQUEST_LIMIT = 60_000;
/** Changes wait while the captain binds the phone. */
const TOKEN_LIMIT = 20_000;

const channel = {
  id: 'delivery_updates',
  name: 'طلبات التوصيل',
  vibration: [0, 250, 150, 250],
  light: '#2563eb',
};

export interface PushServices {
  config: AppConfig;
  vault: Pick<Vault, 'get' | 'set'>;
  currentSession: () => Promise<AuthSession | null>;
  native: CaptainInstaller | null;
  notifications: typeof Notifications;
  random: typeof Random;
  fetch: typeof fetch;
}

/** The vault's entry for the notifications that were opened last, the newest first. */
const OPENED = 'opened-notifications';
const MOST_OPENED = 200;

const ignored = () => undefined;

const hex = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

/** Binds this phone to the signed-in account, and keeps other accounts' messages out. */
export function createPush({
  config,
  vault,
  currentSession,
  native,
  notifications,
  random,
  fetch,
}: PushServices) {
  const inTurn = createQueue();
  const openingsInTurn = createQueue();
  let isLaunchOpened = false;

  const readRecord = () => vault.get<DeviceRecord>('device');
  const isSignedOut = async () => Boolean(await vault.get('logged-out'));
  const owner = async () => (await currentSession())?.user.id;

  async function device(): Promise<DeviceRecord> {
    const known = await readRecord();
    if (known) return known;
    const state: Partial<NativePushState> = (await native?.pushState()) ?? {};
    const { token, binding, owner: boundTo, pendingUnbind } = state.id ? state : {};
    const record: DeviceRecord = {
      id: state.id || random.uuid(),
      secret: state.secret || hex(random.bytes(32)),
      token,
      binding,
      owner: boundTo,
      pendingUnbind,
    };
    await vault.set('device', record);
    return record;
  }

  /** Asks the server function to do something about this installation. */
  async function send(action: 'bind' | 'unbind' | 'test', record: DeviceRecord) {
    const session = await currentSession();
    const reply: unknown = await within(REQUEST_LIMIT, null, async (signal) => {
      const response = await fetch(`${config.backendUrl}/functions/v1/native-device`, {
        method: 'POST',
        signal,
        headers: {
          'content-type': 'application/json',
          apikey: config.backendKey,
          Authorization: `Bearer ${session?.access_token ?? config.backendKey}`,
        },
        body: JSON.stringify({
          action,
          installation_id: record.id,
          secret: record.secret,
          app_scope: 'captain',
          fcm_token: record.token ?? '',
        }),
      });
      return { ...(await response.json()), isAnswered: response.ok };
    });
    if (isRecord(reply) && reply.isAnswered && reply.ok === true) return reply;
    throw new Error((isRecord(reply) && String(reply.error || '')) || 'تعذّر ربط إشعارات الجهاز');
  }

  async function checkPermission(canAsk: boolean) {
    let permission = await notifications.permission();
    if (permission !== 'granted' && canAsk) permission = await notifications.requestPermission();
    if (permission !== 'granted') throw new Error('فعّل الإشعارات من إعدادات الجهاز');
  }

  /** An account that changed while the phone was being bound must not get the old one's messages. */
  async function checkOwner(expected: string) {
    if (!(await isSignedOut()) && (await owner()) === expected) return;
    await unbind();
    throw new Error('تغير الحساب أثناء ربط الجهاز');
  }

  async function bind(canAsk: boolean): Promise<true> {
    if (await isSignedOut()) throw new Error('سجل الدخول أولًا');
    if (config.preview) throw new Error('إشعارات FCM تختبر على حزمة الكابتن الأصلية');
    if (!config.firebaseConfigured) throw new Error('يلزم تضمين إعداد Firebase في بناء Android');
    if (!native) throw new Error('خدمة إشعارات Android غير مضمنة في التطبيق');
    await unbound();
    const { generation } = await native.pushState();
    await notifications.createChannel(channel);
    await checkPermission(canAsk);

    const record = { ...(await device()) };
    if (!(await native.flushPush())) throw new Error('تعذّر مزامنة إشعارات الجهاز؛ أعد المحاولة عند الاتصال');
    if (record.pendingUnbind) {
      await send('unbind', record);
      record.pendingUnbind = false;
      await vault.set('device', record);
    }

    const account = await owner();
    if (!account) throw new Error('سجل الدخول أولًا');
    record.token = await within(TOKEN_LIMIT, null, notifications.token);
    const { saved, account_id, binding_id } = await send('bind', record);
    if (saved !== true || account_id !== account || typeof binding_id !== 'string' || binding_id === '')
      throw new Error('لم يحفظ ربط الجهاز للحساب الحالي');

    await checkOwner(account);
    await native.savePushBinding(record.id, record.secret, record.token, account, binding_id, generation);
    await vault.set('device', { ...record, owner: account, binding: binding_id, pendingUnbind: false });
    await checkOwner(account);
    return true;
  }

  /** Whatever fails on the way, the next step is taken: a signed-out captain must get no more messages. */
  async function release(): Promise<void> {
    await native?.clearPushBinding().catch(ignored);
    const known = await readRecord();
    if (!known) return;
    const { owner: _owner, binding: _binding, ...record } = known;
    await vault.set('device', { ...record, pendingUnbind: true });
    await notifications.dismissAll().catch(ignored);
    try {
      await send('unbind', record);
      await vault.set('device', { ...record, pendingUnbind: false });
    } catch {
      // The next binding sends it again first.
    }
  }

  const unbind = () => inTurn(release);
  /** When every unbinding has ended: the last words of one would undo a binding that began before. */
  const unbound = () => inTurn(async () => undefined);

  async function acceptedPush(data: unknown): Promise<PushPayload | null> {
    if (await isSignedOut()) return null;
    const payload = payloadOf(data);
    const record = await readRecord();
    const isOurs =
      payload !== null &&
      record?.owner !== undefined &&
      Boolean(record.binding) &&
      record.owner === (await owner()) &&
      payload.app_scope === 'captain' &&
      payload.binding_id === record.binding;
    return isOurs ? payload : null;
  }

  /**
   * Whether a notification is opened for the first time. A phone that restores the application repeats what started
   * it, days later and whatever was tapped since; each repetition keeps it known.
   */
  const isFirstOpening = (id: string) =>
    openingsInTurn(async () => {
      const known = (await vault.get<string[]>(OPENED)) ?? [];
      const opened = [id, ...known.filter((other) => other !== id)].slice(0, MOST_OPENED);
      // A full phone opens it all the same.
      await vault.set(OPENED, opened).catch(ignored);
      return !known.includes(id);
    });

  let running: { account?: Id; canAsk: boolean; end: Promise<true> } | null = null;

  /** One binding at a time. Callers share it, but nobody another captain's, nor one that may not ask when they may. */
  async function enable(canAsk = true): Promise<true> {
    const account = await owner().catch(ignored);
    while (running && (running.account !== account || (canAsk && !running.canAsk)))
      await running.end.catch(ignored);
    running ??= {
      account,
      canAsk,
      end: bind(canAsk).finally(() => {
        running = null;
      }),
    };
    return running.end;
  }

  return {
    bind,
    unbind,
    acceptedPush,
    enable,

    async diagnostics(): Promise<PushDiagnostics> {
      const [record, permission, state] = await Promise.all([
        readRecord(),
        notifications.permission(),
        native?.pushState(),
      ]);
      return {
        permission: permission ?? 'غير متاح في المعاينة',
        bound: Boolean(record?.binding),
        configured: config.firebaseConfigured,
        preview: config.preview,
        lastReceivedAt: state?.lastReceivedAt ?? 0,
      };
    },

    /** Asks the server for a notification to this phone. */
    async test(): Promise<void> {
      const record = await device();
      if (!record.binding) throw new Error('فعّل الإشعارات أولًا');
      await send('test', record);
    },

    listen(onOrder: (id: string) => void, onRefresh: () => void): () => void {
      const receive = async (data: unknown) => {
        if (await acceptedPush(data)) onRefresh();
      };
      const open = async ({ id, data }: OpenedNotification) => {
        if (!(await isFirstOpening(id))) return;
        const payload = await acceptedPush(data);
        if (!payload) return;
        const order = orderOfLink(payload.url, config.appOrigin);
        if (order) onOrder(order);
        else onRefresh();
      };
      // Who sent a message cannot be told while the session cannot be read: such a message is dropped.
      const quietly =
        <Message>(work: (message: Message) => Promise<void>) =>
        (message: Message) => {
          work(message).catch(ignored);
        };
      const endings = [notifications.onReceived(quietly(receive)), notifications.onOpened(quietly(open))];
      if (!isLaunchOpened) {
        // The next captain on this phone did not tap it.
        isLaunchOpened = true;
        notifications.lastOpened().then((opened) => opened && quietly(open)(opened), ignored);
      }
      return () => {
        for (const end of endings) end();
      };
    },
  };
}

export type Push = ReturnType<typeof createPush>;
