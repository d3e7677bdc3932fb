/*
 * Decides what a person who wants to withdraw gets to see: a notice when the wallet is empty, a
 * prompt to set up a bank account when no bank has a number, or else the form. Balance and bank
 * list are separate queries, and the bank list is fetched again on focus. The header leads to the
 * history and to the bank accounts.
 */
import { useEffect } from "react";
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { ScreenProps } from "@/core/navigation";
import { numberOrZero } from "@/core/utils/money";
import { useQueryCurrentBalance } from "@/screens/payment/shared/walletBalance";

import { useBankListQuery } from "./useBankListQuery";
import { WithdrawalForm } from "./WithdrawalForm";

/** Pays out money from the wallet, once there is some and a bank account to send it to. */
export default function WalletWithdrawalRequestScreen({
  navigation,
}: ScreenProps<"WalletWithdrawalRequestScreen">) {
  const wallet = useQueryCurrentBalance();
  const banks = useBankListQuery();
  // Coming back from the bank accounts brings a new list. With cancelRefetch off, a fetch that is
  // already running is joined instead of being cancelled and started over.
  useOnFocus(() => void banks.refetch({ cancelRefetch: false }));

  useEffect(() => {
    const headerRight = () => (
      <View className="flex-row">
        <IconButton
          set="Ionicons"
          icon="list"
          label="withdrawal_history"
          onPress={() => navigation.navigate("WalletWithdrawalHistoryScreen")}
        />
        <IconButton
          set="Ionicons"
          icon="settings-outline"
          label="set_up_bank_info"
          onPress={() => navigation.navigate("SetBankInfoScreen")}
        />
      </View>
    );
    navigation.setOptions({ headerRight });
  }, [navigation]);

  const screen = useOwnScreen();

  // Tests for data first, so a balance that is still loading or failed to load doesn't pass for an
  // empty wallet; the form then shows its state. This return has to stay below the hooks, which
  // must run in the same order at each render.
  if (wallet.data && numberOrZero(wallet.data.balance) <= 0)
    return (
      <View className="flex-1 justify-center bg-background">
        <EmptyState picture={<CrossedOut name="logo-usd" />} text="not_available" />
      </View>
    );
  // One bank with a number is enough for the form, which gets the whole list so that it can tell
  // whether others still lack one. An empty list leads to the prompt.
  return (
    <View className="flex-1 bg-background">
      <QueryView query={banks}>
        {(list) =>
          list.some(({ account_number }) => account_number) ? (
            <WithdrawalForm
              wallet={wallet}
              banks={list}
              showHistory={() => screen.replace("WalletWithdrawalHistoryScreen")}
            />
          ) : (
            <View className="flex-1 justify-center">
              <EmptyState
                picture={<CrossedOut name="business" />}
                text="msg_withdrawal_set_bank_acc"
                action={{
                  title: "set_up_now",
                  onPress: () => navigation.navigate("SetBankInfoScreen"),
                }}
              />
            </View>
          )
        }
      </QueryView>
    </View>
  );
}

const CrossedOut = ({ name }: { name: "logo-usd" | "business" }) => (
  <View className="size-24 items-center justify-center">
    <Icon set="Ionicons" name={name} size={64} className="text-muted-foreground" />
    <View className="absolute h-1 w-24 -rotate-45 rounded-full bg-muted-foreground" />
  </View>
);
