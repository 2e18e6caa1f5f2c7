/*
 * A button that copies a waybill and confirms it for a short while. A press awaits `onCopy`, and
 * only a true result leads to the haptic and the copied mark, which switches the icon, colour,
 * spoken label and extra text together.
 */
import { Pressable } from 'react-native';
import { touch } from '@/kit/text/layout';
import { copyText } from '@/platform/clipboard';
import { haptic } from '@/platform/haptics';
import { useBriefly } from '@/ui/hooks/use-briefly';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  waybill: string;
  /** Tells whether the waybill was copied. */
  onCopy?: (waybill: string) => Promise<boolean>;
}

export function WaybillCopy({ waybill, onCopy = copyText }: Props) {
  const { s, colors } = useTheme();
  // The waybill is passed along with the 1400 ms, tying the mark to the number it was set for.
  const [copied, markCopied] = useBriefly(1400, waybill);

  async function copyIt() {
    // On a false result the button keeps its copy icon and gives no haptic.
    if (!(await onCopy(waybill))) return;
    haptic('selection');
    markCopied();
  }

  return (
    <Pressable
      role="button"
      aria-label={copied ? 'تم النسخ' : 'نسخ رقم البوليصة'}
      onPress={copyIt}
      style={({ pressed }) => [
        s.row,
        {
          justifyContent: 'center',
          gap: 4,
          minWidth: touch,
          minHeight: touch,
          marginVertical: -8,
          opacity: pressed ? 0.6 : 1,
        },
      ]}
    >
      <Icon name={copied ? 'check' : 'copy'} size={18} color={copied ? colors.green : colors.primary} />
      {copied && <Text style={{ fontSize: 12, fontWeight: '700', color: colors.green }}>تم النسخ</Text>}
    </Pressable>
  );
}
