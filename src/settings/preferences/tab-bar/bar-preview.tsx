/*
 * Draws a small picture of the bottom bar from a layout and the plus setting. To a screen reader
 * it is a single image whose label lists the buttons, so the parts inside are not visited one by
 * one.
 */
import { View } from 'react-native';
import { barTabs, type TabLayout } from '@/domain/tab-bar';
import { Icon } from '@/ui/icons/icon';
import { TabLabel } from '@/ui/text/tab-label';
import { useTheme } from '@/ui/theme/use-theme';

/** The buttons of the bar in their order. */
export function BarPreview({ layout, plus }: { layout: TabLayout; plus: boolean }) {
  const { colors } = useTheme();
  // The label and the drawn buttons both come from this list, which keeps their order the same. An
  // entry with the id `sale` gets a filled circle and a muted label, while the others get a plain
  // icon in the primary colour.
  const entries = barTabs(layout, plus);
  return (
    <View
      accessible
      role="img"
      aria-label={`معاينة القائمة: ${entries.map(([, label]) => label).join('، ')}`}
      style={{
        flexDirection: 'row-reverse',
        alignItems: 'flex-end',
        paddingVertical: 10,
        borderRadius: 16,
        borderWidth: 1,
        borderColor: colors.border,
        backgroundColor: colors.card,
      }}
    >
      {entries.map(([id, label, icon]) => (
        <View key={id} style={{ flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 2 }}>
          {id === 'sale' ? (
            <View
              style={{
                width: 30,
                height: 30,
                alignItems: 'center',
                justifyContent: 'center',
                borderRadius: 15,
                backgroundColor: colors.action,
              }}
            >
              <Icon name={icon} size={18} color="#fff" />
            </View>
          ) : (
            <Icon name={icon} size={22} color={colors.primary} />
          )}
          <TabLabel color={id === 'sale' ? colors.muted : colors.text}>{label}</TabLabel>
        </View>
      ))}
    </View>
  );
}
