/*
 * Holds the look and the small building blocks of the training screens. The text, field, button
 * and row components draw on one palette and one style sheet, so a change there reaches all of
 * them. They keep no state: values come in as props and changes go out through callbacks.
 */
import type { ReactNode } from 'react';
import { Text as PlainText, Pressable, StyleSheet, TextInput, type TextProps, View } from 'react-native';
import { fonts } from '@/platform/fonts';

/** The training has colours of its own, so that nobody takes it for the working day. */
export const colors = {
  page: '#EEF4EA',
  card: '#FFFFFF',
  border: '#D5E0CF',
  ink: '#17301F',
  soft: '#DDEBD6',
  green: '#17492D',
  red: '#9E2A1B',
};

/**
 * The field style has its own font and colour because a TextInput does not take them from
 * LineText. The code style is laid over it and replaces its size and alignment.
 */
const styles = StyleSheet.create({
  text: { color: colors.ink, fontFamily: fonts.regular, fontSize: 15, lineHeight: 26, textAlign: 'right' },
  field: {
    minHeight: 52,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    paddingHorizontal: 14,
    color: colors.ink,
    fontFamily: fonts.regular,
    fontSize: 16,
    textAlign: 'left',
  },
  code: { fontSize: 27, letterSpacing: 6, textAlign: 'center' },
  button: {
    minHeight: 50,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 18,
  },
});

/**
 * The caller's style comes last and so wins over the base, for example a fontSize of 13 over 15.
 * The line height stays 26 unless it is given too.
 */
export const LineText = ({ style, ...props }: TextProps) => (
  <PlainText {...props} style={[styles.text, style]} />
);

/**
 * The bold font sits between the base style and the caller's, so it replaces the regular font and
 * can itself be replaced.
 */
export const BoldText = ({ style, ...props }: TextProps) => (
  <LineText {...props} style={[{ fontFamily: fonts.bold }, style]} />
);

/**
 * Spread into the TextInput by kind. The lengths of 10 and 6 are the same ones that the number and
 * code steps wait for, so each pair must change together.
 */
const kinds = {
  phone: { inputMode: 'numeric', maxLength: 10, autoComplete: 'off' },
  password: { secureTextEntry: true, maxLength: 128, autoComplete: 'password' },
  code: { inputMode: 'numeric', maxLength: 6, autoComplete: 'one-time-code' },
  quantity: { inputMode: 'numeric', maxLength: 2, autoComplete: 'off' },
} as const;

interface FieldProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
  kind: keyof typeof kinds;
  disabled: boolean;
}

/**
 * The visible label is a separate text, so it is given to the input as its aria-label as well.
 */
export const Field = ({ label, value, onChange, kind, disabled }: FieldProps) => (
  <View style={{ gap: 4 }}>
    <BoldText style={{ fontSize: 13 }}>{label}</BoldText>
    <TextInput
      {...kinds[kind]}
      aria-label={label}
      value={value}
      onChangeText={onChange}
      editable={!disabled}
      style={[styles.field, kind === 'code' && styles.code]}
    />
  </View>
);

interface ActionProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  secondary?: boolean;
}

/**
 * One flag blocks the press, tells assistive technology and fades the button to 0.55.
 */
export const Action = ({ label, onPress, disabled = false, secondary = false }: ActionProps) => (
  <Pressable
    role="button"
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={[
      styles.button,
      { backgroundColor: secondary ? colors.soft : colors.green, opacity: disabled ? 0.55 : 1 },
    ]}
  >
    <BoldText style={{ color: secondary ? colors.green : '#fff', textAlign: 'center' }}>{label}</BoldText>
  </Pressable>
);

/**
 * The reversed direction puts the text on the right and the children on the left. The text may
 * shrink, so a long name wraps and leaves the button its room.
 */
export const Row = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View
    style={{
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 10,
      minHeight: 50,
      borderTopWidth: 1,
      borderTopColor: colors.border,
      paddingTop: 8,
    }}
  >
    <LineText style={{ flexShrink: 1 }}>{text}</LineText>
    {children}
  </View>
);
