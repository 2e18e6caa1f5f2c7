import { useState } from 'react';
import { View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import type { CompanyFeeSet } from '@/domain/records/shipping';
import { ShippingAreas } from './areas/shipping-areas';
import { ShippingFees } from './fees/shipping-fees';
import { PickupTemplate } from './template/pickup-template';
import type { SavePreferences } from './template/use-template';

interface ShippingSettingsProps {
  prefs: Preferences;
  readonly: boolean;
  /** Fails when the preferences could not be kept. */
  onSave: SavePreferences;
}

/** How the captain ships: deadlines by area, the carriers' fees, and the reminder to customers. */
export function ShippingSettings({ prefs, readonly, onSave }: ShippingSettingsProps) {
  const [fees, setFees] = useState<readonly CompanyFeeSet[]>();
  return (
    <View testID="shipping-settings" style={{ gap: 16 }}>
      <ShippingAreas readonly={readonly} fees={fees} />
      <ShippingFees readonly={readonly} onLoaded={setFees} />
      <PickupTemplate stored={prefs.pickupReminderTemplate} onSave={onSave} />
    </View>
  );
}
