/*
 * Draws the branded card with the wallet's balance and the person's name, and a code button if the
 * parent passes a handler for it. The balance comes from a query and the name from the user hook,
 * so the name does not wait for the balance. One spot on the card holds the amount, a skeleton or
 * a retry button, depending on how far the query has got.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Image } from "@/components/layout/tinted";
import { Skeleton } from "@/components/lists/Skeleton";
import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useUserInfo } from "@/core/user/useUserInfo";
import { useQueryCurrentBalance } from "@/screens/payment/shared/walletBalance";

interface Props {
  /** Without it there is no button for the person's code. */
  onCodePress?(): void;
}

/** What the wallet holds, and whose it is. */
export function BalanceCard({ onCodePress }: Props) {
  // The user may be absent, which leaves the name line blank and the rest of the card as it is.
  const user = useUserInfo();
  const { data, isPending, isFetching, refetch } = useQueryCurrentBalance();
  // Only the exact string "0" is rewritten, so "0" shows as `$ 0.00` and "12.50" as `$ 12.50`. It
  // stays undefined as long as there is no data, and the choice below relies on that.
  const balance = data?.balance === "0" ? "0.00" : data?.balance;

  // The balance is tested first, so an amount already loaded stays on show when a later fetch
  // fails. The skeleton covers the wait for the first answer. What remains is a query that ended
  // without a balance, and that gets the retry button, which spins on `isFetching` because
  // `isPending` is no longer true by then.
  return (
    <View className="m-4 mb-2 grow basis-2/5 justify-between overflow-hidden rounded-2xl bg-brand p-5 max-h-60">
      <Image source={Images.REWARD_BG} contentFit="cover" className="absolute inset-0" />
      <View className="flex-row items-start justify-between">
        <TextProximaSoft code="Zorvik_Wallet" fontSize={18} className="text-white" />
        {onCodePress && (
          <IconButton
            set="Ionicons"
            icon="qr-code-outline"
            label="scan_me"
            size={26}
            className="-mt-2.5 -mr-2.5"
            iconClassName="text-white"
            onPress={onCodePress}
          />
        )}
      </View>
      <View className="gap-1">
        {balance !== undefined ? (
          <TextProximaSoft fontSize={34} className="font-bold text-white">
            {`$ ${balance}`}
          </TextProximaSoft>
        ) : isPending ? (
          <Skeleton className="h-10 w-40 opacity-40" />
        ) : (
          <Button
            title="retry"
            tone="secondary"
            size={44}
            loading={isFetching}
            className="self-start bg-white/25"
            labelClassName="text-white"
            onPress={() => void refetch()}
          />
        )}
        <TextProximaSoft fontSize={16} className="text-white">
          {user?.fullname}
        </TextProximaSoft>
      </View>
    </View>
  );
}
