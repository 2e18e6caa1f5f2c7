import { useState } from 'react';
import { Image, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ProductPictureProps {
  name: string;
  /** Its address; without one, or when it can't be loaded, the product gets a mark. */
  image?: string | null;
  size: number;
  radius?: number;
  /** The first letter of the name, or a box. */
  mark?: 'letter' | 'box';
  /** Of the mark, on a light tint of its own. */
  color?: string;
}

/** A product as a square, cut to size. */
export function ProductPicture({ name, image, size, radius, mark = 'letter', color }: ProductPictureProps) {
  const { colors } = useTheme();
  const [failed, setFailed] = useState<string>();
  const ink = color ?? colors.primary;
  const square = { width: size, height: size, borderRadius: radius ?? Math.round(size / 4) };
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[
        square,
        {
          flexShrink: 0,
          overflow: 'hidden',
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: color ? `${color}1F` : colors.soft,
        },
      ]}
    >
      {image && image !== failed ? (
        <Image
          source={{ uri: image }}
          accessibilityIgnoresInvertColors
          onError={() => setFailed(image)}
          style={square}
        />
      ) : mark === 'letter' ? (
        <Text style={{ fontSize: size / 3, fontWeight: '700', textAlign: 'center', color: ink }}>
          {[...name.trim()][0]}
        </Text>
      ) : (
        <Icon name="box" size={size * 0.45} color={ink} />
      )}
    </View>
  );
}
