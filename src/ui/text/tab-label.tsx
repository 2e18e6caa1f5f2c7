import { Text } from './text';

interface TabLabelProps {
  children: string;
  color: string;
  size?: number;
}

/** The one-line label under an icon of the bottom bar. */
export const TabLabel = ({ children, color, size = 12 }: TabLabelProps) => (
  <Text
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={0.7}
    maxFontSizeMultiplier={1.25}
    style={{ fontSize: size, fontWeight: '700', color, textAlign: 'center', alignSelf: 'stretch' }}
  >
    {children}
  </Text>
);
