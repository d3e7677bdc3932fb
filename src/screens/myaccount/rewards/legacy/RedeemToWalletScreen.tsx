/*
 * Puts the wallet form on a full-height background and passes it the rate from the route, if any.
 */
import { View } from "react-native";

import type { ScreenProps } from "@/core/navigation";

import { WalletScreen } from "./WalletScreen";

export default function RedeemToWalletScreen({
  route: { params },
}: ScreenProps<"RedeemToWalletScreen">) {
  return (
    <View className="flex-1 bg-background">
      <WalletScreen rate={params?.rate} />
    </View>
  );
}
