/*
 * Shows the brand flower and the Facebook mark with a link between them that tells how the
 * permission is going. The dots run one way while waiting and the other way while verifying; a
 * finished phase puts a done glyph in their place, and a stopped one leaves them grey and still.
 * The picture is hidden from screen readers, which get the label and the detail as one text,
 * announced politely when it changes.
 */
import { StyleSheet, View } from 'react-native';
import { OlvessaFlower } from '@/kit/brand/olvessa-flower';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { Dots } from '@/kit/motion/dots';
import { useFlow } from '@/kit/motion/use-flow';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { ChannelMark } from './channel-mark';

export type ConsentPhase = 'waiting' | 'verifying' | 'done' | 'stopped';

interface Props {
  phase: ConsentPhase;
  label: string;
  detail?: string;
  /** The dots flow only while it is set. */
  active?: boolean;
  testID?: string;
}

/** The brand and the channel, joined while a permission is asked for there and checked here. */
export function ConsentBridge({ phase, label, detail, active = true, testID }: Props) {
  const theme = useUITheme();
  // Only these two phases are still under way, so the dots can't move in the others even if active
  // is left on.
  const isOpen = phase === 'waiting' || phase === 'verifying';
  // The hook stands first in the chain on purpose: after an && it would be skipped on some
  // renders, which breaks the order of hooks.
  const moving = !useReduceMotion() && active && isOpen;
  const flow = useFlow(moving);

  return (
    <View
      accessible
      role="group"
      aria-label={detail ? `${label}. ${detail}` : label}
      aria-live="polite"
      testID={testID}
      style={{ alignItems: 'center', gap: 10 }}
    >
      <View aria-hidden style={[rtlRow, { gap: 6 }]}>
        <View style={[styles.disc, { backgroundColor: theme.brandSoft }]}>
          <OlvessaFlower size={30} color={theme.brand} />
        </View>
        <View style={{ width: 72, height: 24, alignItems: 'center', justifyContent: 'center' }}>
          {phase === 'done' ? (
            <StateGlyph meaning="done" size={24} />
          ) : (
            <Dots
              flow={flow}
              moving={moving}
              length={56}
              toward={phase === 'waiting' ? -1 : 1}
              color={phase === 'stopped' ? theme.inkSoft : theme.brand}
            />
          )}
        </View>
        <View style={[styles.disc, { backgroundColor: theme.surfaceAlt }]}>
          <ChannelMark channel="facebook" size={30} />
        </View>
      </View>
      <T bold center>
        {label}
      </T>
      {detail ? (
        <T center size={13} color={theme.inkSoft}>
          {detail}
        </T>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
});
