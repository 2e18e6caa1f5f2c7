import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

const PADDING = 18;
const NOTCH = 24;

interface TicketProps {
  children: ReactNode;
  /** Where its sides are punched, unless a `TicketTear` does it. */
  notchesAt?: DimensionValue;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A slip of paper on a sheet: who paid what, and when. */
export const Ticket = ({ children, notchesAt, style, testID }: TicketProps) => (
  <View
    testID={testID}
    style={[{ gap: 10, padding: PADDING, borderRadius: 20, backgroundColor: useTheme().colors.bg }, style]}
  >
    {notchesAt !== undefined && <Notches top={notchesAt} reach={0} />}
    {children}
  </View>
);

/** Where the ticket is torn in two. */
export const TicketTear = () => (
  <View style={{ height: NOTCH, justifyContent: 'center' }}>
    <Notches top="50%" reach={PADDING} />
    <TicketLine />
  </View>
);

export const TicketLine = () => (
  <View style={{ borderTopWidth: 1.5, borderStyle: 'dashed', borderColor: useTheme().colors.border }} />
);

/** Half circles at both sides, in the colour of the sheet behind the paper. */
function Notches({ top, reach }: { top: DimensionValue; reach: number }) {
  const { card } = useTheme().colors;
  return (['left', 'right'] as const).map((side) => (
    <View
      key={side}
      style={{
        position: 'absolute',
        top,
        [side]: -reach - NOTCH / 2,
        width: NOTCH,
        height: NOTCH,
        marginTop: -NOTCH / 2,
        borderRadius: NOTCH / 2,
        backgroundColor: card,
      }}
    />
  ));
}

interface TicketRowProps {
  label: string;
  value: ReactNode;
  /** What the ticket is about. */
  strong?: boolean;
  color?: string;
}

/** A value with its name; in place of a text, `value` may be a control of its own. */
export function TicketRow({ label, value, strong = false, color }: TicketRowProps) {
  const { s } = useTheme();
  return (
    <View
      style={[
        s.row,
        { justifyContent: 'space-between' },
        // A long value runs on below its name.
        typeof value === 'string' && { alignItems: 'flex-start' },
        // An amount can't be broken: the whole of it goes there.
        strong && { flexWrap: 'wrap', rowGap: 0 },
      ]}
    >
      <Text style={[s.muted, { flexShrink: 0, lineHeight: strong ? 34 : 27 }]}>{label}</Text>
      {typeof value === 'string' ? (
        <Text
          style={[
            { textAlign: 'left', fontVariant: ['tabular-nums'] },
            strong && { marginRight: 'auto', fontSize: 20, fontWeight: '700' },
            color !== undefined && { color },
          ]}
        >
          {value}
        </Text>
      ) : (
        value
      )}
    </View>
  );
}
