import { useLayoutEffect } from 'react';
import { Animated, View } from 'react-native';
import type { ShippingGlyphName } from '@/domain/shipping/steps';
import { Icon } from '@/ui/icons/icon';
import { useStill } from '@/ui/motion/use-still';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';
import { glyphs } from './glyphs';

interface Props {
  /** Another name needs another `key` to play again. */
  name: ShippingGlyphName;
  size?: number;
  color?: string;
  play?: boolean;
  /** Only the truck drives on. */
  loop?: boolean;
  testID?: string;
}

/** The state of a shipment as a small drawing that moves once when it appears; an unknown name rings the bell. */
export function ShippingGlyph({ name: wanted, size = 24, color, play = true, loop = false, testID }: Props) {
  const { primary } = useTheme().colors;
  const still = useStill();
  const name = Object.hasOwn(glyphs, wanted) ? wanted : 'fail';
  const look = { size, color: color ?? primary, testID };
  if (still || !play) return <Icon name={`shipping-${name}`} {...look} />;
  return <MovingGlyph name={name} loops={loop && name === 'truck'} {...look} />;
}

interface MovingGlyphProps {
  name: ShippingGlyphName;
  size: number;
  color: string;
  loops: boolean;
  testID?: string;
}

function MovingGlyph({ name, size, color, loops, testID }: MovingGlyphProps) {
  const { draw, play, finished } = glyphs[name];
  const pose = useAnimatedValue(finished);
  const line = useAnimatedValue(1);
  const ring = useAnimatedValue(1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another name alone plays nothing
  useLayoutEffect(() => {
    for (const value of [pose, line, ring]) value.setValue(0);
    const playing = play({ pose, line, ring });
    const running = loops ? Animated.loop(playing) : playing;
    running.start();
    return () => {
      running.stop();
      pose.setValue(finished);
      line.setValue(1);
      ring.setValue(1);
    };
  }, [loops]);

  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      testID={testID}
      style={{ width: size, height: size }}
    >
      {draw({ size, color, pose, line, ring })}
    </View>
  );
}
