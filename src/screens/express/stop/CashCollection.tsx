/*
 * Lets a stop ask for cash on delivery and tells what that will cost. The switch and the amount
 * live in the form it is given, so nothing typed is kept here; the charge is worked out anew on
 * each render from the price tiers. The amount field appears only while collecting is on, whereas
 * the price table shows whenever pricing has arrived.
 */
import { useRef } from "react";
import { type TextInput, View } from "react-native";

import { FormField } from "@/components/fields/FormField";
import { MoneyField } from "@/components/fields/MoneyField";
import { Toggle } from "@/components/fields/Toggle";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useDelay } from "@/core/hooks/useDelay";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { ExpressCashCollectionTemplate } from "../shared/ExpressApi";
import { CashCollectionPricingTable } from "./CashCollectionPricingTable";
import { getCollectionCharge } from "./collectionCharge";
import type { StopForm } from "./useStopForm";

interface Props {
  form: StopForm;
  pricing?: ExpressCashCollectionTemplate;
  /** The most that may be collected; 0 for no limit. */
  limit: number;
}

/** The driver takes money from the recipient, for the sender. */
export function CashCollection({ form, pricing, limit }: Props) {
  const translate = useTranslate();
  const delay = useDelay();
  const field = useRef<TextInput>(null);
  // `missing.amount` was judged by the form against its own limit, so the form and this component
  // must be given the same one. It is already true for an empty amount, which turns the limit's
  // line red as soon as collecting is switched on.
  const { isCollecting, setIsCollecting, amount, setAmount, missing } = form;
  // Undefined without pricing or when no tier holds the amount, and then the line is left out.
  // With a tier "0-50" charging 2 "%", an amount of 25 shows $0.50.
  const charge = pricing && getCollectionCharge(pricing.data, amount);
  return (
    <View className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <TextProximaSoft role="heading" code="collect_cash" fontSize={16} className="font-bold" />
        <Toggle
          label="collect_cash"
          isOn={isCollecting}
          onChange={(isOn) => {
            // This is the form's setter, which also empties the amount when turned off.
            setIsCollecting(isOn);
            // The field isn't there yet.
            if (isOn) void delay(100).then(() => field.current?.focus());
          }}
        />
      </View>
      <Paragraph code="collect_cash_guide" className="text-muted-foreground" />
      {isCollecting && (
        <View className="gap-2">
          <FormField label="amount_in" isRequired>
            <MoneyField
              inputRef={field}
              value={amount}
              max={limit || undefined}
              maxLength={6}
              placeholder="Enter amount to collect"
              unit="$"
              onChange={setAmount}
            />
          </FormField>
          {limit > 0 && (
            <TextProximaSoft
              fontSize="small"
              className={missing.amount ? "text-destructive" : "text-muted-foreground"}
            >
              {`${translate("max_collection_amount")}: $ ${limit}`}
            </TextProximaSoft>
          )}
          {charge && (
            <TextProximaSoft>{`${translate("collect_cash_charge")}: ${charge}`}</TextProximaSoft>
          )}
        </View>
      )}
      {pricing && (
        <>
          <TextProximaSoft role="heading" code="collect_cash_charge" className="font-bold" />
          <CashCollectionPricingTable data={pricing} />
        </>
      )}
    </View>
  );
}
