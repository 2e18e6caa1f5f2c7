/*
 * Draws a large pressable pill, filled or outlined, whose kind picks colours, border and inset
 * from one small table. Busy and disabled both block the press but look different: busy puts a
 * logo disc ahead of the label at full strength, while disabled alone fades the button. The
 * sinking motion is split in two, its touch handlers on the Pressable and its style on the view
 * inside.
 */
import { Animated, type GestureResponderEvent, Pressable, View } from 'react-native';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

/**
 * With the padding and the outline's border the disc needs at most 30 + 8 + 3 = 41 points, less
 * than the minimum height of 52, so the disc by itself does not make the button taller.
 */
const LOGO_DISC = 30;

interface Props {
  label: string;
  kind: 'primary' | 'outline';
  busy?: boolean;
  disabled?: boolean;
  onPress: (event: GestureResponderEvent) => void;
  testID?: string;
}

/** A large button that shares its row with others. */
export function BarButton({ label, kind, busy = false, disabled = false, onPress, testID }: Props) {
  const theme = useUITheme();
  const sinking = useSinking(0.97);
  const blocked = disabled || busy;
  // Inset and border together take 14 points on each side of a primary button and 11.5 of an
  // outline one, so the outline label has 5 points more room. A theme without brandFill is filled
  // with brand.
  const look = {
    primary: { fill: theme.brandFill ?? theme.brand, ink: theme.onBrand, border: 0, inset: 14 },
    outline: { fill: undefined, ink: theme.brand, border: 1.5, inset: 10 },
  }[kind];
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={blocked}
      aria-busy={busy}
      disabled={blocked}
      onPress={onPress}
      testID={testID}
      style={{ flex: 1 }}
      {...sinking.touch}
    >
      <Animated.View
        style={[
          rtlRow,
          {
            flexGrow: 1,
            minHeight: 52,
            justifyContent: 'center',
            gap: 8,
            paddingHorizontal: look.inset,
            paddingVertical: 4,
            borderRadius: 26,
            borderWidth: look.border,
            borderColor: theme.brand,
            backgroundColor: look.fill,
          },
          disabled && !busy && { opacity: 0.5 },
          sinking.style,
        ]}
      >
        {busy && (
          <View
            style={{
              width: LOGO_DISC,
              height: LOGO_DISC,
              alignItems: 'center',
              justifyContent: 'center',
              borderRadius: LOGO_DISC / 2,
              backgroundColor: theme.surface,
            }}
          >
            <AnimatedLogo mode="wait" size={26} label="جارٍ الاعتماد" />
          </View>
        )}
        <T size={16} bold center numberOfLines={2} color={look.ink} style={{ flexShrink: 1 }}>
          {label}
        </T>
      </Animated.View>
    </Pressable>
  );
}
