/*
 * Sums up a parcel for its recipient, from the item and its extras to who pays and what cash is
 * collected. It works purely from the stop it is given, without state or requests. The note, the
 * extras and the cash part are left out when there is nothing to tell.
 */
import { View } from "react-native";

import { CheckBox } from "@/components/fields/CheckBox";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";
import { formatPrice } from "@/core/utils/format";
import { isNonZero } from "@/core/utils/money";

import { DeliverySection } from "../parts/DeliverySection";
import type { LaterStop } from "../parts/DestinationLaterApi";

/** What the recipient is going to get, and what they are to pay. */
export function LaterParcel({ stop }: { stop: LaterStop }) {
  // Needed where a translation is one piece of a longer string; a line made of a single key passes
  // it as code instead.
  const translate = useTranslate();
  const { locale } = useLocale();
  // Serves the item type and the extras alike. The record may be missing, and the last fallback
  // makes sure a string comes out.
  const nameOf = (record?: { name_en?: string | null } | null) =>
    AppUtils.getLocaleField(record, "name", locale, record?.name_en) ?? "";
  // A missing list counts as empty, which hides the heading as well.
  const services = stop.extra_services ?? [];
  // The check boxes are always checked and disabled, because they show what was booked and offer
  // no choice. The cash part needs both the flag and an amount other than zero: the flag with 0
  // shows nothing, nor does 5 without the flag.
  return (
    <DeliverySection title="parcel_details">
      <View className="gap-2 rounded-xl border border-border bg-card p-3">
        <LabelledText
          label="item_type"
          value={nameOf(stop.item_type)}
          labelClassName="text-muted-foreground"
        />
        {!!stop.note && (
          <LabelledText label="note" value={stop.note} labelClassName="text-muted-foreground" />
        )}
        {services.length > 0 && (
          <>
            <TextProximaSoft code="additional_services" className="font-bold" />
            {services.map((service, index) => (
              <View key={index} className="flex-row items-center justify-between gap-3">
                <CheckBox
                  checked
                  disabled
                  label={nameOf(service)}
                  wrapperStyle={{ paddingBottom: 0, flexShrink: 1 }}
                />
                <TextProximaSoft>{`$ ${formatPrice(service.price ?? 0)}`}</TextProximaSoft>
              </View>
            ))}
          </>
        )}
        <TextProximaSoft>
          {`${translate("who_pay")} `}
          <TextProximaSoft className="font-bold">
            {stop.payment_by_receiver ? "Reciptient" : "Sender"}
          </TextProximaSoft>
        </TextProximaSoft>
      </View>
      {!!stop.is_cash_collection && isNonZero(stop.collect_amount) && (
        <View>
          <TextProximaSoft>{`${translate("collect_cash")}:`}</TextProximaSoft>
          <TextProximaSoft fontSize="small" className="text-destructive">
            {`${translate("sender_will_ask_our_delivery_person_to_collect").trim()} ${stop.collect_amount}$ ${translate("from_you")}.`}
          </TextProximaSoft>
        </View>
      )}
    </DeliverySection>
  );
}
