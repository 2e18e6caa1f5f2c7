/*
 * Shows a picture with a small channel badge at its lower left corner, or a larger channel mark on
 * a soft ground when there is no picture. An empty address counts as no picture. The badge hangs 3
 * beyond the frame, so it sits outside the part that clips the image.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useUITheme } from '@/kit/theme/ui-context';
import { ChannelMark, type SocialChannel } from './channel-mark';

const BADGE = 20;

interface Props {
  channel: SocialChannel;
  /** The address of an image. */
  picture?: string;
  size?: number;
}

/** A page's or an account's picture with the mark of its channel, or the mark alone. */
export function Avatar({ channel, picture, size = 40 }: Props) {
  const { brandSoft, radius, surface } = useUITheme();
  // Facebook gets a circle and the other channel a rounded square. At the default size of 40 the
  // circle has a radius of 20, and a mark without a picture is 22 wide.
  const frame = {
    ...StyleSheet.absoluteFill,
    borderRadius: channel === 'facebook' ? size / 2 : radius.sm,
  };
  return (
    <View style={{ width: size, height: size }}>
      <View
        style={[
          frame,
          { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: brandSoft },
        ]}
      >
        {picture ? (
          <Image accessibilityIgnoresInvertColors source={{ uri: picture }} style={StyleSheet.absoluteFill} />
        ) : (
          <ChannelMark channel={channel} size={0.55 * size} />
        )}
      </View>
      {picture ? (
        <View style={[styles.badge, { backgroundColor: surface }]}>
          <ChannelMark channel={channel} size={14} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    left: -3,
    bottom: -3,
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
