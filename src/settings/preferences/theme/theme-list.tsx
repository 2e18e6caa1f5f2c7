/*
 * Shows the themes as a group of radio rows, one for each entry of themeIds. The parent owns the
 * choice: a press reports the row's id through onChange, and the ring moves once value comes back
 * changed. The chosen row and the row in use are marked independently, so one theme can be tried
 * while another stays saved.
 */
import { Pressable, View } from 'react-native';
import { type Preferences, themeIds } from '@/domain/preferences';
import { Text } from '@/ui/text/text';
import { type Palette, palettes } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';

type ThemeId = Preferences['theme'];

interface ThemeListProps {
  value: ThemeId;
  /** The theme in use. */
  saved: ThemeId;
  onChange: (id: ThemeId) => void;
}

/**
 * Stands in the row as text and again in its aria-label, because a label on the row is read in
 * place of the texts inside it.
 */
const IN_USE = 'المعتمد حالياً';

export const ThemeList = ({ value, saved, onChange }: ThemeListProps) => (
  <View role="radiogroup" aria-label="الثيم" style={{ gap: 8, padding: 14 }}>
    {themeIds.map((id) => (
      <ThemeRow key={id} id={id} on={id === value} inUse={id === saved} onPress={() => onChange(id)} />
    ))}
  </View>
);

interface ThemeRowProps {
  id: ThemeId;
  on: boolean;
  inUse: boolean;
  onPress: () => void;
}

function ThemeRow({ id, on, inUse, onPress }: ThemeRowProps) {
  const { colors, s } = useTheme();
  // Looked up by id and not taken from useTheme: name and swatch belong to the theme on offer,
  // while the row's frame and ground follow the theme around the list.
  const palette = palettes[id];
  // Frame and padding add up to the same in both states: 2 + 12 or 1 + 13 across, 2 + 6 or 1 + 7
  // down.
  return (
    <Pressable
      role="radio"
      aria-checked={on}
      aria-label={inUse ? `${palette.name}، ${IN_USE}` : palette.name}
      testID={`theme-${id}`}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          gap: 12,
          minHeight: 52,
          // The padding makes up for the thicker frame, so that the text stays where it is.
          paddingHorizontal: on ? 12 : 13,
          paddingVertical: on ? 6 : 7,
          borderRadius: 14,
          borderWidth: on ? 2 : 1,
          borderColor: on ? colors.primary : colors.border,
          backgroundColor: on ? colors.soft : colors.card,
          transform: [{ scale: pressed ? 0.98 : 1 }],
        },
      ]}
    >
      <Ring on={on} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{palette.name}</Text>
        {inUse && <Text style={{ fontSize: 12, color: colors.muted }}>{IN_USE}</Text>}
      </View>
      <Swatch palette={palette} />
    </Pressable>
  );
}

function Ring({ on }: { on: boolean }) {
  const { primary, field } = useTheme().colors;
  return (
    <View
      style={{
        width: 22,
        height: 22,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 11,
        borderWidth: 2,
        borderColor: on ? primary : field,
      }}
    >
      {on && <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: primary }} />}
    </View>
  );
}

/** Grounds, the colour that supports them and the one that stands out, in their shares of a screen. */
function Swatch({ palette: { bg, navy, accent } }: { palette: Palette }) {
  const { border } = useTheme().colors;
  // Of the 62 points between the borders the parts take about 37, 19 and 6. The flex value is also
  // the React key below, so no two parts may share one.
  const parts = [
    { color: bg, flex: 6 },
    { color: navy, flex: 3 },
    { color: accent, flex: 1 },
  ];
  return (
    <View
      style={{
        width: 64,
        height: 20,
        flexDirection: 'row-reverse',
        overflow: 'hidden',
        borderRadius: 6,
        borderWidth: 1,
        borderColor: border,
      }}
    >
      {parts.map(({ color, flex }) => (
        <View key={flex} style={{ flex, backgroundColor: color }} />
      ))}
    </View>
  );
}
