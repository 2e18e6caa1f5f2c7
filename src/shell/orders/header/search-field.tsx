/*
 * Draws a search box that shows each letter at once but reports the text only after a pause.
 * useTyping keeps the typed text apart from the search that the parent knows: typing changes the
 * first, and a timer passes it on through onChange. The clear button takes the same path, so the
 * parent learns of it after the pause too.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface SearchFieldProps {
  search: string;
  onChange: (search: string) => void;
}

/** Milliseconds without a new letter until the list follows: the letters themselves must never wait for it. */
const PAUSE = 120;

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

/** What is typed shows at once, and is searched for at the next pause. */
function useTyping({ search, onChange }: SearchFieldProps) {
  const [known, setKnown] = useState(search);
  const [typed, setTyped] = useState(search);
  // A search changed from outside replaces the typed text during drawing, before the old one can
  // be painted. known must be set as well, or the condition would stay true and React would draw
  // without end.
  if (search !== known) {
    setKnown(search);
    setTyped(search);
  }
  // Lets the timer call the newest onChange without depending on it; a parent that passes a new
  // function at each drawing would otherwise restart the pause.
  const report = useEffectEvent(onChange);
  useEffect(() => {
    // Equal texts need no report, as at the first drawing or when a letter is typed and removed
    // within the pause.
    if (typed === search) return;
    const pause = setTimeout(() => report(typed), PAUSE);
    // A new letter cancels the pause before it: letters at 0, 50 and 100 ms give one report, at
    // about 220 ms.
    return () => clearTimeout(pause);
  }, [typed, search]);
  return { typed, setTyped };
}

/** Looks through the orders of every status. */
export function SearchField(props: SearchFieldProps) {
  const { colors, s } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const { typed, setTyped } = useTyping(props);
  return (
    <View style={[s.input, row, isFocused && { borderColor: colors.primary }]}>
      <Icon name="search" size={20} color={colors.muted} />
      <TextInput
        testID="orders-search"
        aria-label="بحث في الطلبات"
        placeholder="بحث بالاسم أو الموبايل أو الرقم"
        placeholderTextColor={colors.muted}
        autoCorrect={false}
        enterKeyHint="search"
        value={typed}
        onChangeText={setTyped}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={{
          flex: 1,
          minWidth: 0,
          minHeight: 48,
          paddingVertical: 0,
          fontSize: 15,
          fontFamily: s.input.fontFamily,
          color: colors.text,
          textAlign: 'right',
          writingDirection: 'rtl',
          outlineStyle: 'solid',
          outlineWidth: 0,
        }}
      />
      {typed !== '' && (
        <Pressable
          role="button"
          aria-label="مسح البحث"
          onPress={() => setTyped('')}
          style={{ width: 46, height: 46, alignItems: 'center', justifyContent: 'center' }}
        >
          <Icon name="x" size={18} color={colors.muted} />
        </Pressable>
      )}
    </View>
  );
}
