import { Alert } from 'react-native';

export interface Question {
  title: string;
  message: string;
  confirm: string;
  cancel: string;
}

/** Asks in a dialog of the system; closing it counts as cancelling. */
export const confirmAlert = ({ title, message, confirm, cancel }: Question): Promise<boolean> =>
  new Promise((resolve) => {
    Alert.alert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: confirm, onPress: () => resolve(true) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    );
  });
