import type { ViewStyle } from 'react-native';

/** The smallest height and width of anything that is pressed. */
export const touch = 44;

/** Children from right to left, centred on the cross axis. */
export const rtlRow = { flexDirection: 'row-reverse', alignItems: 'center' } as const satisfies ViewStyle;
