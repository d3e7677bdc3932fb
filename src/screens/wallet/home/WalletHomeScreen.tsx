/*
 * Builds the wallet's front page from the app settings: the balance card, a row of shortcuts and a
 * preview of the latest movements. The settings are read first, and their wallet flags decide
 * which shortcuts and buttons appear. The card and the list fetch their own data, so this screen
 * passes them only handlers and display flags.
 */
import { ScrollView, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { Chip } from "@/components/choices/Chip";
import { Spinner } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import type { ScreenProps } from "@/core/navigation";

import { BalanceCard } from "./BalanceCard";
import { WalletHistoryListingItem } from "./WalletHistoryListingItem";

/**
 * The balance card and the list mount only after the spinner is gone, so their queries on this
 * screen start after the settings have arrived or failed.
 */
export default function WalletHomeScreen({ navigation }: ScreenProps<"WalletsScreen">) {
  const { data: settings, isLoading } = useAppSettingApi();
  // `isLoading` also turns false when the request fails. The page then opens without settings
  // instead of spinning on.
  if (isLoading) return <Spinner className="flex-1 bg-background" />;

  // Falling back to `{}` leaves the four flags undefined when there are no settings. The page then
  // shows no code button, no top-up and no transfer, just the withdrawal history chip.
  const { topup, transfer, request_withdrawal, scan_to_transfer } = settings?.wallet ?? {};
  // The last chip is one of two: `request_withdrawal` on leads to the request form, off leads to
  // the past withdrawals. Passing `undefined` as `onCodePress` is what hides the card's button, so
  // the flag has to be tested here and not inside the handler. The preview is given a title and a
  // footer but no infinite scroll, so it stops at the default 10 rows, and its container may
  // shrink to fit under the card and chips.
  return (
    <View className="flex-1 bg-background">
      <BalanceCard
        onCodePress={
          scan_to_transfer ? () => navigation.navigate("ReceivePaymentScreen") : undefined
        }
      />
      <Animated.View entering={FadeIn}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerClassName="gap-2 px-4 py-2"
        >
          {!!topup && (
            <Chip
              icon="add-circle-outline"
              label="top_up"
              className="px-3"
              labelClassName="capitalize"
              onPress={() => navigation.navigate("WalletTopUpScreen")}
            />
          )}
          {!!transfer && (
            <Chip
              icon="swap-horizontal"
              label="transfer"
              className="px-3"
              labelClassName="capitalize"
              onPress={() => navigation.navigate("TransferScreen")}
            />
          )}
          {request_withdrawal ? (
            <Chip
              icon={
                <Icon
                  set="Ionicons"
                  name="arrow-up-circle-outline"
                  size={16}
                  className="text-brand-foreground"
                />
              }
              label="request_withdrawal"
              className="border-brand bg-brand px-3"
              labelClassName="capitalize text-brand-foreground"
              onPress={() => navigation.navigate("WalletWithdrawalRequestScreen")}
            />
          ) : (
            <Chip
              icon={<Icon set="Ionicons" name="time-outline" size={16} className="text-white" />}
              label="withdrawal_history"
              className="border-black bg-black px-3"
              labelClassName="capitalize text-white"
              onPress={() => navigation.navigate("WalletWithdrawalHistoryScreen")}
            />
          )}
        </ScrollView>
      </Animated.View>
      <View className="shrink basis-3/5">
        <WalletHistoryListingItem isHeader isFooter />
      </View>
    </View>
  );
}
