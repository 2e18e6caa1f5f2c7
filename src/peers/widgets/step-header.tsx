/*
 * Draws a row of numbered columns, one for each label, and marks the progress by colour. With
 * three labels and step 1, the first two columns have the primary underline, but only the second,
 * written as "2.", is bold and carries aria-current. The row is reversed, so the first label
 * stands at the far end of the layout direction.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface StepHeaderProps {
  /**
   * Each label is also the React key of its column, so no two may be equal.
   */
  labels: readonly string[];
  /** From 0. */
  step: number;
}

/** Where the captain stands on the way through a form. */
export function StepHeader({ labels, step }: StepHeaderProps) {
  const { colors } = useTheme();
  return (
    <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
      {labels.map((label, index) => (
        <View
          key={label}
          aria-current={index === step ? 'step' : undefined}
          style={{
            flex: 1,
            paddingBottom: 6,
            borderBottomWidth: 3,
            borderColor: index <= step ? colors.primary : colors.border,
          }}
        >
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.75}
            style={{
              fontSize: 13,
              fontWeight: index === step ? '700' : '400',
              textAlign: 'center',
              color: index === step ? colors.primary : colors.muted,
            }}
          >
            {`${index + 1}. ${label}`}
          </Text>
        </View>
      ))}
    </View>
  );
}
