/*
 * Draws the button that records a step and lets the phase choose its colours, text and mark. The
 * parent owns the phase; nothing here starts or times a save. While saving and after an error a
 * fixed text replaces the label, for screen readers too.
 */
import { Animated, Pressable } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';
import type { StepPhase } from './step-phase';

interface FooterButtonProps {
  label: string;
  /** Nothing depends on it any more. */
  quiet?: boolean;
  phase: StepPhase;
  /** The save takes long enough to show that it runs. */
  showLogo?: boolean;
  disabled?: boolean;
  /** Sideways offset. */
  shakeX?: Animated.Value;
  onPress: () => void;
}

/**
 * A phase without an entry here falls back to the label that the parent gave.
 */
const texts: Partial<Record<StepPhase, string>> = {
  saving: 'جارٍ الحفظ…',
  error: 'تعذّر — أعد المحاولة',
};

/**
 * The order of the checks matters: an error outranks `quiet`, so a failed save takes the danger
 * colour even on a quiet button.
 */
function faceOf({ dangerAction, action, text, border }: Palette, phase: StepPhase, quiet: boolean) {
  if (phase === 'error') return { fill: dangerAction, frame: dangerAction, ink: '#fff' };
  if (quiet) return { fill: 'transparent', frame: border, ink: text };
  return { fill: action, frame: action, ink: '#fff' };
}

/**
 * An error gets a cross, a running save the logo or an hourglass, and other phases no mark.
 * showLogo is read only while saving, so it has no effect in another phase.
 */
function PhaseMark({ phase, showLogo, ink }: { phase: StepPhase; showLogo: boolean; ink: string }) {
  if (phase === 'error') return <Icon name="xc" size={20} color={ink} />;
  if (phase !== 'saving') return null;
  if (showLogo) return <OlvessaLogoLoader variant="save" size={24} label="جارٍ حفظ الخطوة" />;
  return <Icon name="hourglass" size={20} color={ink} />;
}

/** Records the step, and shows on its own face how that goes. */
export function FooterButton({
  label,
  quiet = false,
  phase,
  showLogo = false,
  disabled = false,
  shakeX,
  onPress,
}: FooterButtonProps) {
  const { fill, frame, ink } = faceOf(useTheme().colors, phase, quiet);
  const text = texts[phase] ?? label;
  const isSaving = phase === 'saving';
  // The disabled state wins over a press: it gives opacity 0.5, a press otherwise 0.85, and a
  // press during a save leaves the face at 1.
  return (
    <Animated.View style={shakeX && { transform: [{ translateX: shakeX }] }}>
      <Pressable
        testID="shipping-footer"
        role="button"
        aria-label={text}
        aria-busy={isSaving}
        aria-disabled={disabled || isSaving}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => ({
          ...rtlRow,
          justifyContent: 'center',
          gap: 10,
          minHeight: 52,
          paddingHorizontal: 20,
          paddingVertical: 6,
          borderWidth: 1,
          borderRadius: 26,
          borderColor: frame,
          backgroundColor: fill,
          opacity: disabled ? 0.5 : pressed && !isSaving ? 0.85 : 1,
        })}
      >
        <PhaseMark phase={phase} showLogo={showLogo} ink={ink} />
        <Text numberOfLines={2} style={{ fontSize: 16, fontWeight: '700', textAlign: 'center', color: ink }}>
          {text}
        </Text>
      </Pressable>
    </Animated.View>
  );
}
