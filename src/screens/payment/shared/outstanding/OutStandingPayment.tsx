/*
 * Renders a tappable banner for the amount still owed, which opens OutstandingPaymentScreen with
 * that amount. It fetches nothing itself: the summary and its loading state come in as props, and
 * without a due amount it draws nothing.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useMainStackNavigation } from "@/core/navigation";

import type { OutstandingSummary } from "./OutstandingApis";
import { PayNowButton } from "./PayNowButton";
import { isDue } from "./useCheckOutstanding";

interface Props {
  /**
   * Optional and nullable, like the data in checkOutstanding's answer.
   */
  data?: OutstandingSummary | null;
  isLoading?: boolean;
}

/** Asks for what is still owed. */
export function OutStandingPayment({ data, isLoading }: Props) {
  const { mainStackNavigation } = useMainStackNavigation();
  // Loading hides the banner even if data is already there. isDue also narrows data, which lets
  // amount be read below.
  if (isLoading || !isDue(data)) return null;
  const { amount } = data;
  return (
    <TouchableOpacity
      role="button"
      className="mx-4 my-2 flex-row items-center gap-3 rounded-2xl border border-dark-orange p-4"
      onPress={() => mainStackNavigation.navigate("OutstandingPaymentScreen", { amount })}
    >
      <Icon set="Ionicons" name="alert-circle" size={28} className="text-dark-orange" />
      <View className="flex-1 gap-0.5">
        <TextProximaSoft code="outstanding_payment" className="text-base font-bold" />
        <TextProximaSoft code="pay_to_book_a_new_ride" className="text-sm text-muted-foreground" />
      </View>
      <View className="items-end gap-1.5">
        <TextProximaSoft className="text-base font-bold text-dark-orange">{`$ ${amount}`}</TextProximaSoft>
        <PayNowButton isPaid={false} className="self-end" />
      </View>
    </TouchableOpacity>
  );
}
