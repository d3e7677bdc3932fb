import AsyncStorage from "@react-native-async-storage/async-storage";

/** Looks up what the device keeps under a key: in a browser at once, as the app's code still loads. */
export function peekStored(key: string, onValue: (value: string | null) => void) {
  AsyncStorage.getItem(key).then(onValue, () => {});
}
