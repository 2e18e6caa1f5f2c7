import { useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { useTyped } from '@/kit/text/use-typed';
import { Icon } from '@/ui/icons/icon';
import { useFollower } from '@/ui/motion/use-follower';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';
import { ClearButton } from './clear-button';

interface SearchFieldProps {
  /** What a screen reader says; stands in the empty field unless there is a `placeholder`. */
  label: string;
  placeholder?: string;
  value: string;
  onChange: (text: string) => void;
  /** Milliseconds without a new letter until it is told, where the letters would have to wait for a long list. */
  pause?: number;
  maxLength?: number;
  autoFocus?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The server refuses a longer search. */
const LONGEST = 200;

/** In a browser a writing direction turns the row around. */
const row = {
  flexDirection: 'row-reverse',
  writingDirection: 'ltr',
  alignItems: 'center',
  gap: 8,
  minHeight: 50,
  paddingVertical: 0,
  paddingLeft: 2,
} as const;

/** Lies on the frame of the field. */
const focusFrame = {
  position: 'absolute',
  top: -1,
  bottom: -1,
  left: -1,
  right: -1,
  borderWidth: 1,
  borderRadius: 14,
  pointerEvents: 'none',
} as const;

/** What is typed shows at once, and is told at the next pause. */
function useTyping({ value, onChange, pause = 0 }: SearchFieldProps) {
  const [typed, setTyped] = useTyped(value);
  const tell = useEffectEvent(onChange);
  useEffect(() => {
    if (pause === 0 || typed === value) return;
    const timer = setTimeout(() => tell(typed), pause);
    return () => clearTimeout(timer);
  }, [typed, value, pause]);

  const type = (text: string) => {
    setTyped(text);
    // Nothing more is coming when it was emptied.
    if (pause === 0 || text === '') onChange(text);
  };
  return { typed, type, finish: () => onChange(typed) };
}

/** How wide the letters of a hint are on average, for a font size of 1. */
const LETTER = 0.4;

/** A hint that is cut at its end hides what can be searched for: where it does not fit, it gets smaller letters. */
function useHintSize(hint: string, size: number) {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return { hintSize: Math.min(size, width / (LETTER * hint.length)), onLayout };
}

export function SearchField(props: SearchFieldProps) {
  const {
    label,
    placeholder = label,
    maxLength = LONGEST,
    autoFocus,
    disabled = false,
    style,
    testID,
  } = props;
  const { colors, s } = useTheme();
  const size = 15 * useTextScale();
  const { hintSize, onLayout } = useHintSize(placeholder, size);
  const [isFocused, setFocused] = useState(false);
  const { typed, type, finish } = useTyping(props);
  return (
    <View style={[s.input, row, disabled && { opacity: 0.6 }, style]}>
      <Icon name="search" size={20} color={colors.muted} />
      <TextInput
        testID={testID}
        aria-label={label}
        placeholder={placeholder}
        placeholderTextColor={colors.muted}
        autoCorrect={false}
        autoFocus={autoFocus}
        enterKeyHint="search"
        maxLength={maxLength}
        editable={!disabled}
        value={typed}
        onChangeText={type}
        onSubmitEditing={finish}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onLayout={onLayout}
        style={{
          flex: 1,
          minWidth: 0,
          minHeight: 48,
          paddingVertical: 0,
          fontSize: typed === '' ? hintSize : size,
          fontFamily: s.input.fontFamily,
          color: colors.text,
          textAlign: 'right',
          writingDirection: 'rtl',
          outlineStyle: 'solid',
          outlineWidth: 0,
        }}
      />
      <ClearButton isNeeded={typed !== '' && !disabled} onPress={() => type('')} />
      <FocusFrame isOn={isFocused} />
    </View>
  );
}

/** Fades in over the frame of a field that is written in. */
function FocusFrame({ isOn }: { isOn: boolean }) {
  const { primary } = useTheme().colors;
  const opacity = useFollower(isOn ? 1 : 0, { duration: 160 });
  return opacity && <Animated.View style={[focusFrame, { borderColor: primary, opacity }]} />;
}
