import { useState } from 'react';
import { View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import type { Order } from '@/domain/records/order';
import type { ShippingDueRow, ShippingStage } from '@/domain/records/shipping';
import { rtlRow } from '@/kit/text/layout';
import { RoundToggle } from '@/ui/controls/round-toggle';
import { Pill } from '@/ui/pills/pill';
import { BadgeDetails } from './badge-details';
import { badgeSpec, contactChip, dueChip } from './badge-rules';
import { JourneyBar } from './journey-bar';
import { StagePill } from './stage-pill';
import { useStageSwap } from './use-stage-swap';

interface Props {
  /** Tells the parcel from the one before it: nothing moves from one to the other. */
  of?: number;
  stage: ShippingStage;
  waybill?: string | null;
  density: Preferences['cardDensity'];
  /** The width of the window, counted in text of normal size. */
  room: number;
  /** Given together with `onToggle` when the details are opened from outside. */
  expanded?: boolean;
  onToggle?: () => void;
  company?: string | null;
  /** The badge may move. */
  visible?: boolean;
  trackingUrl?: string | null;
  onTrack?: () => void;
  /** Tells whether the waybill was copied. */
  onCopy?: (waybill: string) => Promise<boolean>;
  contact?: Order['shipping_contact'];
  due?: ShippingDueRow | null;
}

/** Where a parcel is that a carrier delivers. */
export function ShippingBadge(props: Props) {
  const { of, stage, waybill, company, density, visible = true } = props;
  const { shown, style, leaving } = useStageSwap(stage, of);
  const [ownOpen, setOwnOpen] = useState(false);
  const spec = badgeSpec(density, props.room);
  const dense = density === 'dense';
  const open = props.expanded ?? ownOpen;
  const hasDetails = Boolean(waybill || company || props.trackingUrl);
  const due = dueChip(props.due, stage);
  const contact = stage === 'awaiting_confirmation' ? contactChip(props.contact) : null;
  return (
    <View style={{ gap: dense ? 4 : 6 }}>
      <View style={{ ...rtlRow, flexWrap: 'wrap', gap: 6 }}>
        <StagePill {...{ stage: shown, style, leaving, spec, dense, visible, waybill, company }} />
        {due && <Pill {...due} />}
        {contact && <Pill {...contact} spoken={`آخر تواصل: ${contact.label}`} />}
        {spec.toggle && hasDetails && (
          <RoundToggle
            open={open}
            label={open ? 'إخفاء تفاصيل الشحنة' : 'إظهار تفاصيل الشحنة'}
            onPress={props.onToggle ?? (() => setOwnOpen(!open))}
          />
        )}
      </View>
      {spec.bar > 0 && <JourneyBar of={of} stage={stage} shown={shown} height={spec.bar} />}
      <BadgeDetails
        {...props}
        spec={spec}
        open={!spec.toggle || (open && hasDetails)}
        // Those of a card further down come with it, unless they are asked for.
        moves={visible || (spec.toggle && open)}
      />
    </View>
  );
}
