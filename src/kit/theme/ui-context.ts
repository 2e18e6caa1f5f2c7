import { createContext, useContext } from 'react';
import { defaultTheme, type UITheme } from './ui-theme';

export const UIContext = createContext<{ theme: UITheme; reduceMotion: boolean }>({
  theme: defaultTheme,
  reduceMotion: false,
});

export const useUITheme = () => useContext(UIContext).theme;

/** When true, a widget shows its end state at once and starts no animation. */
export const useReduceMotion = () => useContext(UIContext).reduceMotion;
