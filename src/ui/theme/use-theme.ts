/*
 * Finds the theme for the name stored in the preferences.
 */
import { useContext } from 'react';
import { type Theme, themeOf } from './themes';
import { UiContext } from './ui-context';

export const useTheme = (): Theme => themeOf(useContext(UiContext).prefs.theme);
