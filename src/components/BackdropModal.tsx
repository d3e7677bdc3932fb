import type { PropsWithChildren } from "react";
import { type ModalProps, Pressable, View } from "react-native";

import { cn } from "@/core/cn";

import { Modal } from "./Modal";

export type BackdropModalProps = PropsWithChildren<
  Omit<ModalProps, "transparent" | "animationType" | "onRequestClose"> & {
    /** The backdrop or the back key was pressed. Without it, neither closes the modal. */
    onClose?(): void;
    backdropOpacity?: number;
    /** Places the content; at first it is centred, at the full width. */
    className?: string;
  }
>;

/** Content over a dark backdrop that covers the whole screen. */
export function BackdropModal({
  onClose,
  backdropOpacity = 0.7,
  className,
  children,
  ...props
}: BackdropModalProps) {
  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      transparent
      animationType="fade"
      onRequestClose={onClose}
    >
      <Pressable
        className="absolute inset-0 bg-black"
        style={{ opacity: backdropOpacity }}
        accessible={false}
        focusable={false}
        onPress={onClose}
      />
      <View className={cn("flex-1 justify-center", className)} pointerEvents="box-none">
        {children}
      </View>
    </Modal>
  );
}
