import { useEffect, useRef, useState } from "react";
import { type ScrollView, View } from "react-native";

import { FormPage } from "@/components/layout/FormPage";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { useDelay } from "@/core/hooks/useDelay";
import type { ScreenProps } from "@/core/navigation";
import { AppStore, dispatch, useTypedSelector } from "@/core/store";
import { clearInfo } from "@/core/store/ExpressActions";
import { DeliveryTimePickerModal } from "@/screens/checkout/shared/schedule/DeliveryTimePickerModal";

import { BookingBar } from "./BookingBar";
import { BookingNotices } from "./BookingNotices";
import { BookingPrice } from "./BookingPrice";
import { BookingStops } from "./BookingStops";
import { BookingVehicle } from "./BookingVehicle";
import { useDeliveryHomeController } from "./useDeliveryHomeController";

type Props = ScreenProps<"DeliveryHomeScreen">;

/** Minutes until a driver can be there. */
const leadTime = 24;

/** Books an express delivery. Its stops are kept in the draft, also while the person is elsewhere. */
export default function DeliveryHomeScreen(props: Props) {
  const { reorders } = useTypedSelector(({ express }) => express);

  // While a booking is completed, the person's own draft is set aside. Leaving brings it back.
  useEffect(
    () => () => {
      if (AppStore.getState().express.aside) dispatch(clearInfo());
    },
    [],
  );
  return <BookingForm key={reorders} {...props} />;
}

function BookingForm(props: Props) {
  const home = useDeliveryHomeController(props);
  const delay = useDelay();
  const page = useRef<ScrollView>(null);
  const [isChoosingTime, setIsChoosingTime] = useState(false);

  // Bookable once the vehicles show; a completed booking has its vehicle already.
  const isReady = home.draft.isCompletion || !!home.vehicles.data;
  const { estimation } = home.estimate;
  useEffect(() => {
    if (estimation) page.current?.scrollToEnd({ animated: true });
  }, [estimation]);

  return (
    <View className="flex-1 bg-background">
      <FormPage ref={page} className="flex-1" contentContainerClassName="gap-5 py-4">
        <BookingNotices firstOrder={estimation?.first_order_message} />
        <BookingVehicle home={home} />
        {isReady && <BookingStops home={home} />}
        {isReady && <BookingPrice home={home} />}
      </FormPage>
      {isReady && (
        <BookingBar
          home={home}
          onChoosePress={() => page.current?.scrollToEnd()}
          onLater={() => setIsChoosingTime(true)}
        />
      )}
      <DeliveryTimePickerModal
        visible={isChoosingTime}
        nextMins={leadTime}
        onChange={(time) => void delay(700).then(() => home.book(time))}
        onClose={() => setIsChoosingTime(false)}
      />
      <LoadingModal visible={home.isBooking} />
    </View>
  );
}
