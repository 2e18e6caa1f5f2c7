import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import type { Preferences } from '@/domain/preferences';
import { haptic } from '@/platform/haptics';
import { Button } from '@/ui/controls/button';
import { SwipeConfirm } from '@/ui/swipe/swipe-confirm';
import { HoldButton } from './hold-button';

interface HoldToConfirmProps {
  prefs: Pick<Preferences, 'deliveryHold' | 'haptics'>;
  /** What is confirmed, as a noun: it follows "اضغط مطوّلًا ل". */
  action: string;
  pendingLabel: string;
  /** The confirmed work is running; it must rise and fall after a confirmation. */
  pending: boolean;
  onConfirm: () => void;
  /** The caption of the holding form. */
  label?: string;
  disabled?: boolean;
  icon?: IconName;
  testID?: string;
}

/** Confirms what can't be taken back, with the gesture that the captain prefers. */
export function HoldToConfirm({
  prefs: { deliveryHold, haptics },
  action,
  pendingLabel,
  pending,
  onConfirm,
  label,
  disabled = false,
  icon = 'checkc',
  testID,
}: HoldToConfirmProps) {
  if (deliveryHold === 'swipe') {
    return (
      <View style={{ marginBottom: 8 }}>
        <SwipeConfirm
          label={`اسحب ل${action}`}
          {...{ pendingLabel, pending, disabled, haptics, onConfirm, testID }}
        />
      </View>
    );
  }
  if (deliveryHold === 'tap') {
    const confirm = () => {
      if (haptics) haptic('selection');
      onConfirm();
    };
    return (
      <Button
        label={pending ? pendingLabel : action}
        icon={icon}
        disabled={pending || disabled}
        onPress={confirm}
        testID={testID}
      />
    );
  }
  return (
    <HoldButton
      seconds={Number(deliveryHold)}
      caption={pending ? pendingLabel : (label ?? `اضغط مطوّلًا ل${action}`)}
      {...{ action, haptics, pending, disabled, icon, onConfirm, testID }}
    />
  );
}
