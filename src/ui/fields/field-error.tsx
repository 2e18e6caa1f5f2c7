import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** What is wrong with the field above; nothing while the message is empty. */
export function FieldError({ message = '' }: { message?: string }) {
  const { red } = useTheme().colors;
  if (message === '') return null;
  return (
    <Entrance distance={0}>
      <Text selectable role="alert" aria-live="assertive" style={{ fontSize: 13, color: red }}>
        {message}
      </Text>
    </Entrance>
  );
}
