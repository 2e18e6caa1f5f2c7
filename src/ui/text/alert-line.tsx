/*
 * Draws a centred red message with the alert role, or nothing at all when the text is an empty
 * string.
 */
import { useTheme } from '@/ui/theme/use-theme';
import { Text } from './text';

/** Why the last attempt failed. */
export function AlertLine({ text, testID }: { text: string; testID?: string }) {
  const { red } = useTheme().colors;
  if (text === '') return null;
  return (
    <Text testID={testID} role="alert" style={{ color: red, textAlign: 'center' }}>
      {text}
    </Text>
  );
}
