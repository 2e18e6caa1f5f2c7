/*
 * Takes a waybill number and marks it with a green frame and a check once it passes and typing has
 * paused. The parent holds the text; useAccepted decides from it whether the number counts as
 * accepted, and useDrawn turns that into the value behind frame and check. Acceptance changes only
 * the look and the spoken label of the field and is not reported to the parent.
 */
import { useEffect, useState } from 'react';
import { Animated, type TextStyle, View } from 'react-native';
import { normalizeWaybill, waybillOk } from '@/domain/shipping/step-form';
import { FieldLabel } from '@/shipping/widgets/field-label';
import { FieldError } from '@/ui/fields/field-error';
import { TextField } from '@/ui/fields/text-field';
import { useTheme } from '@/ui/theme/use-theme';
import { AnimatedCheck } from './animated-check';
import { useDrawn } from './use-drawn';

interface WaybillFieldProps {
  value: string;
  error: string;
  locked: boolean;
  onChange: (text: string) => void;
}

/**
 * Applied only when there is text. The left padding keeps digits clear of the check, which ends at
 * 38: border 2, padding 12 and mark 24.
 */
const number: TextStyle = {
  paddingLeft: 44,
  textAlign: 'left',
  writingDirection: 'ltr',
  fontVariant: ['tabular-nums'],
};

/** Milliseconds without another letter until a number looks complete. */
const PAUSE = 250;

/**
 * Spaces go first, wherever they stand: `AB 12 3` reaches normalizeWaybill as `AB123`.
 */
const withoutSpaces = (text: string): string => normalizeWaybill(text.replace(/\s/g, ''));

/**
 * Stores the accepted text itself, not a flag. An edit therefore withdraws the acceptance in the
 * same render, without a reset, and a return to that text restores it at once.
 */
function useAccepted(value: string): boolean {
  const [accepted, setAccepted] = useState('');
  useEffect(() => {
    if (!waybillOk(value)) return;
    const timer = setTimeout(() => setAccepted(value), PAUSE);
    // Another letter within the pause cancels the pending acceptance.
    return () => clearTimeout(timer);
  }, [value]);
  // At the start both strings are empty and would match, hence the first check.
  return value !== '' && accepted === value;
}

/** The carrier's number of the parcel, as it stands on the notice. */
export function WaybillField({ value, error, locked, onChange }: WaybillFieldProps) {
  const { green } = useTheme().colors;
  const isAccepted = useAccepted(value);
  const drawn = useDrawn(isAccepted);
  return (
    <View>
      <FieldLabel label="رقم البوليصة" />
      <View>
        <TextField
          testID="shipping-waybill"
          label={isAccepted ? 'رقم البوليصة، مقبول' : 'رقم البوليصة'}
          accessibilityHint="من وصل شركة الشحن، 3 خانات على الأقل"
          placeholder="رقم البوليصة من وصل الشركة"
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={60}
          value={value}
          filter={withoutSpaces}
          onChange={onChange}
          error={error !== ''}
          locked={locked}
          // The hint is Arabic: it begins where every other one does.
          style={value !== '' && number}
        />
        {error === '' && (
          <Animated.View
            style={{
              position: 'absolute',
              inset: 0,
              justifyContent: 'center',
              paddingLeft: 12,
              borderWidth: 2,
              borderRadius: 14,
              borderColor: green,
              opacity: drawn,
              pointerEvents: 'none',
            }}
          >
            <AnimatedCheck progress={drawn} color={green} />
          </Animated.View>
        )}
      </View>
      <FieldError message={error} />
    </View>
  );
}
