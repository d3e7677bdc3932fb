import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";

import { AgreeLoyaltyTerm } from "../terms/AgreeLoyaltyTerm";
import { MyRewardScreen } from "./MyRewardScreen";

/** The way into the loyalty programme, whose terms come first. */
export default function MyRewardLayout() {
  // The copy on the device may tell of somebody else's agreement.
  const { answer: settings, isFetching, refetch } = useAppSettingApi();
  if (settings?.loyalty_term_condition)
    return <MyRewardScreen redemptions={settings.redemptions} />;
  if (settings) return <AgreeLoyaltyTerm />;
  return (
    <View className="flex-1 bg-background">
      {isFetching ? (
        <Spinner className="grow" />
      ) : (
        <LoadError error={undefined} onRetry={() => void refetch()} />
      )}
    </View>
  );
}
