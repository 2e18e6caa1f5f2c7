import { useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import { UiContext } from '@/ui/theme/ui-context';

type Density = Preferences['cardDensity'];

/** The measures of a card in one density. */
interface Measures {
  padding: number;
  gap: number;
  name: number;
  amount: number;
  button: number;
}

const measures: Record<Density, Measures> = {
  dense: { padding: 8, gap: 3, name: 16, amount: 17, button: 44 },
  compact: { padding: 12, gap: 6, name: 18, amount: 18, button: 44 },
  comfortable: { padding: 16, gap: 10, name: 20, amount: 20, button: 48 },
};

export interface CardLook extends Measures {
  density: Density;
  /** The width of the window, counted in text of normal size. */
  room: number;
  /** How many ways to the customer have a button. */
  contacts: number;
  /** The status button says what it is. */
  statusWord: boolean;
}

function contactsShown(density: Density, room: number): number {
  if (density === 'dense' || room < 350) return 1;
  return room < 380 ? 2 : 3;
}

export const cardLook = (density: Density, room: number): CardLook => ({
  ...measures[density],
  density,
  room,
  contacts: contactsShown(density, room),
  statusWord: density === 'comfortable' && room >= 380,
});

export function useCardLook(): CardLook {
  const { cardDensity, font } = useContext(UiContext).prefs;
  const { width, fontScale } = useWindowDimensions();
  return cardLook(cardDensity, width / (fontScale * (font === 'large' ? 1.15 : 1)));
}
