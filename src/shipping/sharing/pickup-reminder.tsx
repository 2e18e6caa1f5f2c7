/*
 * Offers one button that opens WhatsApp with a pickup reminder for the customer. The template and
 * the days waited are merged into the share context, which becomes a link, and useShareRun runs
 * the opening and keeps its error for the line below.
 */
import { View } from 'react-native';
import type { ShippingDueRow } from '@/domain/records/shipping';
import { PillButton } from '@/shipping/widgets/pill-button';
import { FieldError } from '@/ui/fields/field-error';
import { openWhatsApp } from './open-whatsapp';
import { reminderWhatsApp, type ShareContext } from './share-context';
import { useShareRun } from './use-share-run';

interface PickupReminderProps {
  context: ShareContext;
  template: string;
  days: ShippingDueRow['days'];
  readonly: boolean;
}

/** Asks the customer to fetch the parcel. */
export function PickupReminder({ context, template, days, readonly }: PickupReminderProps) {
  // With a single action here, whatever is running marks the button as busy.
  const { busy, error, run } = useShareRun();
  return (
    <View style={{ alignItems: 'flex-end', gap: 6 }}>
      <PillButton
        kind="outline"
        icon="wa"
        label="ذكّر الزبون بالاستلام"
        disabled={readonly}
        busy={busy !== null}
        onPress={() => void run('wa', () => openWhatsApp(reminderWhatsApp({ ...context, template, days })))}
      />
      <FieldError message={error} />
    </View>
  );
}
