/*
 * Edits the tabs of the bottom bar and its plus button through presets, moves, picks and a reset.
 * The stored tabs are parsed on each render, every action derives a new layout from them, and the
 * result goes up serialized, to return as props. The only state held here is which slot has its
 * picker open.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import {
  defaultTabs,
  moveTab,
  parseTabs,
  placeTab,
  serializeTabs,
  type TabLayout,
  tabPresets,
} from '@/domain/tab-bar';
import { PickChip } from '@/settings/preferences/pick-chip';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { BarPreview } from './bar-preview';
import { DestinationPicker } from './destination-picker';
import { SlotRow } from './slot-row';

type BarPreferences = Pick<Preferences, 'navTabs' | 'navPlus'>;

interface NavEditorProps extends BarPreferences {
  /** The captain may put their profits on the bar. */
  privateProfit: boolean;
  /**
   * Both fields come in every call, even when one of them is unchanged.
   */
  onChange: (change: BarPreferences) => void;
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" style={{ fontSize: 14, fontWeight: '700' }}>
    {title}
  </Text>
);

/** What stands on the bottom bar, and in which order. */
export function NavEditor({ navTabs, navPlus, privateProfit, onChange }: NavEditorProps) {
  const { colors, s } = useTheme();
  // Null means that no picker is open. Holding a single slot means that opening one closes
  // another.
  const [openSlot, setOpenSlot] = useState<number | null>(null);
  const layout = parseTabs(navTabs, privateProfit);
  // Two layouts with the same tabs can still be different arrays, which `===` would call unequal,
  // so their serialized forms are compared. A preset therefore lights up as well when the captain
  // reaches its layout by hand.
  const isLaidOut = (other: TabLayout) => serializeTabs(layout) === serializeTabs(other);
  // Needs the plus button too, because the reset turns it on: with the default tabs but no plus,
  // there is still something to reset.
  const isDefault = navPlus && isLaidOut(defaultTabs);

  // `plus` falls back to the current setting only when it is left out, so an explicit false from
  // the switch is kept. Turning the button off sends the present layout with `navPlus` false.
  const change = (next: TabLayout, plus = navPlus) =>
    onChange({ navTabs: serializeTabs(next), navPlus: plus });
  // For actions that finish a choice: a preset, a picked destination or the reset. Each closes the
  // open picker, while a move or the plus switch goes through `change` and leaves `openSlot`
  // alone.
  const settle = (next: TabLayout, plus = navPlus) => {
    change(next, plus);
    setOpenSlot(null);
  };

  return (
    <View style={{ gap: 16, padding: 14 }}>
      <BarPreview layout={layout} plus={navPlus} />
      <View style={{ gap: 8 }}>
        <Heading title="مجموعات جاهزة" />
        <View
          role="radiogroup"
          aria-label="مجموعات جاهزة"
          style={[s.row, { flexWrap: 'wrap', justifyContent: 'flex-start' }]}
        >
          {tabPresets
            .filter((preset) => privateProfit || !preset.layout.includes('profits'))
            .map((preset) => (
              <PickChip
                key={preset.id}
                label={preset.label}
                spoken={`مجموعة ${preset.label}، ${preset.hint}`}
                icon={isLaidOut(preset.layout) ? 'check' : undefined}
                on={isLaidOut(preset.layout)}
                onPress={() => settle(preset.layout)}
              />
            ))}
        </View>
      </View>
      <View style={{ gap: 8 }}>
        <Heading title="الخانات بالترتيب" />
        {layout.map((id, slot) => (
          <SlotRow
            key={id}
            id={id}
            slot={slot}
            isOpen={slot === openSlot}
            onMove={(step) => change(moveTab(layout, slot, step))}
            onToggle={() => setOpenSlot(slot === openSlot ? null : slot)}
          >
            {slot === openSlot && (
              <DestinationPicker
                layout={layout}
                slot={slot}
                privateProfit={privateProfit}
                onPick={(picked) => settle(placeTab(layout, slot, picked))}
              />
            )}
          </SlotRow>
        ))}
        <Text style={s.muted}>اختيار تبويب موجود في خانة أخرى يبادل الخانتين، فلا يتكرر.</Text>
      </View>
      <View style={[s.row, { gap: 12 }]}>
        <View style={{ flex: 1 }}>
          <Text style={{ fontWeight: '700' }}>زر «+» للبيع الخاص في المنتصف</Text>
          {!navPlus && <Text style={s.muted}>يبقى البيع الخاص من «حسابي».</Text>}
        </View>
        <FlexSwitch label="زر + للبيع الخاص" value={navPlus} onChange={(plus) => change(layout, plus)} />
      </View>
      <Pressable
        role="button"
        aria-disabled={isDefault}
        disabled={isDefault}
        onPress={() => settle(defaultTabs, true)}
        style={{ alignSelf: 'center', minHeight: 44, justifyContent: 'center', opacity: isDefault ? 0.4 : 1 }}
      >
        <Text
          style={{
            fontWeight: '700',
            textAlign: 'center',
            textDecorationLine: 'underline',
            color: colors.primary,
          }}
        >
          القائمة الافتراضية
        </Text>
      </Pressable>
    </View>
  );
}
