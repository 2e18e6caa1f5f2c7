import { client } from '@/core/backend/client';
import { config } from '@/core/config';
import { application } from '@/platform/application';
import { clock } from '@/platform/clock';
import { keyValue } from '@/platform/key-value';
import { phone } from '@/platform/phone';
import { random } from '@/platform/random';

const PAUSE_MS = 30 * 60_000;
const DEVICE_KEY = 'ov-captain-device-id';

/** The build number of a version without one: its three parts in one number. */
function codeOf(version: string): number {
  const [major, minor, patch] = version.split('.').map(Number);
  const parts = [major, minor, patch];
  if (!parts.every(Number.isSafeInteger)) return 0;
  return Number(major) * 10_000 + Number(minor) * 1_000 + Number(patch);
}

function channel() {
  if (config.backendKey.includes('acceptance')) return 'acceptance';
  return config.preview ? 'preview' : 'production';
}

/** The running application and the phone that it runs on. */
export function appBuild() {
  const { versionName, buildNumber, manifest } = application;
  const version = versionName ?? manifest.version ?? '0';
  return {
    version,
    code: Number(buildNumber ?? manifest.versionCode ?? codeOf(version)),
    channel: channel(),
    platform: 'android',
    os: phone.release ?? String(phone.apiLevel),
    model: [phone.brand, phone.model].filter(Boolean).join(' ').slice(0, 64) || null,
  };
}

/** Names this installation to the version report, and to nothing else. */
export async function deviceId(): Promise<string> {
  const known = await keyValue.get(DEVICE_KEY).catch(() => null);
  if (known && /^[0-9a-f-]{36}$/i.test(known)) return known;
  const id = random.uuid();
  await keyValue.set(DEVICE_KEY, id).catch(() => undefined);
  return id;
}

let last = { owner: '', at: 0 };
let isRunning = false;

async function report(owner: string) {
  const { version, code, channel, platform, os, model } = appBuild();
  if (!Number.isSafeInteger(code) || code < 1) return;
  const { error } = await client.rpc('captain_report_app', {
    p_device: await deviceId(),
    p_version: version,
    p_code: code,
    p_channel: channel,
    p_platform: platform,
    p_os: os,
    p_model: model,
  });
  if (!error) last = { owner, at: clock.now() };
}

/** Tells the backend which build this captain uses, at most every half hour. Never fails. */
export function reportAppVersion(owner: string | undefined): void {
  if (!owner || isRunning || (last.owner === owner && clock.now() - last.at < PAUSE_MS)) return;
  isRunning = true;
  report(owner)
    .catch(() => undefined)
    .finally(() => {
      isRunning = false;
    });
}
