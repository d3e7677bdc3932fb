import { useEffect, useSyncExternalStore } from "react";
import { useWindowDimensions, View } from "react-native";

import { WindowOverlay } from "@/platform/WindowOverlay";

import { toastStore } from "./feedback";
import { Toast } from "./Toast";
import { useHeaderRoom } from "./useHeaderRoom";

/** Draws the toasts of `showToast` above everything. */
export function FeedbackHost() {
  useEffect(() => () => toastStore.remove(toastStore.get()), []);
  // Below the header, so that its back button stays free.
  return <ShownToast headerRoom={useHeaderRoom()} />;
}

/** Android's modals cover the host outside them, so each modal shows the toast itself. */
export function ShownToast({ headerRoom = 0 }: { headerRoom?: number }) {
  const { height } = useWindowDimensions();
  const toast = useSyncExternalStore(toastStore.subscribe, toastStore.get);

  if (!toast) return null;
  const { id, onEnd, ...message } = toast;
  const isBelowHeader = headerRoom > 0 && (message.position ?? "TOP") === "TOP";
  const remove = () => {
    toastStore.remove(toast);
    onEnd?.();
  };
  return (
    <WindowOverlay>
      <View className="absolute inset-x-0 top-0" style={{ height }} pointerEvents="box-none">
        <Toast
          key={id}
          position="TOP"
          {...message}
          {...(isBelowHeader && { hideSafeView: true, wrapperStyle: { top: headerRoom } })}
          onDismiss={remove}
          onPress={remove}
        />
      </View>
    </WindowOverlay>
  );
}
