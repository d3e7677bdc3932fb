/*
 * Lays out a confirmation page: a header with date and price, rows for notes, payment, coupon and
 * driver preference, and two dialogs. The date comes from the route's parameters; the rest is
 * constant or held in local state and is gone once the screen unmounts. The payment and coupon
 * rows open their screens without a callback, so a choice made there changes nothing here. Notes
 * come back from their dialog through `setNotes`.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { HeaderBack } from "@/components/buttons/HeaderBack";
import { Toggle } from "@/components/fields/Toggle";
import { BottomBar } from "@/components/layout/BottomBar";
import { ListRow } from "@/components/lists/ListRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import { describeDate } from "./deliveryDate";
import { DeliveryDriverNotesDialog } from "./DeliveryDriverNotesDialog";
import { DeliveryPriceBreakDownDialog } from "./DeliveryPriceBreakDownDialog";
import { SampleServices } from "./SampleServices";

/**
 * Serves both as the row's title and as the toggle's label, so the two stay alike.
 */
const favoriteFirst: string = "Favorite drivers first";
const placeOrder: string = "Place Order";

/**
 * Goes to the price dialog as it stands. The items add up to the total, 2000 + 2200 = 4200, which
 * has to be kept by hand because the dialog does not sum them.
 */
const price = {
  total: 4200,
  currency: "KHR",
  items: [
    { name: "Delivery", price: 2000 },
    { name: "Round trip", price: 2200 },
  ],
};

/** Shows what the confirmation of a delivery looks like, with fixed content. It orders nothing. */
export default function DeliveryConfirmScreen({
  route: { params },
  navigation,
}: ScreenProps<"DeliveryConfirmScreen">) {
  // The route hides the navigator's header, so the page keeps clear of the status bar itself: an
  // inset of 44 gives a padding of 52.
  const { top } = useSafeAreaInsets();
  // Without a payload or a date the header reads "TODAY . ASAP"; for tomorrow at 15:05 it reads
  // "TOMORROW . 03:05 PM".
  const { day, time } = describeDate(params?.payload?.deliveryDate);
  // While this is empty, the row shows a plus sign and its prompt; any text takes the place of the
  // prompt.
  const [notes, setNotes] = useState("");
  const [isFavoriteFirst, setIsFavoriteFirst] = useState(false);
  // One value for both dialogs, so they cannot be open together; undefined means that neither is.
  const [open, setOpen] = useState<"notes" | "price">();
  const close = () => setOpen(undefined);

  return (
    <View className="flex-1 bg-background">
      <View className="bg-brand px-4 pb-6" style={{ paddingTop: top + 8 }}>
        <View className="-ml-4 flex-row">
          <HeaderBack color="white" />
        </View>
        <TextProximaSoft className="text-center text-white">
          {day}
          <TextProximaSoft className="text-white/70">{" . "}</TextProximaSoft>
          {time}
        </TextProximaSoft>
        <TextProximaSoft fontSize={30} className="py-2 text-center text-white/90">
          KHR 120,000
        </TextProximaSoft>
        <TextProximaSoft
          role="button"
          className="py-2 text-center font-bold text-white underline"
          onPress={() => setOpen("price")}
        >
          {"Show Price BreakDown >>"}
        </TextProximaSoft>
      </View>
      <ScrollView className="flex-1">
        <ListRow
          icon={notes ? "chatbox-outline" : "add"}
          title={notes || "Add notes to drivers"}
          className="m-4 rounded-xl border border-border bg-card"
          onPress={() => setOpen("notes")}
        />
        <ListRow
          icon="cash-outline"
          title="Cash"
          description="Payment Method"
          right="chevron"
          onPress={() => navigation.navigate("SelectPaymentScreen", {})}
        />
        <ListRow
          icon="pricetag-outline"
          title="Apply Coupon"
          className="border-t border-border"
          onPress={() =>
            navigation.navigate("DeliveryApplyCouponScreen", {
              title: "Apply coupon for delivery",
              type: "express",
            })
          }
        />
        <ListRow
          icon="heart-outline"
          title={favoriteFirst}
          right={
            <Toggle label={favoriteFirst} isOn={isFavoriteFirst} onChange={setIsFavoriteFirst} />
          }
          className="border-t border-border"
        />
        <SampleServices />
      </ScrollView>
      <BottomBar>
        <Button title={placeOrder} tone="brand" />
      </BottomBar>
      <DeliveryDriverNotesDialog
        visible={open === "notes"}
        value={notes}
        onChange={setNotes}
        onRequestClose={close}
      />
      <DeliveryPriceBreakDownDialog
        visible={open === "price"}
        value={price}
        onRequestClose={close}
      />
    </View>
  );
}
