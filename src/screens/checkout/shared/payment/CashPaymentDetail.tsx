/*
 * Takes the banknote the person will pay with, either typed into the field or pressed as a chip.
 * Both show the same `banknote` and report through the same `onChange`, so the parent holds the
 * only copy and field and chips can't drift apart. A closing line tells the exchange rate.
 */
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { Chips } from "@/components/choices/Chips";
import { MoneyField } from "@/components/fields/MoneyField";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /** "" for the exact amount. */
  banknote: string;
  onChange(banknote: string): void;
  exchangeRate?: string | null;
}

/**
 * Kept as text because a pressed value goes to `onChange` as it stands and then becomes the
 * content of the money field.
 */
const banknotes = ["10", "20", "30", "40", "50"];

/** What the driver should have change for. */
export function CashPaymentDetail({ banknote, onChange, exchangeRate }: Props) {
  const translate = useTranslate();
  // The empty value comes first, so after "20" a press on it hands back "" and clears the field
  // too.
  const options = [
    { value: "", label: "exact_order_amount" },
    ...banknotes.map((value) => ({ value, label: `$ ${value}` })),
  ];
  // The rate falls back with `||`, so null, undefined and an empty text all show "4,150".
  return (
    <Animated.View entering={FadeIn}>
      <View className="gap-3 pb-2">
        <TextProximaSoft code="msg_banknote" className="px-3" />
        <View className="flex-row items-center gap-3 px-3">
          <TextProximaSoft className="shrink">{`${translate("amount_in")}:`}</TextProximaSoft>
          <View className="min-w-36 flex-1">
            <MoneyField label="amount_in" maxLength={6} value={banknote} onChange={onChange} />
          </View>
        </View>
        <Chips
          label="msg_banknote"
          className="px-3"
          options={options}
          selected={banknote}
          onSelect={onChange}
        />
        <Paragraph
          code="msg_please_use_big_money_exchange_rate"
          params={{ exchangeRate: exchangeRate || "4,150" }}
          fontSize="small"
          className="px-3 text-muted-foreground"
        />
      </View>
    </Animated.View>
  );
}
