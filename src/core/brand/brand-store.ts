import { client } from '@/core/backend/client';
import { clock } from '@/platform/clock';
import { foreground } from '@/platform/foreground';
import { keyValue } from '@/platform/key-value';
import { nativeInstaller } from '@/platform/native-installer';
import { type Branding, cachedForm, iconNames, readBranding, wantedIcon } from './branding';

const CACHE_KEY = 'ov-captain-brand-logo';
const PAUSE_MS = 10 * 60_000;

const listeners = new Set<() => void>();
let current: Branding | null = null;
let fetchedAt = 0;
let isFetching = false;
let isFollowing = false;

function publish(branding: Branding) {
  const isNew = !current || cachedForm(current) !== cachedForm(branding);
  current = isNew || !current ? branding : current;
  if (isNew) for (const listener of listeners) listener();
}

/** Shows what was kept, so that a restart without a connection looks the same. */
async function hydrate() {
  if (current) return;
  const kept = await keyValue
    .get(CACHE_KEY)
    .then((text) => (text ? JSON.parse(text) : null))
    .catch(() => null);
  if (!current) publish(readBranding(kept));
}

async function fetchBranding() {
  await hydrate();
  const { data, error } = await client.rpc('app_brand_logo', { p_app: 'captain' });
  if (error) return;
  fetchedAt = clock.now();
  const branding = readBranding(data);
  publish(branding);
  if (branding.logo || branding.icon) await keyValue.set(CACHE_KEY, cachedForm(branding));
  else await keyValue.remove(CACHE_KEY);
}

function fetchWhenDue() {
  if (isFetching || (fetchedAt > 0 && clock.now() - fetchedAt < PAUSE_MS)) return;
  isFetching = true;
  fetchBranding()
    .catch(() => undefined)
    .finally(() => {
      isFetching = false;
    });
}

/** The launcher changes behind the captain's back: in front, the system would restart the application. */
function applyIcon() {
  if (!nativeInstaller || !current) return;
  try {
    const wanted = wantedIcon(current.icon, clock.now());
    if (nativeInstaller.currentIcon(iconNames) !== wanted) nativeInstaller.applyIcon(wanted, iconNames);
  } catch {
    // The next change to the background tries again.
  }
}

function followForeground() {
  if (isFollowing) return;
  isFollowing = true;
  foreground.onChange((state) => {
    if (state === 'active') fetchWhenDue();
    if (state === 'background') applyIcon();
  });
}

/** The brand's logo and launcher icon as the backend wants them now. */
export const brandStore = {
  current: (): Branding | null => current,

  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    followForeground();
    void hydrate();
    fetchWhenDue();
    return () => {
      listeners.delete(listener);
    };
  },
};
