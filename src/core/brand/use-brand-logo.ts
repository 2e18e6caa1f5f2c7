import { useSyncExternalStore } from 'react';
import { clock } from '@/platform/clock';
import { brandStore } from './brand-store';
import { type BrandLogo, liveLogo } from './branding';

/** The logo that the backend set for now, if any. */
export function useBrandLogo(): BrandLogo | null {
  const branding = useSyncExternalStore(brandStore.subscribe, brandStore.current);
  return liveLogo(branding?.logo ?? null, clock.now());
}
