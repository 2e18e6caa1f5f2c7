import { useContext } from 'react';
import { UiContext } from './ui-context';

/** How much larger than drawn the captain wants to read. */
export const useTextScale = (): number => (useContext(UiContext).prefs.font === 'large' ? 1.15 : 1);
