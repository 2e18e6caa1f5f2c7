import { Text, View } from 'react-native';
import type { NameRange } from '@/kit/place/names/search';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

interface CaptionProps {
  children: string;
  /** Stands at the other end. */
  end?: string;
  /** Announces its changes. */
  live?: boolean;
}

export function Caption({ children, end, live = false }: CaptionProps) {
  const { inkSoft } = useUITheme();
  return (
    <View style={[rtlRow, { justifyContent: 'space-between', gap: 12, paddingHorizontal: 4 }]}>
      <T size={13} color={inkSoft} aria-live={live ? 'polite' : undefined}>
        {children}
      </T>
      {end ? (
        <T size={13} color={inkSoft}>
          {end}
        </T>
      ) : null}
    </View>
  );
}

export function LetterHeader({ letter }: { letter: string }) {
  const { brand, line } = useUITheme();
  return (
    <View role="heading" style={[rtlRow, { gap: 10, minHeight: 28, paddingHorizontal: 20 }]}>
      <T bold size={13} color={brand}>
        {letter}
      </T>
      <View style={{ flex: 1, height: 1, top: 3, backgroundColor: line }} />
    </View>
  );
}

interface MarkedProps {
  text: string;
  /** What the search has found in it. */
  range?: NameRange | null;
  /** Drawn on the brand's fill, where nothing is marked. */
  on?: boolean;
}

/** A name inside a text, whose colour and size it takes. */
export function Marked({ text, range, on = false }: MarkedProps) {
  const { goldInk, goldSoft } = useUITheme();
  if (!range || on) return text;
  const [start, end] = range;
  return (
    <>
      {text.slice(0, start)}
      <Text style={{ color: goldInk, backgroundColor: goldSoft }}>{text.slice(start, end)}</Text>
      {text.slice(end)}
    </>
  );
}
