/*
 * Shows an order's note in a warning-coloured box, in one of two forms chosen by `whole`. The box
 * takes no touches, so in LocationBlock a press on it can reach the button that lies behind. The
 * short form cuts the note at one line, while the whole form sets no limit.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The order's note: one line beside its title, or the whole of it below. */
export function OrderNote({ note, whole }: { note: string; whole: boolean }) {
  const { s, colors } = useTheme();
  return (
    <View
      pointerEvents="none"
      style={{
        paddingHorizontal: 10,
        paddingVertical: whole ? 8 : 4,
        borderRadius: 12,
        backgroundColor: colors.warningFill,
      }}
    >
      <View style={[s.row, { gap: 6 }]}>
        <Icon name="note" size={16} color={colors.warning} />
        <Text style={{ fontSize: 13, fontWeight: '700', color: colors.warning }}>ملاحظة الطلب</Text>
        {!whole && (
          <Text numberOfLines={1} style={{ flex: 1, fontSize: 14 }}>
            {note}
          </Text>
        )}
      </View>
      {whole && <Text style={{ fontSize: 15 }}>{note}</Text>}
    </View>
  );
}
