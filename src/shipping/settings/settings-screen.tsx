/*
 * Puts the shipping settings on a scrolling page under a back bar, fed with the host's
 * preferences, read-only flag and save function. Going back leads to host.preferencesFrom.
 */
import { ScrollView } from 'react-native';
import type { Host } from '@/contract/host';
import { BackBar } from '@/ui/controls/back-bar';
import { useTheme } from '@/ui/theme/use-theme';
import { ShippingSettings } from './shipping-settings';

/** The shipping settings on a page of their own. */
export function ShippingSettingsScreen({ host }: { host: Host }) {
  const { s } = useTheme();
  // With "handled", a button reacts to the first tap while the keyboard is open, instead of that
  // tap just closing it.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.content}>
      <BackBar label="رجوع" title="إعدادات الشحن" onPress={() => host.navigate(host.preferencesFrom)} />
      <ShippingSettings prefs={host.prefs} readonly={host.readonly} onSave={host.store.savePreferences} />
    </ScrollView>
  );
}
