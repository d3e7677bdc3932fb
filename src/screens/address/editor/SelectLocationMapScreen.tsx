/*
 * Lets the user choose a point by moving the map under a fixed pin, or by searching, and answers
 * with the point and its address. The map starts at the given coordinates, else at the phone's
 * position, else at a fixed point; until one of them is known a spinner shows. Each finished move
 * goes to `usePinnedPlace`, whose point and address the lower button returns. Results of the text
 * field skip the map and answer at once, while a place from the search screen only moves the map.
 * Both ways of answering close the screen.
 */
import { useMutation } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { TextInput, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { MapUtils } from "@/components/map/MapUtils";
import { Icon } from "@/components/pictures/Icon";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { covertLatLng, getCurrentLocation, pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

import { CentrePinMap } from "../shared/CentrePinMap";
import type { FoundAddress } from "../shared/PlaceApi";
import { PlaceAutoCompleteList } from "../shared/PlaceAutoCompleteList";
import { usePinnedPlace } from "../shared/usePinnedPlace";

/**
 * Used when the phone can't be located, so that the map still opens somewhere.
 */
const fallback = { latitude: 11.569367, longitude: 104.920148 };

/** The map of the older address forms. */
export default function SelectLocationMapScreen({
  route,
  navigation,
}: ScreenProps<"SelectLocationMapScreen">) {
  // The route may be opened without parameters; then the phone is located and nobody gets the
  // answer.
  const { coordinates, onSelect } = route.params ?? {};
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const close = useCloseScreen();
  const map = useRef<MapHandle>(null);
  const [text, setText] = useState("");
  // Worked out once, at the first render. It stays undefined when there is no usable point, which
  // is what makes `begin` look for the phone.
  const [start, setStart] = useState(() => {
    const point = pointOf(coordinates);
    return point && MapUtils.latLngToRegion(point);
  });
  const pinned = usePinnedPlace();
  // Before the map has reported a centre there is nothing to hand over, so the button shows as
  // loading then, as it does during a lookup.
  const isSettled = pinned.centre && !pinned.isSearching;

  const moveTo = (point: Coordinate) => {
    const region = MapUtils.latLngToRegion(point);
    // The map exists only once `start` is set. Before that the region becomes `start`, which ends
    // the spinner; afterwards the map is animated, because a new initial region wouldn't move it.
    if (map.current) map.current.animateToRegion(region);
    else setStart(region);
  };
  // The catch turns every failure into the fallback point, so `onSuccess` runs in that case too
  // and the spinner can't stay for good.
  const position = useMutation({ mutationFn: () => getCurrentLocation().catch(() => fallback) });
  // The callback is passed to `mutate` and not to `useMutation`, since only then does
  // `position.reset()` keep it from running. Otherwise a late position would pull the map away
  // from where the user has moved it.
  const locate = () => position.mutate(undefined, { onSuccess: (point) => moveTo(point) });
  const begin = useEffectEvent(() => {
    if (!start) locate();
  });
  // Runs once, after the first render; later changes of `start` don't locate the phone again.
  useEffect(() => begin(), []);

  const answer = (point: Coordinate | undefined, address: FoundAddress) => {
    // Closing comes first, so anything `onSelect` opens isn't what gets closed.
    close();
    onSelect?.({ coordinates: point, address });
  };

  // Below this line `start` is set, so the map gets a real first region.
  if (!start) return <Spinner className="flex-1 bg-background text-brand" />;
  return (
    <View className="flex-1 bg-background">
      <CentrePinMap
        ref={map}
        initialRegion={start}
        pin={<PersonPin />}
        // A position that is still being looked for comes too late.
        onTouchStart={position.reset}
        onRegionChangeComplete={(region, details) => {
          // The region is settled before the zoom is put right. Only gestures lead to `moveTo`, so
          // the animation it starts doesn't set off another.
          pinned.settle(region, details);
          // The map always shows an address at the same zoom.
          if (details.isGesture) moveTo(region);
        }}
      />
      <View className="absolute inset-x-4 top-4">
        <View
          className="h-12 flex-row items-center gap-2 rounded-md bg-background px-3"
          style={StyleHelper.shadow(5)}
        >
          <TouchableOpacity
            role="button"
            aria-label={translate("select_address")}
            hitSlop={10}
            onPress={() =>
              navigation.navigate("SelectLocationScreen", {
                onSelect(place) {
                  // A position still on its way would otherwise move the map off the chosen place.
                  position.reset();
                  moveTo(covertLatLng(place));
                },
              })
            }
          >
            <Icon set="Ionicons" name="search" size={20} className="text-muted-foreground" />
          </TouchableOpacity>
          {isSettled ? (
            <>
              <TextInput
                role="searchbox"
                aria-label="Search Address"
                placeholder={pinned.found?.formatted_address || "Search Address"}
                value={text}
                onChangeText={setText}
                onFocus={() => setText("")}
                className="h-full min-w-0 flex-1 text-foreground web:outline-none"
                placeholderTextColorClassName="accent-muted-foreground"
              />
              {text ? (
                <TouchableOpacity
                  role="button"
                  aria-label={translate("clear_all")}
                  hitSlop={10}
                  onPress={() => setText("")}
                >
                  <Icon set="Ionicons" name="close" size={18} className="text-muted-foreground" />
                </TouchableOpacity>
              ) : null}
            </>
          ) : (
            <Spinner size="small" className="text-brand" />
          )}
        </View>
        {text.length > 3 && (
          <View className="mt-1 max-h-80 rounded-md bg-background" style={StyleHelper.shadow(5)}>
            <PlaceAutoCompleteList
              searchValue={text}
              location={pinned.point}
              onPress={({ latitude, longitude, address }) =>
                answer({ latitude, longitude }, { formatted_address: address })
              }
            />
          </View>
        )}
      </View>
      <View
        className="absolute inset-x-4 items-end gap-4"
        style={{ bottom: bottom + 16 }}
        pointerEvents="box-none"
      >
        <IconButton
          set="MaterialIcons"
          icon="my-location"
          label="use_current_location"
          look="overlay"
          onPress={locate}
        />
        <Button
          title="use_this_location"
          loading={!isSettled}
          tone="brand"
          className="w-full"
          onPress={() => answer(pinned.point, pinned.found ?? { formatted_address: "" })}
        />
      </View>
    </View>
  );
}

/**
 * The icon's lower edge lies at half the height, so its tip points at the dot, which marks the
 * chosen point.
 */
const PersonPin = () => (
  <>
    <View className="absolute bottom-1/2">
      <Icon set="MaterialIcons" name="person-pin-circle" size={40} className="text-brand" />
    </View>
    <View className="size-1 rounded-full bg-black" />
  </>
);
