import { type ComponentProps, type PropsWithChildren, useState } from "react";
import { type ModalProps, Platform, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { cn } from "@/core/cn";

import { SystemBarRoom } from "../layout/SystemBarRoom";
import { Modal } from "./Modal";
import { useIsOnTop } from "./useIsOnTop";

export type BackdropModalProps = PropsWithChildren<
  Omit<ModalProps, "transparent" | "animationType" | "onRequestClose"> & {
    /** The backdrop or the back key was pressed. Without it, neither closes the modal. */
    onClose?(): void;
    /** Leaves the closing to the back key and the content. */
    ignoresBackdrop?: boolean;
    backdropOpacity?: number;
    /** How the content comes in, after the backdrop. */
    entering?: ComponentProps<typeof Animated.View>["entering"];
    /** Places the content; at first it is centred, at the full width. */
    className?: string;
  }
>;

/** Browsers hide what has yet to come in, and a hidden field can't take the focus. */
const fadeIn = Platform.OS === "web" ? undefined : FadeIn.delay(100).duration(200);

/**
 * Content over a dark backdrop that covers the whole screen. It hides while another screen lies over
 * its own, such as an incoming call.
 */
export function BackdropModal({
  visible: isWanted = true,
  onClose,
  ignoresBackdrop,
  backdropOpacity = 0.7,
  entering = fadeIn,
  className,
  children,
  ...props
}: BackdropModalProps) {
  const isOnTop = useIsOnTop();
  const visible = isWanted && isOnTop;
  // The screen may clear what the content shows as it closes the modal, which has yet to fade.
  const [content, setContent] = useState(children);
  if (visible && content !== children) setContent(children);
  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      visible={visible}
      transparent
      animationType="fade"
      onRequestClose={onClose}
    >
      {/* A Pressable would take the focus that belongs to the content. */}
      <View
        className="absolute inset-0 bg-black"
        style={{ opacity: backdropOpacity }}
        onStartShouldSetResponder={() => true}
        onResponderRelease={ignoresBackdrop ? undefined : onClose}
      />
      <Animated.View
        entering={entering}
        style={{ flex: 1 }}
        pointerEvents={visible ? "box-none" : "none"}
      >
        <SystemBarRoom>
          <View className={cn("flex-1 justify-center", className)} pointerEvents="box-none">
            {content}
          </View>
        </SystemBarRoom>
      </Animated.View>
    </Modal>
  );
}
