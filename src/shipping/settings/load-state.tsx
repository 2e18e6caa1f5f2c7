import { View } from 'react-native';
import { ListLoading } from '@/ui/loading/list-loading';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface LoadStateProps {
  isAsking: boolean;
  /** What is being loaded, for the screen reader. */
  label: string;
  error: string;
  /** Missing where another try cannot help. */
  onRetry?: () => unknown;
  testID: string;
}

/** Stands in place of settings that are not known yet. */
export function LoadState({ isAsking, label, error, onRetry, testID }: LoadStateProps) {
  const { red } = useTheme().colors;
  if (isAsking)
    return <ListLoading testID={`${testID}-loading`} label={label} count={2} lines={2} amount={false} />;
  return (
    <View testID={`${testID}-error`} style={{ gap: 10 }}>
      <Text role="alert" style={{ color: red }}>
        {error}
      </Text>
      {onRetry && <StateButton outline label="إعادة المحاولة" savingLabel="جارٍ التحميل…" onPress={onRetry} />}
    </View>
  );
}
