import { useContext } from 'react';
import { type Theme, themes } from './themes';
import { UiContext } from './ui-context';

export const useTheme = (): Theme => themes[useContext(UiContext).prefs.theme];
