/*
 * Shows the pickup and the drop-off of the ride in the store and lets either be changed. A press
 * opens the location picker for that end; the picked place goes back through the callback in the
 * route parameters, and then this screen closes. The picked place isn't written to the store here,
 * so that is left to the callback. Removing the drop-off is the one change made to the store
 * directly.
 */
import type { ReactElement } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { DropIcon, PickupIcon } from "@/components/map/pins";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { ScreenProps } from "@/core/navigation";
import { dispatch, useTypedSelector } from "@/core/store/index";
import { clearDrops } from "@/core/store/taxi";
import { pointOf } from "@/core/utils/LocationUtils";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";

import { SelectedAddress } from "../parts/SelectedAddress";

/** Changes the ends of a ride that is being put together. */
export default function TaxiEditDropsScreen({
  route,
  navigation,
}: ScreenProps<"TaxiEditDropsScreen">) {
  const close = useCloseScreen();
  // Gets the location and which end it is for. An undefined location means that the drop-off was
  // removed.
  const { onSelect } = route.params;
  const { bottom } = useSafeAreaInsets();
  const { pickup, drops } = useTypedSelector(({ taxi }) => taxi);
  // Only the first drop is shown and edited. With no drops it is undefined, which also hides the
  // delete button.
  const [dropOff] = drops;

  // Gives back a handler for one end, so that the row's title and the address inside it open the
  // same picker. The picker starts from the place already chosen for that end, and shows taxi
  // stands only for the drop-off.
  const pick = (end: LocationType) => () =>
    navigation.navigate("SelectLocationScreen", {
      initialAddress: pointOf(end === "pickUp" ? pickup : dropOff),
      isShowTaxiStands: end === "dropOff",
      // The picker closes itself, and this screen with it.
      onSelect(location) {
        // The place is handed over before this screen closes.
        onSelect(location, end);
        close();
      },
    });

  return (
    <View className="flex-1 gap-4 bg-background p-4">
      <End icon={<PickupIcon />} title="pick_up" onPress={pick("pickUp")}>
        <SelectedAddress
          pickup
          numberOfLines={2}
          address={pickup?.address}
          onChangePress={pick("pickUp")}
        />
      </End>
      <End icon={<DropIcon />} title="dropoff" onPress={pick("dropOff")}>
        <SelectedAddress
          numberOfLines={2}
          address={dropOff?.address}
          isHideDeleteButton={!dropOff}
          onChangePress={pick("dropOff")}
          onRemoveAddress={() => {
            // The store is cleared first, so a callback that reads it finds no drops any more.
            // Unlike a pick, a removal leaves this screen open. All drops are cleared, not just
            // the one shown.
            dispatch(clearDrops());
            onSelect(undefined, "dropOff");
          }}
        />
      </End>
      <Button
        title="close"
        tone="secondary"
        className="absolute inset-x-4"
        style={{ bottom: bottom + 30 }}
        onPress={() => navigation.goBack()}
      />
    </View>
  );
}

interface EndProps {
  icon: ReactElement;
  title: TranslationKey;
  onPress(): void;
  children: ReactElement;
}

/**
 * One framed row for an end of the ride. The title line with the pencil is a button of its own,
 * and the address below it keeps its own presses.
 */
const End = ({ icon, title, onPress, children }: EndProps) => (
  <View className="flex-row gap-1 rounded-xl border border-border bg-card p-2">
    <View className="pt-1">{icon}</View>
    <View className="min-w-0 flex-1">
      <TouchableOpacity
        role="button"
        className="min-h-8 flex-row items-center justify-between px-2"
        onPress={onPress}
      >
        <TextProximaSoft code={title} fontSize="small" className="font-bold" />
        <Icon set="Feather" name="edit-2" size={16} className="text-muted-foreground" />
      </TouchableOpacity>
      {children}
    </View>
  </View>
);
