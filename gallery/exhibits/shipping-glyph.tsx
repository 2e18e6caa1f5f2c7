/*
 * Draws every listed shipping glyph at three sizes, then as a still row in red, followed by a
 * replay button and a shaking button. The replay works through React keys: a counter in state is
 * part of the key of the upper glyphs, so raising it mounts them afresh.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { useShake } from '@/ui/motion/use-shake';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { useTheme } from '@/ui/theme/use-theme';
import type { Exhibit } from '../exhibit';

/**
 * as const keeps the literal names, so each one is typed as itself and not as a plain string.
 */
const names = ['truck', 'parcel', 'check', 'return', 'fail'] as const;
/**
 * Without as const, flexDirection would widen to string and no longer fit the View style type.
 */
const row = { flexDirection: 'row-reverse', alignItems: 'center', gap: 20 } as const;

function Glyphs() {
  const { colors } = useTheme();
  // A press takes round from 0 to 1, so the key 'truck0' becomes 'truck1' and React replaces that
  // glyph. The red row is keyed by name alone and stays mounted.
  const [round, setRound] = useState(0);
  const { x, run } = useShake();
  return (
    <View style={{ gap: 20 }}>
      {[48, 24, 16].map((size) => (
        <View key={size} style={row}>
          {names.map((name) => (
            <ShippingGlyph key={`${name}${round}`} name={name} size={size} loop={size === 24} />
          ))}
        </View>
      ))}
      <View style={row}>
        {names.map((name) => (
          <ShippingGlyph key={name} name={name} size={40} play={false} color={colors.red} />
        ))}
      </View>
      <Button label="مرة أخرى" onPress={() => setRound(round + 1)} />
      <Animated.View style={{ transform: [{ translateX: x }] }}>
        <Button label="اهتزاز" outline onPress={run} />
      </Animated.View>
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'shipping-glyph', draw: () => <Glyphs /> }];
