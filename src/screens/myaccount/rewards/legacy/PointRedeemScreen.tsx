/*
 * Offers the ways to spend points as tabs under a header with the current balance. The app
 * settings decide which tabs exist, the person's choice or a default decides which one is active,
 * and that tab's screen is then mounted in the column below. The balance has its own query, and
 * the header leaves its place blank until there is a value. The wallet tab also receives the rate
 * given on the route.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Chips } from "@/components/choices/Chips";
import { ContentColumn } from "@/components/layout/ContentColumn";
import { Image, Spinner } from "@/components/layout/tinted";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import type { ScreenProps } from "@/core/navigation";

import { useGetRewardPoint } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";
import { BadgeScreen } from "./BadgeScreen";
import { RedeemItemsScreen } from "./RedeemItemsScreen";
import { WalletScreen } from "./WalletScreen";

/**
 * The setting is the name of the server's switch and can differ from the tab's value: the badge
 * tab depends on "plan". The const assertion keeps the literals, which both the tab type and the
 * lookup in the settings need.
 */
const tabs = [
  { value: "badge", label: "badge", setting: "plan" },
  { value: "wallet", label: "wallet", setting: "wallet" },
  { value: "item", label: "items", setting: "item" },
] as const;

type Tab = (typeof tabs)[number]["value"];

/** The older place to spend points, which mini apps open. */
export default function PointRedeemScreen({ route: { params } }: ScreenProps<"PointRedeemScreen">) {
  const { top } = useSafeAreaInsets();
  const { data: settings, isLoading, isFetching, refetch } = useAppSettingApi();
  const points = useGetRewardPoint();
  useScreenRefocus(() => void points.refetch());
  // Stays undefined until a chip is pressed, which lets the default follow the settings.
  const [chosen, setChosen] = useState<Tab>();

  // Must stay below all the hooks, since returning before one of them would change their order
  // between renders.
  if (isLoading) return <Spinner className="flex-1 bg-background" />;
  // Missing settings open no tab, so the list is then empty and the last branches of the markup
  // take over.
  const open = tabs.filter(({ setting }) => settings?.redemptions?.[setting]);
  // Items never open by themselves.
  const first = open.find(({ value }) => value !== "item")?.value;
  // A choice holds only while its tab is open. With wallet and items open the screen starts on the
  // wallet. With items alone there is no default, so the notice about coming soon is shown until
  // the items chip is pressed.
  const tab = open.some(({ value }) => value === chosen) ? chosen : first;
  return (
    <View className="flex-1 bg-background">
      {/* As wide as the window: the way back is on it. */}
      <View className="bg-brand">
        <View className="mx-auto w-full max-w-2xl pb-2" style={{ paddingTop: top + 50 }}>
          <Image
            source={Images.REWARD_ITEMS}
            style={{
              position: "absolute",
              right: 16,
              top: top + 10,
              height: 90,
              width: 90,
              opacity: 0.15,
            }}
          />
          <View className="flex-row items-end justify-between gap-3 px-4 pb-2">
            <TextProximaSoft
              role="heading"
              code="redeem_to"
              fontSize={25}
              className="shrink font-bold text-white"
            />
            <View className="items-end">
              <TextProximaSoft code="current_point" className="font-bold text-white" />
              <TextProximaSoft fontSize={24} className="font-bold text-white">
                {points.data?.current ?? " "}
              </TextProximaSoft>
            </View>
          </View>
        </View>
      </View>
      <ContentColumn>
        <View className="py-2">
          <Chips options={open} selected={tab} onSelect={setChosen} />
        </View>
        {tab === "badge" && <BadgeScreen />}
        {tab === "wallet" && <WalletScreen rate={params?.rate} />}
        {tab === "item" && <RedeemItemsScreen />}
        {settings && !tab && <EmptyState text="service_available_soon" />}
        {!settings && isFetching && <Spinner className="grow" />}
        {!settings && !isFetching && <LoadError error={undefined} onRetry={() => void refetch()} />}
      </ContentColumn>
    </View>
  );
}
