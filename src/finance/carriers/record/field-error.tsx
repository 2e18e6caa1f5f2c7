import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** What is wrong with the field above it. */
export function FieldError({ text }: { text?: string }) {
  const { red } = useTheme().colors;
  return text ? <Text style={{ fontSize: 13, color: red }}>{text}</Text> : null;
}
