/*
 * Shows a reference as a button that copies it, then confirms this for a short while in place of
 * the reference.
 */
import { Pressable } from 'react-native';
import { isolated } from '@/domain/isolated';
import { rtlRow } from '@/kit/text/layout';
import { copyText } from '@/platform/clipboard';
import { useBriefly } from '@/ui/hooks/use-briefly';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The receipt's reference, which the administration asks for. */
export function CopyChip({ reference }: { reference: string }) {
  const { colors } = useTheme();
  // One flag drives the spoken label, icon, text, ink and fill, so they change together and go
  // back together.
  const [isCopied, showCopied] = useBriefly(1600);
  const ink = isCopied ? colors.green : colors.primary;
  return (
    <Pressable
      role="button"
      aria-label={isCopied ? 'نُسخ المرجع' : `نسخ المرجع ${reference}`}
      onPress={async () => {
        // The confirmation waits for a truthy result, so a copy reported as failed leaves the chip
        // as it was. What is copied is the bare reference, not the isolated form drawn in the
        // chip.
        if (await copyText(reference)) showCopied();
      }}
      style={({ pressed }) => [
        rtlRow,
        {
          minHeight: 48,
          gap: 8,
          paddingHorizontal: 14,
          borderRadius: 16,
          backgroundColor: isCopied ? colors.successFill : colors.soft,
          opacity: pressed ? 0.75 : 1,
        },
      ]}
    >
      <Icon name={isCopied ? 'check' : 'copy'} size={18} color={ink} />
      <Text style={{ fontSize: 14, fontWeight: '700', fontVariant: ['tabular-nums'], color: ink }}>
        {isCopied ? 'تم النسخ' : isolated(reference)}
      </Text>
    </Pressable>
  );
}
