import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";

import { BottomSheetButton } from "@/components/buttons/BottomSheetButton";
import { IconButton } from "@/components/buttons/IconButton";
import { Spinner } from "@/components/layout/tinted";
import { CircleBackButton } from "@/components/map/CircleBackButton";
import { MapSheet, type MapSheetHandle } from "@/components/map/MapSheet";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useKeyboardHeight } from "@/core/hooks/useKeyboardHeight";
import type { useSubmit } from "@/core/hooks/useSubmit";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { CentrePinMap } from "../shared/CentrePinMap";
import type { AddressEditorParams } from "../shared/params";
import type { SearchedPlace } from "../shared/PlaceAutoCompleteList";
import { AddressForm } from "./AddressForm";
import { AddressMapLayers } from "./AddressMapLayers";
import { AddressSearchModal } from "./AddressSearchModal";
import type { AddressFields } from "./useAddressFields";
import type { usePlaceOnMap } from "./usePlaceOnMap";

interface Props {
  title: TranslationKey;
  /** What the button does with the place. */
  button: TranslationKey;
  options: AddressEditorParams;
  place: ReturnType<typeof usePlaceOnMap>;
  /** Without them there is no form. */
  fields?: AddressFields;
  submission?: ReturnType<typeof useSubmit>;
  finish(): unknown;
}

/** From one value to another, while the sheet goes from one height to the next. */
function slide(index: number, from: number, to: number, [start, end] = [0, 1]) {
  "worklet";
  return interpolate(index, [start!, end!], [from, to], Extrapolation.CLAMP);
}

/** A map under a pin, and a sheet with what belongs to the place. */
export function AddressEditor({
  title,
  button,
  options,
  place,
  fields,
  submission,
  finish,
}: Props) {
  const navigation = useNavigation();
  const translate = useTranslate();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const snapPoints = [height * 0.3, height * 0.65, height - top - 20] as const;
  const sheet = useRef<MapSheetHandle>(null);
  const sheetIndex = useSharedValue(0);
  const [isLifted, setIsLifted] = useState(false);
  const { pinned } = place;
  const isFolded = Boolean(fields) && !isLifted;
  const address =
    pinned.found?.formatted_address ||
    (pinned.centre && !pinned.isSearching && translate("selected_location"));
  // A place goes with its address, if that comes soon.
  const isWaiting = !isFolded && pinned.isSearching;
  useSheetAboveKeyboard((index) => sheet.current?.snapToIndex(index));

  // The sheet itself doesn't always tell that it has moved, when one move follows another.
  useAnimatedReaction(
    () => sheetIndex.get() > 0.95,
    (isNow, wasBefore) => {
      if (isNow !== wasBefore) scheduleOnRN(setIsLifted, isNow);
    },
  );

  // The pin stays in the middle of what the sheet leaves of the map.
  const mapStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: slide(sheetIndex.get(), -snapPoints[0] / 2, -snapPoints[0]) }],
  }));
  const locateStyle = useAnimatedStyle(() => ({
    bottom: slide(sheetIndex.get(), snapPoints[0] + 15, snapPoints[1] + 15),
  }));
  const backStyle = useAnimatedStyle(() => ({
    opacity: slide(sheetIndex.get(), 1, 0, [1.99, 2]),
  }));
  // The folded sheet would show a slice of the form.
  const formStyle = useAnimatedStyle(() => ({
    opacity: slide(sheetIndex.get(), 0, 1, [0.1, 0.6]),
  }));

  const press = () => {
    place.choose();
    if (isFolded) sheet.current?.snapToIndex(1);
    else void finish();
  };

  const pickSearched = (found: SearchedPlace) => {
    place.pickSearched(found);
    fields?.takeOver(found);
  };

  return (
    <View className="flex-1 overflow-hidden bg-background">
      <Animated.View style={[{ flex: 1 }, mapStyle]}>
        <CentrePinMap
          ref={place.map}
          initialRegion={place.region}
          onMapReady={place.showPinned}
          onTouchStart={() => {
            place.choose();
            sheet.current?.snapToIndex(0);
          }}
          onRegionChangeComplete={pinned.settle}
        >
          <AddressMapLayers
            {...options}
            onPressStand={place.moveTo}
            onSuggest={(center) => place.map.current?.animateCamera({ center, zoom: 16 })}
          />
        </CentrePinMap>
      </Animated.View>

      <Animated.View style={[{ position: "absolute", top: top + 10, left: 15 }, backStyle]}>
        <CircleBackButton onPress={navigation.goBack} />
      </Animated.View>
      <Animated.View style={[{ position: "absolute", right: 15 }, locateStyle]}>
        <IconButton
          set="MaterialIcons"
          icon="my-location"
          label="use_current_location"
          look="overlay"
          isBusy={place.isLocating}
          onPress={place.locate}
        />
      </Animated.View>

      <MapSheet
        ref={sheet}
        snapPoints={[...snapPoints]}
        animatedIndex={sheetIndex}
        footerHeight={80 + bottom}
      >
        <View className="px-4 pt-1">
          <TextProximaSoft role="heading" fontSize={18} fontWeight="bold">
            <TextI18n code={title} />
          </TextProximaSoft>
          <BottomSheetButton
            accessibilityLabel={address || translate("search")}
            className="mt-3 min-h-14 flex-row items-center gap-2 rounded-md border border-border bg-card px-3 py-2"
            onPress={() => place.setIsSearchOpen(true)}
          >
            <Icon set="MaterialCommunityIcons" name="map-marker" size={22} className="text-brand" />
            <TextProximaSoft numberOfLines={2} className="min-w-0 flex-1">
              {address}
            </TextProximaSoft>
            {pinned.isSearching && <Spinner size="small" className="text-muted-foreground" />}
          </BottomSheetButton>
          {fields && (
            <Animated.View style={formStyle}>
              <AddressForm fields={fields} />
            </Animated.View>
          )}
        </View>
      </MapSheet>

      <View
        className="absolute inset-x-0 bottom-0 bg-popover"
        style={{ paddingBottom: bottom / 3 }}
      >
        <BottomSheetButton
          disabled={isWaiting}
          className={cn("h-[50px] items-center justify-center bg-brand", isWaiting && "opacity-50")}
          onPress={press}
        >
          <TextProximaSoft
            fontWeight="bold"
            textTransform="uppercase"
            className="text-brand-foreground"
          >
            <TextI18n code={isFolded ? "select_location" : button} />
          </TextProximaSoft>
        </BottomSheetButton>
      </View>

      {place.isSearchOpen && (
        <AddressSearchModal
          visible
          coordinates={pinned.centre}
          onRequestClose={() => place.setIsSearchOpen(false)}
          onChange={pickSearched}
        />
      )}
      {submission && <SubmitStatus {...submission} />}
    </View>
  );
}

/** Lifts the sheet while the keyboard shows, and brings it to the middle afterwards. */
function useSheetAboveKeyboard(snapTo: (index: number) => void) {
  const keyboardHeight = useKeyboardHeight();
  const isFirst = useRef(true);
  const snap = useEffectEvent(snapTo);

  useEffect(() => {
    if (!isFirst.current) snap(keyboardHeight ? 2 : 1);
    isFirst.current = false;
  }, [keyboardHeight]);
}
