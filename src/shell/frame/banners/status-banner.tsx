/*
 * Shows a strip while the host is read-only or has an error, and calls refreshData when pressed.
 */
import { Pressable } from 'react-native';
import type { FrameHost } from '@/shell/host/use-host';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Says why the records may be old; a press tries again. */
export function StatusBanner({ host }: { host: FrameHost }) {
  const { colors } = useTheme();
  const { readonly, error, refreshData } = host;
  if (!readonly && !error) return null;

  // With both at once, read-only sets the colours but the error sets the words. An empty error
  // falls back to the offline text.
  const look = readonly
    ? { fill: colors.warningFill, ink: colors.warning }
    : { fill: colors.dangerFill, ink: colors.red };
  return (
    <Pressable
      testID="status-banner"
      role="button"
      onPress={refreshData}
      style={{
        minHeight: 44,
        justifyContent: 'center',
        paddingVertical: 8,
        paddingHorizontal: 16,
        backgroundColor: look.fill,
      }}
    >
      <Text style={{ fontSize: 14, fontWeight: '700', textAlign: 'center', color: look.ink }}>
        {error || 'وضع القراءة دون اتصال — اضغط لإعادة الاتصال'}
      </Text>
    </Pressable>
  );
}
