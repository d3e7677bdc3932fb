/*
 * Shows a panel at the bottom of the dispatching screen in one of two forms. With an error it
 * gives the reason and a retry button; without one it tells whether a driver is still sought or
 * has accepted, and has the cancel button. It keeps no state, so the props alone decide what
 * appears.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { PrimaryButton } from "@/components/buttons/PrimaryButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";

/**
 * An empty error counts as none, and the panel then shows the search.
 */
interface Props {
  /** Why no driver is asked. */
  error?: string;
  /** Only a new request helps, which the form makes. */
  isOver: boolean;
  /**
   * Changes only the words; the cancel button is locked by disabled, which the caller sets as
   * well.
   */
  isAccepted: boolean;
  /** There is nothing to cancel yet, or no longer. */
  disabled: boolean;
  /**
   * The retry button runs this too when isOver is true, because the ended request can't be offered
   * again.
   */
  onCancelJob(): void;
  /**
   * Asks again for the same request, so it is used only while isOver is false.
   */
  onRetryPress(): void;
}

/** The way out of the search for a driver, or on with it after a failure. */
export function RequestingDriverContent({
  error,
  isOver,
  isAccepted,
  disabled,
  onCancelJob,
  onRetryPress,
}: Props) {
  // The larger value wins: an inset of 34 leaves 34 below the panel, an inset of 0 leaves 20.
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      className="absolute inset-x-0 bottom-0 mx-auto w-full max-w-2xl"
      style={{ paddingBottom: Math.max(bottom, 20) }}
    >
      {error ? (
        <View className="mx-5 items-center gap-3 rounded-2xl bg-background p-4">
          <Icon set="MaterialIcons" name="error" size={30} className="text-warning" />
          <TextProximaSoft role="alert" className="text-center font-bold">
            {error}
          </TextProximaSoft>
          <TouchableOpacity
            role="button"
            className="min-h-11 flex-row items-center gap-2 px-4"
            onPress={isOver ? onCancelJob : onRetryPress}
          >
            <Icon set="MaterialIcons" name="refresh" size={22} className="text-info" />
            <TextProximaSoft code="retry_taxi" className="font-bold text-info" />
          </TouchableOpacity>
        </View>
      ) : (
        <View className="mx-5 gap-2 rounded-3xl bg-background p-3" style={StyleHelper.shadow(5)}>
          <TextProximaSoft
            role="status"
            code={isAccepted ? "driver_accepted" : "connecting_driver"}
            fontSize={16}
            className="text-center font-bold"
          />
          <PrimaryButton label="cancel" disabled={disabled} onPress={onCancelJob} />
        </View>
      )}
    </View>
  );
}
