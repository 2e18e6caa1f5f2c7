import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  /** Why the last load failed; empty when it did not. */
  error: string;
  isAsking: boolean;
  onRetry: () => unknown;
  /** Puts the error into words of its own. */
  say?: (error: string) => string;
  /** On a ground of its own, where it stands among cards. */
  boxed?: boolean;
  /** What stands here while nothing has failed. */
  children?: ReactNode;
}

/** Lets a button wait for a load that is told by its state alone. */
function useRetry({ error, isAsking, onRetry }: Props) {
  const attempt = useRef<{ done: () => void; fail: (failure: Error) => void }>(undefined);
  useEffect(() => {
    if (isAsking || !attempt.current) return;
    const { done, fail } = attempt.current;
    attempt.current = undefined;
    if (error === '') done();
    else fail(new Error(error));
  }, [isAsking, error]);

  return () =>
    new Promise<void>((done, fail) => {
      attempt.current = { done, fail };
      onRetry();
    });
}

/** Why something could not be loaded, and another try. It stays until that try has ended, so that nothing jumps. */
export function LoadFailure(props: Props) {
  const { error, isAsking, say = String, boxed = false, children } = props;
  const { colors } = useTheme();
  const [tried, setTried] = useState('');
  if (!isAsking && tried !== '') setTried('');
  const retry = useRetry(props);
  const reason = error || tried;
  if (reason === '') return children;

  const box = { padding: 14, borderRadius: 16, backgroundColor: colors.dangerFill };
  return (
    <View style={[{ gap: 10 }, boxed && box]}>
      <Text role="alert" style={{ fontWeight: boxed ? '700' : '400', color: colors.red }}>
        {say(reason)}
      </Text>
      <StateButton
        outline
        label="إعادة المحاولة"
        savingLabel="جارٍ التحميل…"
        onPress={() => {
          setTried(error);
          return retry();
        }}
      />
    </View>
  );
}
