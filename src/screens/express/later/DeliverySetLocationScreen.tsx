/*
 * Lets a person fill in the pickup or drop-off address that a delivery still lacks. The route says
 * which of the two it is and brings the details to show. The place chosen in SelectLocationScreen
 * comes back through onSelect, and the button at the bottom is enabled once it yields a point.
 * Submitting sends it to the call for its kind and then closes the screen.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { RequiredMark } from "@/components/fields/RequiredMark";
import { BottomBar } from "@/components/layout/BottomBar";
import { ListRow } from "@/components/lists/ListRow";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import type { DeliveryLocation } from "@/core/store/records";
import { useUserInfo } from "@/core/user/useUserInfo";
import { AppUtils } from "@/core/utils/AppUtils";
import { pointOf } from "@/core/utils/LocationUtils";

import { DeliverySection } from "../parts/DeliverySection";
import { DestinationLaterApi } from "../parts/DestinationLaterApi";
import { LaterParcel } from "./LaterParcel";

/** Gives an address that the sender has left to others. */
export default function DeliverySetLocationScreen({
  route: { params },
  navigation,
}: ScreenProps<"DeliverySetLocationScreen">) {
  // The defaults keep the reads of data below from throwing when it is left out; they cover
  // undefined but not null.
  const { type, data = {}, cab_request_id = "" } = params;
  const close = useCloseScreen();
  const translate = useTranslate();
  // True while there is no user info; both calls below receive it.
  const isGuest = !useUserInfo();
  const { submit, ...submitting } = useSubmit();
  // Also handed back to the picker as initialAddress, so choosing again starts from the last
  // choice.
  const [place, setPlace] = useState<DeliveryLocation>();
  // Worked out on each render, so it can't disagree with place. A place without coordinates
  // already shows its address, but the button stays disabled.
  const point = pointOf(place);
  const isDropOff = type === "dropoff";

  // A pickup is identified by the request, a drop-off by its own location id, since one request
  // can have several drop-offs.
  const handleSubmit = () =>
    void submit(async () => {
      // The button is disabled in this case too; the check also narrows the type for the spread
      // below.
      if (!point) return;
      // Coordinates are required but the text isn't: a missing address goes out as an empty
      // string.
      const given = { ...point, address: place?.address ?? "" };
      if (type === "pickup")
        await DestinationLaterApi.addDestinationlaterPickup(
          { ...given, cabRequestId: cab_request_id },
          isGuest,
        );
      else
        await DestinationLaterApi.addDestinationlaterDropOf(
          { ...given, dropOfId: data.delivery_location_id ?? "" },
          isGuest,
        );
      // Reached only after the call has resolved. If it rejects, the screen stays open with the
      // place still chosen.
      close();
    });

  return (
    <View className="flex-1 bg-background">
      <ScrollView className="flex-1" contentContainerClassName="gap-6 p-4">
        {isDropOff && <LaterParcel stop={data} />}
        <DeliverySection title={isDropOff ? "receiver_detail" : "sender_details"}>
          <View className="gap-1 rounded-xl border border-border bg-card p-3">
            <TextProximaSoft className="font-bold">
              {isDropOff ? data.recipient_name : data.customer_name}
            </TextProximaSoft>
            <TextProximaSoft>{AppUtils.formatPhone("+855", data.phone ?? "")}</TextProximaSoft>
          </View>
        </DeliverySection>
        <ListRow
          icon="location-outline"
          title={
            place ? (
              translate("Address")
            ) : (
              <TextProximaSoft>
                {translate("please_provide_location")}
                <RequiredMark />
              </TextProximaSoft>
            )
          }
          description={place?.address ?? undefined}
          right="chevron"
          className="rounded-xl border border-border"
          onPress={() =>
            navigation.navigate("SelectLocationScreen", {
              initialAddress: place,
              onSelect: setPlace,
            })
          }
        />
      </ScrollView>
      <BottomBar>
        <Button
          title={point ? "OK" : "please_provide_location"}
          tone={point ? "brand" : "secondary"}
          labelClassName={point ? undefined : "text-destructive"}
          disabled={!point}
          onPress={handleSubmit}
        />
      </BottomBar>
      <SubmitStatus {...submitting} />
    </View>
  );
}
