import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { FadeIn } from "react-native-reanimated";

import { Spinner } from "../layout/tinted";
import { BackdropModal, type BackdropModalProps } from "./BackdropModal";

type Props = Omit<BackdropModalProps, "onClose"> & {
  /** Milliseconds after which a shown modal gives up waiting. Its screen takes it away. */
  timeout?: number;
  onTimeout?(): void;
  /** Called in place of an absent `onTimeout`. */
  onRequestClose?(): void;
};

/** Blocks the screen while it waits; neither the backdrop nor the back key ends that. */
export function LoadingModal({
  visible = false,
  timeout,
  onTimeout,
  onRequestClose,
  backdropOpacity = 0.2,
  children,
  ...props
}: Props) {
  const giveUp = useEffectEvent(() => (onTimeout ?? onRequestClose)?.());
  const startTimer = useEffectEvent(() => (timeout ? setTimeout(giveUp, timeout) : undefined));

  useEffect(() => {
    if (!visible) return;
    const timer = startTimer();
    return () => clearTimeout(timer);
  }, [visible]);

  return (
    <BackdropModal
      {...props}
      visible={visible}
      backdropOpacity={backdropOpacity}
      entering={FadeIn.delay(250).duration(100)}
    >
      <View className="items-center">
        <View className="rounded-[15px] border border-border bg-popover p-[30px]">
          <Spinner className="text-popover-foreground" />
        </View>
        {children}
      </View>
    </BackdropModal>
  );
}
