/*
 * Shows the waybill, the carrier and the tracking link of a parcel, each under its own condition.
 * `BadgeDetails` decides from the spec and `open` what appears and draws nothing when no part
 * qualifies. Otherwise `DetailsIn` wraps the parts and may fade them in as it mounts.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import type { BadgeSpec } from './badge-rules';
import { WaybillCopy } from './waybill-copy';

interface Props {
  waybill?: string | null;
  company?: string | null;
  trackingUrl?: string | null;
  onTrack?: () => void;
  onCopy?: (waybill: string) => Promise<boolean>;
  spec: BadgeSpec;
  open: boolean;
  /** They may come in softly. */
  moves: boolean;
}

/** The parcel's number, who carries it and how to follow it, as far as the density shows them. */
export function BadgeDetails({ waybill, company, trackingUrl, onTrack, onCopy, spec, open, moves }: Props) {
  const { s } = useTheme();
  // Each part needs its value as well as room for it: compact shows the waybill at once, but the
  // company only when open.
  const showWaybill = waybill && (spec.waybillInline || open);
  const showCompany = company && (spec.companyInline || open);
  // Has no inline setting, so it needs `open`. The address just decides whether the link shows;
  // pressing it calls `onTrack`.
  const showTracking = trackingUrl && onTrack && open;
  // Leaving before `DetailsIn` takes it off the screen, so the next opening mounts it afresh and
  // plays its entrance. In compact density a waybill keeps it mounted, and the parts added on
  // opening appear without a fade.
  if (!showWaybill && !showCompany && !showTracking) return null;
  return (
    <DetailsIn moves={moves}>
      {showWaybill && (
        <View style={s.row}>
          <Text style={s.muted}>بوليصة</Text>
          <Text
            numberOfLines={1}
            ellipsizeMode="middle"
            aria-label={`رقم البوليصة ${waybill}`}
            style={{
              flexShrink: 1,
              minWidth: 96,
              fontSize: 15,
              fontWeight: '700',
              writingDirection: 'ltr',
              fontVariant: ['tabular-nums'],
            }}
          >
            {waybill}
          </Text>
          <WaybillCopy waybill={waybill} onCopy={onCopy} />
        </View>
      )}
      {showCompany && <Text numberOfLines={1} style={s.muted}>{`الشركة: ${company}`}</Text>}
      {showTracking && <TrackingButton onPress={onTrack} />}
    </DetailsIn>
  );
}

/**
 * The negative margins take 16 off the space it fills in the column, while the area to press keeps
 * the full `touch` height.
 */
function TrackingButton({ onPress }: { onPress: () => void }) {
  const { s, colors } = useTheme();
  return (
    <Pressable
      role="link"
      aria-label="تتبّع الشحنة"
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        { alignSelf: 'flex-end', gap: 6, height: touch, marginVertical: -8, opacity: pressed ? 0.6 : 1 },
      ]}
    >
      <Icon name="pin" size={16} color={colors.info} />
      <Text style={{ fontSize: 14, fontWeight: '700', color: colors.info }}>تتبّع الشحنة</Text>
    </Pressable>
  );
}

/** Comes in softly each time it is shown, and leaves at once. */
function DetailsIn({ moves, children }: { moves: boolean; children: ReactNode }) {
  const motion = useMotion();
  // Decided once, on mounting. With null the details stay a plain view, even if `moves` turns true
  // later.
  const [shown] = useState(() => (moves && motion ? new Animated.Value(0) : null));

  useEffect(() => {
    if (!shown) return;
    // If motion is switched off during the fade, the value jumps to 1, so the details do not stay
    // half transparent.
    if (motion) glide(shown, 1, shippingMotion.stage.in).start();
    else shown.setValue(1);
  }, [motion, shown]);

  if (!shown) return <View style={{ gap: 4 }}>{children}</View>;
  return (
    <Animated.View style={{ gap: 4, opacity: shown, transform: [{ translateY: between(shown, 6, 0) }] }}>
      {children}
    </Animated.View>
  );
}
