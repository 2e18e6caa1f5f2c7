import * as Notifications from 'expo-notifications';

export interface Channel {
  id: string;
  name: string;
  /** Milliseconds of rest and vibration, in turn. */
  vibration: number[];
  /** Colour of the phone's signal light. */
  light: string;
}

// A message that the system showed by itself carries its data in what Firebase delivered.
function dataOf({ request }: Notifications.Notification): unknown {
  const { content, trigger } = request;
  const delivered = trigger !== null && 'remoteMessage' in trigger ? trigger.remoteMessage : undefined;
  return { ...(delivered && { remoteMessage: delivered }), ...content.data };
}

/** A notification that the captain tapped. */
export interface OpenedNotification {
  /** Tells it from every other. */
  id: string;
  data: unknown;
}

const openedOf = ({ notification }: Notifications.NotificationResponse): OpenedNotification => ({
  id: notification.request.identifier,
  data: dataOf(notification),
});

/** Push messages through Firebase, and what the phone shows of them. */
export const notifications = {
  /** While the captain looks at the application, a message shows nothing and makes no sound. */
  hideInForeground(): void {
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: false,
        shouldShowList: false,
        shouldPlaySound: false,
        shouldSetBadge: false,
      }),
    });
  },
  /** "granted", "denied" or "undetermined". */
  permission: async (): Promise<string | null> => (await Notifications.getPermissionsAsync()).status,
  requestPermission: async (): Promise<string | null> =>
    (await Notifications.requestPermissionsAsync()).status,
  /** Names this installation to Firebase. */
  token: async (): Promise<string> => String((await Notifications.getDevicePushTokenAsync()).data),
  async createChannel({ id, name, vibration, light }: Channel): Promise<void> {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      importance: Notifications.AndroidImportance.HIGH,
      vibrationPattern: vibration,
      lightColor: light,
    });
  },
  dismissAll: (): Promise<void> => Notifications.dismissAllNotificationsAsync(),
  /** Messages that arrive while the application runs. */
  onReceived(listener: (data: unknown) => void): () => void {
    const subscription = Notifications.addNotificationReceivedListener((message) =>
      listener(dataOf(message)),
    );
    return () => subscription.remove();
  },
  /** Notifications that the captain taps. */
  onOpened(listener: (opened: OpenedNotification) => void): () => void {
    const subscription = Notifications.addNotificationResponseReceivedListener((response) =>
      listener(openedOf(response)),
    );
    return () => subscription.remove();
  },
  /**
   * The notification that started the application; null when none did. Android tells it again when it restores an
   * application that it had ended, hours later.
   */
  async lastOpened(): Promise<OpenedNotification | null> {
    const response = Notifications.getLastNotificationResponse();
    return response ? openedOf(response) : null;
  },
};
