import { Pressable } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Puts the defaults into the draft. */
export const ResetLink = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    testID="prefs-reset"
    accessibilityHint="تعود الخيارات إلى الافتراضي ولا تُحفظ حتى تعتمدها"
    onPress={onPress}
    style={({ pressed }) => ({
      alignSelf: 'center',
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: 12,
      opacity: pressed ? 0.6 : 1,
    })}
  >
    <Text
      style={{
        fontWeight: '700',
        textAlign: 'center',
        textDecorationLine: 'underline',
        color: useTheme().colors.primary,
      }}
    >
      استعادة الافتراضي
    </Text>
  </Pressable>
);
