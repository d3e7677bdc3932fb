import * as Notifications from "expo-notifications";

interface Channel {
  id: string;
  /** What the phone's settings call it. */
  name: string;
  /** A sound file that ships with the app. */
  sound: string;
}

const asked = {
  allowAlert: true,
  allowBadge: true,
  allowSound: true,
  allowDisplayInCarPlay: true,
  allowCriticalAlerts: true,
  allowProvisional: true,
  provideAppNotificationSettings: true,
};

/** How the phone shows what the app has to say. */
export const notifications = {
  /** Also when an iPhone only lets them in quietly. */
  async areAllowed() {
    const { granted, ios } = await Notifications.getPermissionsAsync();
    return granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
  },

  async ask() {
    await Notifications.requestPermissionsAsync({ ios: asked });
  },

  /** Takes away what the phone still shows of earlier messages. */
  async dismissAll() {
    await Notifications.dismissAllNotificationsAsync();
  },

  /** Makes a kind of urgent message with a sound of its own. Only Android has them. */
  async createChannel({ id, name, sound }: Channel) {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      sound,
      importance: Notifications.AndroidImportance.MAX,
      enableVibrate: true,
      vibrationPattern: [0, 250, 250, 250],
    });
  },
};
