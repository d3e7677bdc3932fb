import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { Spinner } from "@/components/layout/tinted";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useMainStackNavigation } from "@/core/navigation";
import { AlertSetPin } from "@/screens/payment/shared/pin/AlertSetPin";

import { estimateFailure } from "./price/estimateFailure";

// What stands at the end of a checkout's steps while there is nothing to press on to.

export const WaitingBar = () => (
  <BottomBar>
    <Spinner className="h-[50px]" />
  </BottomBar>
);

interface MessageProps {
  /** A translation key. */
  code: string;
  /** Leads to what is missing. */
  onPress?(): void;
}

export const MessageBar = ({ code, onPress }: MessageProps) => (
  <BottomBar>
    {onPress ? (
      <Button
        title={code}
        icon="arrow-down"
        tone="outline"
        className="border-destructive"
        labelClassName="text-destructive uppercase"
        onPress={onPress}
      />
    ) : (
      <View className="min-h-[50px] justify-center">
        <TextProximaSoft
          code={code}
          textTransform="uppercase"
          className="text-center font-bold text-destructive"
        />
      </View>
    )}
  </BottomBar>
);

/** Why the order has no price, with another try. */
export const FailureBar = ({ failure, onRetry }: { failure: unknown; onRetry(): void }) => (
  <BottomBar>
    <View className="min-h-[50px] flex-row items-center gap-3">
      <TextProximaSoft role="alert" className="min-w-0 flex-1 font-bold text-destructive">
        {estimateFailure(failure)}
      </TextProximaSoft>
      <Button title="retry" tone="secondary" size={44} onPress={onRetry} />
    </View>
  </BottomBar>
);

/** Saved cards need a payment PIN, which this bar leads to. */
export function SetPinBar({ onBack }: { onBack(): void }) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  return (
    <BottomBar>
      <AlertSetPin onPress={() => navigation.navigate("PaymentMethodSetPinScreen", { onBack })} />
    </BottomBar>
  );
}
