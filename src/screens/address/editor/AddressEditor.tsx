/*
 * Lays out a map under a pin, a sheet over it and a button along the bottom. The place object
 * holds what lies under the pin and the state of the search, while useEditorSheet supplies the
 * sheet and the animated styles that move the map and its buttons along. With fields, the button
 * works in two steps: it first lifts the sheet to show the form, and then calls finish. Without
 * them it finishes at the first press.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { BottomSheetButton } from "@/components/buttons/BottomSheetButton";
import { IconButton } from "@/components/buttons/IconButton";
import { Spinner } from "@/components/layout/tinted";
import { CircleBackButton } from "@/components/map/CircleBackButton";
import { MapSheet } from "@/components/map/MapSheet";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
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
import { useEditorSheet } from "./useEditorSheet";
import type { usePlaceOnMap } from "./usePlaceOnMap";

interface Props {
  title: TranslationKey;
  /** What the button does with the place. */
  button: TranslationKey;
  /**
   * Passed on to the map layers as they are.
   */
  options: AddressEditorParams;
  /**
   * The caller holds this state, so its finish can read the same place that the map shows.
   */
  place: ReturnType<typeof usePlaceOnMap>;
  /** Without them there is no form. */
  fields?: AddressFields;
  /**
   * Left out, no status is drawn.
   */
  submission?: ReturnType<typeof useSubmit>;
  /**
   * Neither awaited nor caught here, so the caller has to deal with a failure itself.
   */
  finish(): unknown;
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
  const sheet = useEditorSheet();
  const { map, pinned } = place;
  // Only an editor with a form can count as folded. Without fields this is false wherever the
  // sheet stands, so the button keeps its final title.
  const isFolded = Boolean(fields) && !sheet.isLifted;
  // The found address comes first. A centre without one reads as "selected_location" once the
  // search has ended. Otherwise the line stays empty, and the button takes "search" as its
  // accessibility label.
  const address =
    pinned.found?.formatted_address ||
    (pinned.centre && !pinned.isSearching && translate("selected_location"));
  // A place goes with its address, if that comes soon.
  const isWaiting = !isFolded && pinned.isSearching;
  // With a form and a folded sheet, the first press snaps to 1 and the title changes from
  // "select_location" to the caller's; the second press finishes. The wait for a running search
  // applies only to the finishing press, so the form can be opened while the address is still
  // being looked up.
  const press = () => {
    place.choose();
    if (isFolded) sheet.snapTo(1);
    else void finish();
  };

  // A searched place goes to the map and also into the form. Dragging the map reports only to
  // pinned.settle, so it does not call takeOver.
  const pickSearched = (found: SearchedPlace) => {
    place.pickSearched(found);
    fields?.takeOver(found);
  };

  // The search modal is mounted only while it is open, so each opening starts anew with the
  // current centre.
  return (
    <View className="flex-1 overflow-hidden bg-background">
      <Animated.View style={[{ flex: 1 }, sheet.styles.map]}>
        <CentrePinMap
          ref={map}
          initialRegion={place.region}
          onMapReady={place.showPinned}
          onTouchStart={() => {
            // A touch on the map folds the sheet again, so an editor with a form needs the lifting
            // press once more before it can finish.
            place.choose();
            sheet.snapTo(0);
          }}
          onRegionChangeComplete={pinned.settle}
        >
          <AddressMapLayers
            {...options}
            onPressStand={place.moveTo}
            onSuggest={(center) => map.current?.animateCamera({ center, zoom: 16 })}
          />
        </CentrePinMap>
      </Animated.View>

      <Animated.View style={[{ position: "absolute", top: top + 10, left: 15 }, sheet.styles.back]}>
        <CircleBackButton onPress={navigation.goBack} />
      </Animated.View>
      <Animated.View style={[{ position: "absolute", right: 15 }, sheet.styles.locate]}>
        <IconButton
          set="MaterialIcons"
          icon="my-location"
          label="use_current_location"
          look="overlay"
          isBusy={place.isLocating}
          onPress={place.locate}
        />
      </Animated.View>

      <MapSheet {...sheet.props} footerHeight={80 + bottom}>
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
            <Animated.View style={sheet.styles.form}>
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
