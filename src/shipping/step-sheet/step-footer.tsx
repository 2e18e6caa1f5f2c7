/*
 * Draws the button that submits a step, the reason of a failed attempt above it and a hint about a
 * slow connection below. `phase` drives the waiting: while it is 'saving', one boolean feeds two
 * delayed flags, the first for the logo and its announcement, the second for the hint. No saving
 * is done here; a press goes to `onPress`.
 */
import { useEffect } from 'react';
import { type Animated, View } from 'react-native';
import type { ShippingOp } from '@/domain/shipping/steps';
import { announce } from '@/platform/announcements';
import { useDelayedFlag } from '@/ui/loading/use-delayed-flag';
import { Entrance } from '@/ui/motion/entrance';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { FooterButton } from './footer-button';
import type { StepPhase } from './step-phase';
import { opFooterLabels } from './step-texts';

interface StepFooterProps {
  op: ShippingOp;
  /** The captain has looked everything over. */
  isFinal: boolean;
  phase: StepPhase;
  /** Why the last attempt failed. */
  message: string;
  readonly: boolean;
  /** A photo is on its way. */
  isUploading: boolean;
  shake: Animated.Value;
  onPress: () => void;
}

/**
 * Read-only comes first, so it also replaces the label of the last look. Otherwise 'deliver' reads
 * 'متابعة' on its form and 'تأكيد نهائي' once `isFinal` is set.
 */
function labelOf({ readonly, isFinal, op }: StepFooterProps): string {
  if (readonly) return 'للقراءة فقط (لا اتصال)';
  return isFinal ? 'تأكيد نهائي' : opFooterLabels[op];
}

/** Records the step, and says what became of the last attempt. */
export function StepFooter(props: StepFooterProps) {
  const { phase, message, readonly, isUploading, shake, onPress } = props;
  const { colors, s } = useTheme();
  const isSaving = phase === 'saving';
  const showLogo = useDelayedFlag(isSaving);
  const isSlow = useDelayedFlag(isSaving, shippingMotion.slowHint, 0);
  // Depends on the flag alone, so the text is spoken when the logo appears and not again on the
  // renders in between.
  useEffect(() => {
    if (showLogo) announce('جارٍ حفظ الخطوة');
  }, [showLogo]);
  return (
    <View style={{ gap: 8 }}>
      {message !== '' && (
        <Entrance key={message} distance={0}>
          <Text role="alert" aria-live="assertive" style={{ textAlign: 'center', color: colors.red }}>
            {message}
          </Text>
        </Entrance>
      )}
      <FooterButton
        label={labelOf(props)}
        phase={phase}
        showLogo={showLogo}
        disabled={readonly || isUploading}
        shakeX={shake}
        onPress={onPress}
      />
      {isSlow && isSaving && (
        <Text aria-live="polite" style={[s.muted, { textAlign: 'center' }]}>
          الاتصال بطيء، ننتظر الخادم…
        </Text>
      )}
    </View>
  );
}
