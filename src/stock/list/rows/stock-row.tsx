/*
 * Draws one product of the stock list as a card that can be tapped, with its picture, name and
 * number of free pieces. The row's state picks one colour, which the edge strip, picture, bar and
 * number share. Outside the dense layout the card also holds a line of facts and a bar whose
 * length is worked out here and whose growth is left to an effect inside the bar. The card keeps
 * no state about the product: what it shows comes from its props and the theme.
 */
import { memo, useEffect } from 'react';
import { Animated, Easing, View } from 'react-native';
import { sameValue } from '@/domain/draft-changes';
import type { Preferences } from '@/domain/preferences';
import type { StockRow as StockRowRecord } from '@/domain/records/stock';
import { glide } from '@/kit/motion/glide';
import { Tap } from '@/stock/widgets/tap';
import { ProductName } from '@/ui/controls/product-name';
import { ProductPicture } from '@/ui/controls/product-picture';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { stateColor } from './state-look';

type Density = Preferences['cardDensity'];

/**
 * The loading skeleton reads these sizes too, so a change here keeps its blocks as large as the
 * real pictures.
 */
export const pictureSizes: Record<Density, number> = { comfortable: 52, compact: 46, dense: 36 };

/** Only the bars of the first rows grow into their place. */
const GROWING_ROWS = 8;

interface Props {
  row: StockRowRecord;
  /**
   * Headings are not counted, so it is the products at 0 to 7 whose bars may grow, wherever their
   * groups begin.
   */
  place: number;
  /**
   * Sets the scale of the bar: full at three times this number, but never at fewer than 10 pieces.
   * With 3 the scale is max(10, 9) = 10, so 4 free pieces fill 40%; with 5 it is 15, so 6 pieces
   * fill 40%.
   */
  low: number;
  /**
   * When false, the reserved badge is held back by passing 0 for it, and a product in good state
   * gets the other wording under its number.
   */
  levels: boolean;
  density: Density;
  onPress: (row: StockRowRecord) => void;
}

/** A product of the warehouse and how many pieces of it are free. */
function Row({ row, place, low, levels, density, onPress }: Props) {
  const { colors, s } = useTheme();
  const { name, category, reserved, available, state } = row;
  const color = stateColor(state, colors);
  const isDense = density === 'dense';
  return (
    <Tap
      role="button"
      aria-label={`${name}، متاح ${available}`}
      onPress={() => onPress(row)}
      style={[
        s.row,
        {
          gap: 12,
          paddingHorizontal: 12,
          paddingVertical: isDense ? 7 : 10,
          borderWidth: 1,
          borderColor: colors.border,
          borderRadius: 16,
          backgroundColor: colors.card,
          overflow: 'hidden',
        },
      ]}
    >
      {state !== 'ok' && (
        <View
          style={{ position: 'absolute', top: 0, bottom: 0, right: 0, width: 4, backgroundColor: color }}
        />
      )}
      <ProductPicture name={name} image={row.image} size={pictureSizes[density]} color={color} />
      <View style={{ flex: 1, gap: 4 }}>
        <ProductName
          name={name}
          lines={density === 'comfortable' ? 2 : 1}
          style={{ fontSize: 15, lineHeight: 23, fontWeight: '700' }}
        />
        {!isDense && (
          <>
            <Facts category={category} reserved={levels ? reserved : 0} />
            <Fill
              ratio={Math.min(1, Math.max(0, available / Math.max(10, 3 * low)))}
              color={color}
              grows={place < GROWING_ROWS}
            />
          </>
        )}
      </View>
      <View style={{ minWidth: 50, alignItems: 'center' }}>
        <RollingNumber
          value={available}
          format={String}
          style={{
            fontSize: isDense ? 18 : 22,
            lineHeight: isDense ? 26 : 32,
            fontWeight: '700',
            textAlign: 'center',
            fontVariant: ['tabular-nums'],
            color,
          }}
        />
        <Text style={{ fontSize: 12, lineHeight: 18, textAlign: 'center', color: colors.muted }}>
          {{ out: 'نفد', low: 'منخفض', ok: levels ? 'متاح' : 'متوفر' }[state]}
        </Text>
      </View>
    </Tap>
  );
}

/** A refresh brings every row anew; only those that it changed are drawn again. */
export const StockRow = memo(Row, sameValue);

function Facts({ category, reserved }: { category: string | null; reserved: number }) {
  const { colors, s } = useTheme();
  // Returning null keeps an empty line, and the parent's gap around it, out of the card.
  if (!category && reserved === 0) return null;
  return (
    <View style={[s.row, { gap: 6 }]}>
      {category && (
        <Text numberOfLines={1} style={s.muted}>
          {category}
        </Text>
      )}
      {reserved > 0 && (
        <Text
          style={{
            flexShrink: 0,
            paddingHorizontal: 7,
            borderRadius: 9,
            overflow: 'hidden',
            fontSize: 11,
            fontWeight: '700',
            color: colors.text,
            backgroundColor: `${colors.accent}40`,
          }}
        >
          {`محجوز ${reserved}`}
        </Text>
      )}
    </View>
  );
}

interface FillProps {
  /** From 0 to 1. */
  ratio: number;
  color: string;
  grows: boolean;
}

/** How full the shelf is, from the right. */
function Fill({ ratio, color, grows }: FillProps) {
  const { colors } = useTheme();
  // The hook stands left of the && so that it runs on every render; the other way round, a change
  // of `grows` would change the number of hooks called.
  const motion = useMotion() && grows;
  // A bar that will not grow starts at full scale, so that it is right before the effect has run.
  const filled = useAnimatedValue(motion ? 0 : 1);
  // The ratio is no dependency: a new quantity changes the width at once and does not replay the
  // growth.
  useEffect(() => {
    // Motion may be switched off halfway through a growth. The cleanup then stops it where it is,
    // and without this the bar would stay too short.
    if (!motion) {
      filled.setValue(1);
      return;
    }
    const growth = Animated.sequence([Animated.delay(80), glide(filled, 1, 520, Easing.out(Easing.cubic))]);
    growth.start();
    return () => growth.stop();
  }, [motion, filled]);
  // Width carries the ratio and scaleX the growth, so the two multiply: a ratio of 0.4 with the
  // value at 0.5 covers 20% of the track. The transform origin keeps the right edge still; by
  // default the bar would grow out of its middle.
  return (
    <View style={{ height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.soft }}>
      <Animated.View
        style={{
          alignSelf: 'flex-end',
          width: `${ratio * 100}%`,
          height: 4,
          borderRadius: 2,
          backgroundColor: color,
          transformOrigin: 'right',
          transform: [{ scaleX: filled }],
        }}
      />
    </View>
  );
}
