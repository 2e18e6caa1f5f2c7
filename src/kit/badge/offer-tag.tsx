/*
 * Draws a one-line label, with an optional icon before it, in one of three tones. The tone picks
 * three theme colours at once. The tag is a single element for a screen reader, and a long label
 * is cut within the width of the column.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

/**
 * Names of theme colours in the order ink, fill, border, which the destructuring in OfferTag
 * relies on. Brand and attention repeat the fill as the border, so only gold shows an edge.
 */
const tokens = {
  gold: ['goldInk', 'goldSoft', 'gold'],
  brand: ['brand', 'brandSoft', 'brandSoft'],
  attention: ['warning', 'warningSoft', 'warningSoft'],
} as const;

interface Props {
  label: string;
  tone: keyof typeof tokens;
  icon?: ReactNode;
  /**
   * Read aloud in place of the label, which it falls back to.
   */
  accessibilityLabel?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A small coloured tag at the right end of its column. */
export function OfferTag({ label, tone, icon, accessibilityLabel = label, testID, style }: Props) {
  const theme = useUITheme();
  const [ink, fill, border] = tokens[tone];
  return (
    <View
      accessible
      accessibilityRole="text"
      aria-label={accessibilityLabel}
      testID={testID}
      style={[
        rtlRow,
        {
          alignSelf: 'flex-end',
          flexShrink: 0,
          gap: 4,
          maxWidth: '100%',
          minHeight: 24,
          paddingHorizontal: 8,
          borderWidth: 1,
          borderColor: theme[border],
          borderRadius: 999,
          backgroundColor: theme[fill],
        },
        style,
      ]}
    >
      {icon}
      <T
        bold
        size={12}
        numberOfLines={1}
        maxFontSizeMultiplier={1.4}
        color={theme[ink]}
        style={{ flexShrink: 1 }}
      >
        {label}
      </T>
    </View>
  );
}
