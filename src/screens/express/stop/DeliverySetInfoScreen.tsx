/*
 * Lets a person fill in the pickup or one drop-off, and stores it when OK is pressed. The route's
 * params seed the form, which holds the fields, judges what is missing and writes to the store;
 * the parts below only read it and call its setters. Pricing is fetched for drop-offs alone and
 * yields the limit that the form checks cash against. The button stays disabled until nothing is
 * missing, and the screen closes only after the form reports that it has stored the stop.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { CambodianPhoneField } from "@/components/fields/CambodianPhoneField";
import { CheckBox } from "@/components/fields/CheckBox";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { RequiredMark } from "@/components/fields/RequiredMark";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { ListRow } from "@/components/lists/ListRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { toNumber } from "@/core/utils/money";
import { kindOfPlace } from "@/screens/address/shared/kindOfPlace";

import { ExpressApi } from "../shared/ExpressApi";
import { CashCollection } from "./CashCollection";
import { ParcelDetails } from "./ParcelDetails";
import { useStopForm } from "./useStopForm";

/**
 * The key carries no stop, so all drop-offs share one cached answer. Without a retry a failure
 * settles at once, leaving the pricing undefined if none was cached.
 */
const cashPricingQuery = queryOptions({
  queryKey: ["express-cash-collection"],
  queryFn: ({ signal }) => ExpressApi.getCashCollectionPricing(signal),
  retry: false,
});

/** Fills in one stop of a delivery: where it is, who is there, and what goes to them. */
export default function DeliverySetInfoScreen({
  route: { params },
  navigation,
}: ScreenProps<"DeliverySetInfoScreen">) {
  const translate = useTranslate();
  const isPickup = params.type === "pickup";
  // Without it cash can still be collected: only the charge isn't told beforehand.
  const { data: pricing } = useQuery({ ...cashPricingQuery, enabled: !isPickup });
  // It is 0 while the pricing loads, after it failed, or when it names no maximum. The form judges
  // again once the limit arrives: 300 typed beforehand passes at 0 but counts as missing at a
  // limit of 200.
  const limit = toNumber(pricing?.settings?.max_collect_amount) ?? 0;
  // The params only give the fields their first values; later renders with other params don't
  // reset what was typed.
  const form = useStopForm(params, limit);
  const { address, isLater, setIsLater, missing, isWhole } = form;

  // The form's callback travels with the navigation and may fill in the phone too. It belongs to
  // the render in which the row was pressed, so it judges whether the phone is empty by that
  // moment.
  const pickAddress = () =>
    navigation.navigate("SelectLocationScreen", {
      initialAddress: address,
      onSelect: form.pickAddress,
    });

  // The order in the OK button matters: the focus check comes first, so that a second tap during
  // the way back doesn't add the same drop-off twice, and a refused submit keeps the screen open.
  return (
    <View className="flex-1 bg-background">
      <FormPage className="flex-1" contentContainerClassName="gap-6 p-4">
        <View className="gap-3">
          {params.destination_later && (
            <View className="items-end">
              <CheckBox
                round
                labelPos="left"
                checked={isLater}
                label={translate("add_address_later")}
                wrapperStyle={{ paddingBottom: 0 }}
                onChange={setIsLater}
              />
            </View>
          )}
          <ListRow
            icon="location-outline"
            title={
              <TextProximaSoft>
                {translate("Address")}
                {missing.address && <RequiredMark />}
              </TextProximaSoft>
            }
            description={
              !isLater && address ? (
                <TextProximaSoft numberOfLines={2}>
                  {address.address || translate(kindOfPlace(address))}
                </TextProximaSoft>
              ) : undefined
            }
            right={isLater ? undefined : "chevron"}
            disabled={isLater}
            className="rounded-xl border border-border"
            onPress={pickAddress}
          />
          <FormField label={isPickup ? "Sender" : "recipient"} isRequired={missing.name}>
            <Input
              value={form.name}
              onChangeText={form.setName}
              autoCorrect={false}
              autoComplete="off"
              wrapperStyle={{ margin: 0 }}
            />
          </FormField>
          <FormField label="phone_number" isRequired={missing.phone}>
            <CambodianPhoneField
              value={form.phone}
              onChange={form.setPhone}
              hasContacts
              onPickContact={form.pickContact}
            />
          </FormField>
        </View>
        {!isPickup && <ParcelDetails form={form} vehicle={params.vehicle} />}
        {!isPickup && form.hasCash && (
          <CashCollection form={form} pricing={pricing} limit={limit} />
        )}
      </FormPage>
      <BottomBar>
        <Button
          title="ok"
          tone="brand"
          disabled={!isWhole}
          onPress={() => navigation.isFocused() && form.submit() && navigation.goBack()}
        />
      </BottomBar>
    </View>
  );
}
