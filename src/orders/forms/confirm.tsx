/*
 * Asks a question with a confirming and a cancelling button and leaves the consequences of both to
 * the caller. It holds no state: the caller reports progress through pending and a failure through
 * error, then takes the question away itself.
 */
import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ConfirmProps {
  message: string;
  confirm: () => void;
  cancel: () => void;
  label?: string;
  /**
   * Changes the icon and the colours only; both buttons behave the same.
   */
  danger?: boolean;
  /**
   * Disables both buttons, so while the caller keeps it set the change can be neither started
   * twice nor cancelled from here.
   */
  pending?: boolean;
  /**
   * Shown between the message and the buttons, which become usable again once pending is cleared,
   * so the user can retry.
   */
  error?: string;
}

/** The question before a change that is hard to take back. */
export function Confirm({
  message,
  confirm,
  cancel,
  label = 'تأكيد',
  danger = false,
  pending = false,
  error = '',
}: ConfirmProps) {
  const { colors, s } = useTheme();
  return (
    <View style={{ gap: 16, alignItems: 'center' }}>
      <View
        style={{
          width: 72,
          height: 72,
          borderRadius: 36,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: danger ? colors.dangerFill : colors.soft,
        }}
      >
        <Icon name={danger ? 'xc' : 'checkc'} size={38} color={danger ? colors.red : colors.primary} />
      </View>
      <Text style={{ fontSize: 18, textAlign: 'center' }}>{message}</Text>
      <AlertLine text={error} />
      <View style={[s.row, { alignSelf: 'stretch', alignItems: 'flex-start', gap: 10 }]}>
        <Button
          label={label}
          color={danger ? colors.dangerAction : undefined}
          disabled={pending}
          onPress={confirm}
          style={{ flex: 1 }}
        />
        <Button label="إلغاء" outline disabled={pending} onPress={cancel} style={{ flex: 1 }} />
      </View>
    </View>
  );
}
