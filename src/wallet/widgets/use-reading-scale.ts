import { useWindowDimensions } from 'react-native';
import { useTextScale } from '@/ui/theme/use-text-scale';

/** From here on texts need the room of pictures beside them. */
export const LARGE_TEXT = 1.15;

/** How much larger than drawn texts stand, by the phone's setting and by the captain's. */
export const useReadingScale = (): number => useWindowDimensions().fontScale * useTextScale();

/** The room of a hint of two lines, so that nothing moves when its words change. */
export const hintHeight = (scale: number): number => Math.ceil(44.2 * scale) + 2;
