import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';
import { defaults, type Preferences } from '@/domain/preferences';

export interface UiContextValue {
  prefs: Preferences;
  /** Whether animations run. */
  motion: boolean;
  /** What an open sheet blurs behind itself. */
  blurTarget?: RefObject<View | null> | null;
}

export const UiContext = createContext<UiContextValue>({ prefs: defaults, motion: true });
