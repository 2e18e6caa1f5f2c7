/*
 * Renders centred red text with the alert role, or nothing when there is no text to show.
 */
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Why the last attempt failed. */
export function AlertLine({ text }: { text: string }) {
  const { red } = useTheme().colors;
  if (text === '') return null;
  return (
    <Text role="alert" style={{ color: red, textAlign: 'center' }}>
      {text}
    </Text>
  );
}
