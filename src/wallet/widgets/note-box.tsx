/*
 * Lays an icon beside its children in a tinted box, with one tone giving both the icon's ink and
 * the fill. The icon is hidden from screen readers, so the children must say in words whatever it
 * means. The ref reaches the outer View, padding and fill included.
 */
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface NoteBoxProps {
  tone: Tone;
  icon: IconName;
  children: ReactNode;
  ref?: Ref<View>;
}

/** A few words that weigh more than what surrounds them. */
export function NoteBox({ tone, icon, children, ref }: NoteBoxProps) {
  const { ink, fill } = toneColors(useTheme().colors, tone);
  return (
    <View
      ref={ref}
      style={[
        rtlRow,
        { alignItems: 'flex-start', gap: 10, padding: 12, borderRadius: 16, backgroundColor: fill },
      ]}
    >
      <View aria-hidden style={{ paddingTop: 2 }}>
        <Icon name={icon} size={20} color={ink} />
      </View>
      <View style={{ flex: 1, gap: 2 }}>{children}</View>
    </View>
  );
}
