import { useSyncExternalStore } from 'react';
import { foreground } from '@/platform/foreground';

const isActive = () => foreground.state() === 'active';

/** Whether the captain has the application in front. */
export const useForeground = (): boolean => useSyncExternalStore(foreground.onChange, isActive);
