/*
 * Draws the mark of a channel as a vector in a 24 by 24 box that scales to the wanted size. It is
 * hidden from screen readers, so whoever shows it must name the channel in their own label.
 */
import { View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useUITheme } from '@/kit/theme/ui-context';

export type SocialChannel = 'facebook' | 'instagram';

interface Props {
  channel: SocialChannel;
  size?: number;
  /**
   * Replaces the brand colour. The letter on the Facebook disc keeps the surface colour, so it
   * looks cut out on a ground of that colour.
   */
  color?: string;
}

export function ChannelMark({ channel, size = 22, color }: Props) {
  const { brand, surface } = useUITheme();
  const ink = color ?? brand;
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        {channel === 'facebook' ? (
          <>
            <Circle cx={12} cy={12} r={10} fill={ink} />
            <Path
              d="M13.3 22v-7.6h2.5l.4-2.9h-2.9V9.7c0-.8.3-1.4 1.4-1.4h1.6V5.7c-.3 0-1.2-.1-2.2-.1-2.2 0-3.7 1.3-3.7 3.8v2.1H8v2.9h2.4V22z"
              fill={surface}
            />
          </>
        ) : (
          <>
            <Rect
              x={3.2}
              y={3.2}
              width={17.6}
              height={17.6}
              rx={5.4}
              fill="none"
              stroke={ink}
              strokeWidth={2}
            />
            <Circle cx={12} cy={12} r={4.1} fill="none" stroke={ink} strokeWidth={2} />
            <Circle cx={17.1} cy={6.9} r={1.25} fill={ink} />
          </>
        )}
      </Svg>
    </View>
  );
}
