/*
 * Asks what goes to a drop-off, which extras it needs and who pays. The choices are kept in the
 * form shared with the rest of the screen; only whether the type sheet is open is local. Package
 * types come from a query, while the extras come from the vehicle, so the two lists appear
 * independently of each other. Picking a type goes from the row to the sheet and back into the
 * form as a whole record, not as an id.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { OptionSheet } from "@/components/choices/OptionSheet";
import { CheckBox } from "@/components/fields/CheckBox";
import { RequiredMark } from "@/components/fields/RequiredMark";
import { TextArea } from "@/components/fields/TextArea";
import { ListRow } from "@/components/lists/ListRow";
import { LoadError } from "@/components/lists/LoadError";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextTranslator } from "@/components/text/TextTranslator";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ExpressVehicle } from "@/core/store/express";
import { AppUtils } from "@/core/utils/AppUtils";
import { formatPrice } from "@/core/utils/format";
import { sameId } from "@/core/utils/sameId";

import { DeliverySection } from "../parts/DeliverySection";
import { packageTypesQuery } from "../parts/expressQueries";
import type { StopForm } from "./useStopForm";

/** What is sent to a drop-off, what it needs, and who pays. */
export function ParcelDetails({ form, vehicle }: { form: StopForm; vehicle?: ExpressVehicle }) {
  const translate = useTranslate();
  const { locale } = useLocale();
  // The error takes the row's place only when there are no types at all. If a later fetch fails,
  // the earlier list stays usable.
  const types = useQuery(packageTypesQuery);
  const [isChoosing, setIsChoosing] = useState(false);
  // The two payer boxes work as a radio pair: each ignores the value it is handed and sets its own
  // payer, so tapping the checked one again leaves it checked.
  const { itemType, setItemType, note, setNote, services, toggleService, payer, setPayer } = form;
  // Without a vehicle, or with one that has no extras, the list is empty and the whole section is
  // left out, heading included.
  const offered = vehicle?.extra_services ?? [];
  // The English name is handed over as the default, and the empty string at the end keeps the
  // label a string for a record without any name.
  const nameOf = (record: { name_en?: string | null }) =>
    AppUtils.getLocaleField(record, "name", locale, record.name_en) ?? "";

  // The sheet deals in strings, so a type with id 7 is offered as "7" and then looked up again
  // with `sameId`, since a strict comparison of number and string would find nothing. An id that
  // isn't in the list clears the type, which makes the form incomplete again. An extra without a
  // price is shown as costing 0.
  return (
    <>
      <DeliverySection title="parcel_details">
        {types.error && !types.data ? (
          <LoadError isInline error={types.error} onRetry={() => void types.refetch()} />
        ) : (
          <ListRow
            title={
              itemType ? (
                <TextTranslator item={itemType} prefix="name" defaultValue={itemType.name_en} />
              ) : (
                <TextProximaSoft className="text-muted-foreground">
                  {translate("type_of_item")}
                  <RequiredMark />
                </TextProximaSoft>
              )
            }
            right="chevron"
            isBusy={types.isLoading}
            className="rounded-xl border border-border"
            onPress={() => setIsChoosing(true)}
          />
        )}
        <TextArea
          value={note}
          onChangeText={setNote}
          placeholder="note_to_driver"
          maxLength={150}
          lines={3}
        />
      </DeliverySection>
      {offered.length > 0 && (
        <View className="gap-3">
          <TextProximaSoft role="heading" code="additional_services" className="font-bold" />
          {offered.map((service) => (
            <View key={service.id} className="flex-row items-center justify-between gap-3">
              <CheckBox
                checked={services.some(({ id }) => sameId(id, service.id))}
                label={nameOf(service)}
                wrapperStyle={{ paddingBottom: 0, flexShrink: 1 }}
                onChange={(isOn) => toggleService(service, isOn)}
              />
              <TextProximaSoft>{`$ ${formatPrice(service.price ?? 0)}`}</TextProximaSoft>
            </View>
          ))}
        </View>
      )}
      <View className="gap-3">
        <TextProximaSoft role="heading" code="who_pay" className="font-bold" />
        <View className="flex-row gap-8">
          <CheckBox
            round
            checked={payer === "sender"}
            label={translate("Sender")}
            onChange={() => setPayer("sender")}
          />
          <CheckBox
            round
            checked={payer === "receiver"}
            label={translate("recipient")}
            onChange={() => setPayer("receiver")}
          />
        </View>
      </View>
      <OptionSheet
        open={isChoosing}
        title="select_item_type"
        value={itemType && String(itemType.id)}
        options={(types.data ?? []).map((one) => ({
          value: String(one.id),
          // "Food" is also a translation key, of something else.
          label: <TextTranslator item={one} prefix="name" defaultValue={one.name_en} />,
        }))}
        onSelect={(id) => setItemType(types.data?.find((one) => sameId(one.id, id)))}
        onClose={() => setIsChoosing(false)}
      />
    </>
  );
}
