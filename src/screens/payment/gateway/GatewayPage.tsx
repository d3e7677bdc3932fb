import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { BankPage } from "./BankPage";

interface Props {
  title?: string | null;
  /** Nothing while it isn't known yet. */
  url?: string;
  error?: string;
  /** Whether the page may go there. */
  onNavigate(address: string): boolean;
  onSuccess(): void;
  textZoom?: number;
}

/** Where a payment is finished. Whoever opened it asks the server afterwards what came of it. */
export function GatewayPage({ title, error, ...page }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="h-[50px] flex-row items-center">
        <HeaderBack />
        <TextProximaSoft
          role="heading"
          fontSize={16}
          numberOfLines={1}
          className="flex-1 text-center font-semibold"
        >
          {title}
        </TextProximaSoft>
        <View className="w-[54px]" />
      </View>
      {error ? (
        <TextProximaSoft role="alert" className="m-5 text-destructive">
          {error}
        </TextProximaSoft>
      ) : (
        <BankPage {...page} />
      )}
    </View>
  );
}
