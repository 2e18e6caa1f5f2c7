/*
 * Draws a right-to-left search box whose text belongs to the caller: each change goes out through
 * `onType` and shows only once it comes back as `query`. The one thing kept here is the focus,
 * which thickens and colours the frame. The button that clears is there only while there is text.
 */
import { useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';
import { Cross, Magnifier } from '@/kit/place/glyphs';
import { rtlRow } from '@/kit/text/layout';
import { useType } from '@/kit/text/use-type';

interface Props {
  query: string;
  /**
   * Also serves as the spoken label, so it has to make sense on its own once typed text covers it.
   */
  placeholder: string;
  onType: (text: string) => void;
  /**
   * Has to lead to an empty `query`, since the field does not empty itself.
   */
  onClear: () => void;
}

/**
 * The clearing button is 28 wide, and a `hitSlop` of 10 on each side makes 48 to touch without
 * making the row taller.
 */
export function SearchField({ query, placeholder, onType, onClear }: Props) {
  const { theme, px } = useType();
  // Follows the input's own events, so the frame is also right when the focus leaves for a reason
  // outside this field.
  const [isFocused, setFocused] = useState(false);
  const { brand, fieldLine, ink, inkSoft, surfaceAlt } = theme;
  return (
    <View
      style={[
        rtlRow,
        {
          gap: 10,
          minHeight: 52,
          paddingHorizontal: 14,
          borderWidth: isFocused ? 2 : 1.5,
          borderColor: isFocused ? brand : (fieldLine ?? inkSoft),
          borderRadius: theme.radius.md,
        },
      ]}
    >
      <Magnifier color={inkSoft} />
      <TextInput
        value={query}
        onChangeText={onType}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        placeholder={placeholder}
        placeholderTextColor={inkSoft}
        aria-label={placeholder}
        returnKeyType="search"
        autoCorrect={false}
        autoCapitalize="none"
        maxLength={60}
        maxFontSizeMultiplier={1.25}
        selectionColor={brand}
        style={{
          flex: 1,
          minWidth: 0,
          outlineStyle: 'solid', // the frame around it shows the focus
          outlineWidth: 0,
          alignSelf: 'stretch',
          padding: 0,
          textAlign: 'right',
          writingDirection: 'rtl',
          fontSize: px(16),
          fontFamily: theme.font.regular,
          color: ink,
        }}
      />
      {query ? (
        <Pressable
          role="button"
          aria-label="مسح البحث"
          hitSlop={10}
          onPress={onClear}
          style={{
            width: 28,
            height: 28,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 14,
            backgroundColor: surfaceAlt,
          }}
        >
          <Cross color={inkSoft} size={16} />
        </Pressable>
      ) : null}
    </View>
  );
}
