/*
 * Layers a map with a centred pin, a sheet with the address and its form, and a button at the
 * bottom. The editor hook holds the place, the search, the form and the submission, and the parts
 * here call into it. The sheet's animated index moves the map and the round buttons along, while a
 * state copy of its stop decides what the bottom button does. When adding or editing, the button
 * first unfolds the form and then finishes; when selecting, it finishes at once.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { BottomSheetButton } from "@/components/BottomSheetButton";
import { Icon } from "@/components/Icon";
import { CircleBackButton } from "@/components/map/CircleBackButton";
import { MapSheet, type MapSheetHandle } from "@/components/map/MapSheet";
import { SubmitStatus } from "@/components/SubmitStatus";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { Spinner } from "@/components/tinted";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import { AddressForm } from "./AddressForm";
import { AddressMapLayers } from "./AddressMapLayers";
import { AddressSearchModal } from "./AddressSearchModal";
import { CentrePinMap } from "./shared/CentrePinMap";
import { useAddressEditor } from "./useAddressEditor";
import { useKeyboardHeight } from "./useKeyboardHeight";

const titles = {
  add_new: "add_new_address",
  edit: "update_address",
  select: "select_address",
} as const;
/**
 * For the button when it finishes. While a form is folded, the button says select_location,
 * whatever the type.
 */
const buttons = { add_new: "create_now", edit: "update", select: "select_location" } as const;

/** From one value to another, while the sheet goes from one height to the next. */
function slide(index: number, from: number, to: number, [start, end] = [0, 1]) {
  "worklet";
  // Clamped, so an index beyond the range keeps the nearer end's value. For the map in a window
  // 800 high, from -120 to -240, an index of 0.5 gives -180 and an index of 2 still -240.
  return interpolate(index, [start!, end!], [from, to], Extrapolation.CLAMP);
}

/** Places a location under a pin, to hand it over or to save it as an address. */
export default function AddressScreen({ route, navigation }: ScreenProps<"AddressScreen">) {
  // A page may open the route by its name alone.
  const params = route.params ?? { type: "select" };
  const translate = useTranslate();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // The sheet's heights at index 0, 1 and 2. A window 800 high with a top inset of 40 gives 240,
  // 520 and 740.
  const snapPoints = [height * 0.3, height * 0.65, height - top - 20] as const;
  const sheet = useRef<MapSheetHandle>(null);
  const sheetIndex = useSharedValue(0);
  // Kept beside the animated index because the button's text and action need a render when the
  // sheet changes its stop, which a shared value doesn't cause.
  const [shownIndex, setShownIndex] = useState(0);
  const editor = useAddressEditor(params);
  const { pinned } = editor;
  const isForm = params.type !== "select";
  // The button then only unfolds the form, so it needn't wait for the address search.
  const isFolded = isForm && shownIndex === 0;
  // A place goes with its address, unless that can't be found.
  const isWaiting = !isFolded && pinned.isSearching;
  useSheetAboveKeyboard((index) => sheet.current?.snapToIndex(index));

  // The pin stays in the middle of what the sheet leaves of the map.
  const mapStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: slide(sheetIndex.get(), -snapPoints[0] / 2, -snapPoints[0]) }],
  }));
  // Keeps the button 15 above the sheet between the first two stops, and leaves it there when the
  // sheet goes higher. In a window 800 high, it goes from 255 to 535.
  const locateStyle = useAnimatedStyle(() => ({
    bottom: slide(sheetIndex.get(), snapPoints[0] + 15, snapPoints[1] + 15),
  }));
  // Changes only just before the top stop, where the sheet reaches the button: an index of 1.99
  // gives 1, 1.995 gives 0.5 and 2 gives 0.
  const backStyle = useAnimatedStyle(() => ({
    opacity: slide(sheetIndex.get(), 1, 0, [1.99, 2]),
  }));

  // Later children lie over earlier ones. The bar with the button comes after the sheet, so it
  // stays visible at each of the sheet's heights.
  return (
    <View className="flex-1 overflow-hidden bg-background">
      <Animated.View style={[{ flex: 1 }, mapStyle]}>
        <CentrePinMap
          ref={editor.map}
          initialRegion={editor.start.region}
          onMapReady={editor.showPinned}
          onTouchStart={() => {
            // A touch on the map also folds the sheet. With a form, the button then has to unfold
            // it again before it can finish.
            editor.touchMap();
            sheet.current?.snapToIndex(0);
          }}
          onRegionChangeComplete={pinned.settle}
        >
          <AddressMapLayers
            {...params}
            onPressStand={editor.moveToPlace}
            onSuggest={(center) => editor.map.current?.animateCamera({ center, zoom: 16 })}
          />
        </CentrePinMap>
      </Animated.View>

      <Animated.View style={[{ position: "absolute", top: top + 10, left: 15 }, backStyle]}>
        <CircleBackButton onPress={navigation.goBack} />
      </Animated.View>
      <Animated.View style={[{ position: "absolute", right: 15 }, locateStyle]}>
        <TouchableOpacity
          role="button"
          aria-label={translate("use_current_location")}
          aria-busy={editor.isLocating}
          disabled={editor.isLocating}
          className="size-10 items-center justify-center rounded-full bg-background"
          style={StyleHelper.shadow(5)}
          onPress={editor.locate}
        >
          {editor.isLocating ? (
            <Spinner size="small" className="text-brand" />
          ) : (
            <Icon set="MaterialIcons" name="my-location" size={20} className="text-foreground" />
          )}
        </TouchableOpacity>
      </Animated.View>

      <MapSheet
        ref={sheet}
        snapPoints={[...snapPoints]}
        animatedIndex={sheetIndex}
        onChange={setShownIndex}
        footerHeight={80 + bottom}
      >
        <View className="px-4 pt-1">
          <TextProximaSoft role="heading" fontSize={18} fontWeight="bold">
            <TextI18n code={titles[params.type]} />
          </TextProximaSoft>
          <BottomSheetButton
            accessibilityLabel={pinned.found?.formatted_address ?? translate("search")}
            className="mt-3 min-h-14 flex-row items-center gap-2 rounded-md border border-border bg-card px-3 py-2"
            onPress={() => editor.setIsSearchOpen(true)}
          >
            <Icon set="MaterialCommunityIcons" name="map-marker" size={22} className="text-brand" />
            <TextProximaSoft numberOfLines={2} className="min-w-0 flex-1">
              {pinned.found?.formatted_address}
            </TextProximaSoft>
            {pinned.isSearching && <Spinner size="small" className="text-muted-foreground" />}
          </BottomSheetButton>
          {isForm && <AddressForm form={editor.form} country={editor.start.country} />}
        </View>
      </MapSheet>

      <View
        className="absolute inset-x-0 bottom-0 bg-popover"
        style={{ paddingBottom: bottom / 3 }}
      >
        <BottomSheetButton
          disabled={isWaiting}
          className={cn("h-[50px] items-center justify-center bg-brand", isWaiting && "opacity-50")}
          onPress={() => {
            // Folded, a press only brings the sheet to its middle stop, where the form shows.
            // Unfolded, or when selecting, it finishes.
            editor.touchMap();
            if (isFolded) sheet.current?.snapToIndex(1);
            else void editor.finish();
          }}
        >
          <TextProximaSoft fontWeight="bold" textTransform="uppercase" className="text-white">
            <TextI18n code={isFolded ? "select_location" : buttons[params.type]} />
          </TextProximaSoft>
        </BottomSheetButton>
      </View>

      {editor.isSearchOpen && (
        <AddressSearchModal
          visible
          coordinates={pinned.centre}
          onRequestClose={() => editor.setIsSearchOpen(false)}
          onChange={editor.pickSearched}
        />
      )}
      <SubmitStatus {...editor.submission} />
    </View>
  );
}

/** Lifts the sheet while the keyboard shows, and brings it to the middle afterwards. */
function useSheetAboveKeyboard(snapTo: (index: number) => void) {
  const keyboardHeight = useKeyboardHeight();
  // The effect also runs on mount, before the keyboard has changed. Without this flag, the sheet
  // would leave its first stop right away.
  const isFirst = useRef(true);
  // The caller passes a new function on each render. This way the effect reaches the newest one
  // without running again for it.
  const snap = useEffectEvent(snapTo);

  useEffect(() => {
    // A keyboard of whatever height takes the sheet to the top stop. A height of 0 takes it to the
    // middle, even if it was folded before the keyboard came.
    if (!isFirst.current) snap(keyboardHeight ? 2 : 1);
    isFirst.current = false;
  }, [keyboardHeight]);
}
