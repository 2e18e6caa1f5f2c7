/*
 * Stacks the transfer's picture above a ticket that fades in while sliding down 12 points. One
 * animated value, `shown`, drives both the opacity and the slide. The picture runs its own
 * animation, and both start over when a transfer turns accepted while it is on screen.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, View } from 'react-native';
import type { PeerTransferKind } from '@/domain/records/peer';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { Ticket } from '@/ui/controls/ticket';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';
import { landing, peerMotion, useForegroundMotion } from './peer-motion';
import { PeerTransferMark } from './peer-transfer-mark';

interface PeerReceiptRevealProps {
  kind: PeerTransferKind;
  accepted: boolean;
  children: ReactNode;
}

/** The picture of the transfer, and the receipt that drops out below it. */
export function PeerReceiptReveal({ kind, accepted, children }: PeerReceiptRevealProps) {
  const { colors } = useTheme();
  const { motion } = useForegroundMotion();
  // With motion it starts at 0, so the ticket doesn't flash in place before the effect runs.
  const shown = useAnimatedValue(motion ? 0 : 1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an acceptance is worth a new receipt
  useEffect(() => {
    // `accepted` is a dependency only to replay the drop. Without motion the value goes to 1, so
    // the ticket is never left invisible.
    shown.setValue(motion ? 0 : 1);
    if (!motion) return;
    const drop = glide(shown, 1, peerMotion.receipt, landing);
    drop.start();
    return () => drop.stop();
  }, [accepted, motion, shown]);

  return (
    <View style={{ gap: 12 }}>
      <PeerTransferMark kind={kind} phase={accepted ? 'accepted' : 'sent'} />
      <Animated.View style={{ opacity: shown, transform: [{ translateY: between(shown, -12, 0) }] }}>
        <Ticket style={{ borderWidth: 1.5, borderStyle: 'dashed', borderColor: colors.border }}>
          {children}
        </Ticket>
      </Animated.View>
    </View>
  );
}
