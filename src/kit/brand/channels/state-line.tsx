/*
 * Shows the state of a linked channel as a glyph beside a short text, both coloured by one
 * meaning. The text and the meaning come from a single table, which `linkStateText` also reads, so
 * words used elsewhere match the line.
 */
import { View } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { meaningColors } from '@/kit/theme/meaning';
import { useUITheme } from '@/kit/theme/ui-context';

export type ChannelLinkState = 'connected' | 'ready' | 'waiting';

/**
 * Each meaning goes to both `meaningColors` and `StateGlyph`, so it has to be one that both
 * accept.
 */
const looks = {
  connected: { text: 'متصل', meaning: 'info' },
  ready: { text: 'متصل · جاهزة للإعلان', meaning: 'done' },
  waiting: { text: 'متصل · بانتظار صلاحية الإعلان', meaning: 'attention' },
} as const;

export const linkStateText = (state: ChannelLinkState) => looks[state].text;

/** How a page or an account was linked. */
export function StateLine({ state }: { state: ChannelLinkState }) {
  const { text, meaning } = looks[state];
  const { ink } = meaningColors(useUITheme(), meaning);
  return (
    <View aria-live="polite" style={[rtlRow, { gap: 6 }]}>
      <StateGlyph meaning={meaning} size={18} />
      <T bold size={12} color={ink} style={{ flexShrink: 1 }}>
        {text}
      </T>
    </View>
  );
}
