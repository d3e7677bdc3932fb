import type { PushMessage } from "@/platform/push";

/** The names of the events that the app's parts tell each other. */
export const DeviceEvent = {
  /** A push message that came while the app was open. */
  FCM: "fcm_message",
} as const;

interface Events {
  [DeviceEvent.FCM]: PushMessage;
}

type Listener<Name extends keyof Events> = (value: Events[Name]) => void;

const listeners: { [Name in keyof Events]: Set<Listener<Name>> } = {
  [DeviceEvent.FCM]: new Set(),
};

export const deviceEvents = {
  emit<Name extends keyof Events>(name: Name, value: Events[Name]) {
    [...listeners[name]].forEach((listener) => listener(value));
  },

  /** Listens until the returned function is called. */
  on<Name extends keyof Events>(name: Name, listener: Listener<Name>) {
    listeners[name].add(listener);
    return () => void listeners[name].delete(listener);
  },
};
