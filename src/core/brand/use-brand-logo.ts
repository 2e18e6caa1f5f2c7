import { useSyncExternalStore } from 'react';
import { clock } from '@/platform/clock';
import { brandStore } from './brand-store';
import { type BrandLogo, liveLogo } from './branding';

// Asked at every drawing. In the hook's own body the compiler would remember the answer past the logo's end.
const logoNow = (): BrandLogo | null => liveLogo(brandStore.current()?.logo ?? null, clock.now());

/** The logo that the backend set for now, if any. */
export const useBrandLogo = (): BrandLogo | null => useSyncExternalStore(brandStore.subscribe, logoNow);
