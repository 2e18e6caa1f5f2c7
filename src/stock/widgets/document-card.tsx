/*
 * Draws a card in three parts: a row with the tinted icon, the texts and an optional figure, then
 * optional children, then a ruled foot with the reference and the open label. The whole card is a
 * single `Tap`, so the label and chevron at the foot are a mere sign and have no press handler of
 * their own. `tone` colours the icon's square; the figure brings its own tone.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { Chevron } from '@/kit/text/chevron';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { Figure, type FigureProps } from './figure';
import { Tap } from './tap';

/**
 * Also used for the children's right margin: 44 + 12 = 56 puts them under the title instead of
 * under the icon. Change the square or the gap here, and both stay in line.
 */
const ICON = 44;
const GAP = 12;

interface Props {
  tone: Tone;
  icon: IconName;
  title: string;
  detail: string;
  /** How much of it there is. */
  figure?: FigureProps;
  /** What makes it differ from the others. */
  children?: ReactNode;
  /** Stands beside the way into it. */
  reference: string;
  openLabel: string;
  /**
   * Stops the press and is told to assistive technology, but dims just the open label, to 0.45, so
   * the document itself stays readable.
   */
  disabled: boolean;
  onOpen: () => void;
}

/** An invoice or a transfer in its list. All of it opens it. */
export function DocumentCard({
  tone,
  icon,
  title,
  detail,
  figure,
  children,
  reference,
  openLabel,
  disabled,
  onOpen,
}: Props) {
  const { colors, s } = useTheme();
  // `ink` draws the icon and `fill` the square behind it.
  const { ink, fill } = toneColors(colors, tone);
  return (
    <Tap
      disabled={disabled}
      aria-disabled={disabled}
      onPress={onOpen}
      style={[s.card, { gap: 10, padding: 14 }]}
    >
      <View style={[s.row, { alignItems: 'flex-start', gap: GAP }]}>
        <View
          style={{
            width: ICON,
            height: ICON,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 14,
            backgroundColor: fill,
          }}
        >
          <Icon name={icon} size={22} color={ink} />
        </View>
        <View style={{ flex: 1, gap: 2 }}>
          <Text style={{ fontWeight: '700' }}>{title}</Text>
          <Text style={s.muted}>{detail}</Text>
        </View>
        {figure && <Figure {...figure} />}
      </View>
      {children && <View style={{ gap: 6, marginRight: ICON + GAP }}>{children}</View>}
      <View
        style={[
          s.row,
          {
            flexWrap: 'wrap',
            justifyContent: 'space-between',
            paddingTop: 8,
            borderTopWidth: 1,
            borderTopColor: colors.border,
          },
        ]}
      >
        <Text style={s.muted}>{reference}</Text>
        <View style={[s.row, { gap: 4, marginRight: 'auto', opacity: disabled ? 0.45 : 1 }]}>
          <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>{openLabel}</Text>
          <Chevron size={16} color={colors.primary} />
        </View>
      </View>
    </Tap>
  );
}
