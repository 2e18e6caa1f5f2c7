/*
 * Narrows React Native's application states to three, both when asked for the present one and when
 * telling listeners of a change.
 */
import { AppState, type AppStateStatus } from 'react-native';

export type ForegroundState = 'active' | 'inactive' | 'background';

/**
 * Other states that React Native knows, such as 'unknown', count as 'inactive'.
 */
const known = (state: AppStateStatus): ForegroundState =>
  state === 'active' || state === 'background' ? state : 'inactive';

export const foreground = {
  state: (): ForegroundState => known(AppState.currentState),
  onChange(listener: (state: ForegroundState) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(known(state)));
    return () => subscription.remove();
  },
};
