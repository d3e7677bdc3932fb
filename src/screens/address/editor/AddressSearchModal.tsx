/*
 * Lets the user search for a place by text in a modal over the editor. The typed text is the only
 * state; it chooses between a hint and the list of results, which does the searching near
 * `coordinates`. A tapped result goes to `onChange`, and then the modal asks to be closed. Whether
 * it shows is up to the parent, through `visible`.
 */
import { useState } from "react";
import { Image, TextInput, View } from "react-native";

import { HeaderBackIcon } from "@/components/buttons/HeaderBackIcon";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { EmptyState } from "@/components/lists/EmptyState";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { Coordinate } from "@/platform/location";

import { PlaceAutoCompleteList, type SearchedPlace } from "../shared/PlaceAutoCompleteList";

interface Props {
  visible: boolean;
  /** Near which to search. */
  coordinates?: Coordinate;
  /**
   * Called by the back button, by the backdrop modal and after a place was chosen, so it can't be
   * taken as a sign of cancelling.
   */
  onRequestClose(): void;
  onChange(place: SearchedPlace): void;
}

export function AddressSearchModal({ visible, coordinates, onRequestClose, onChange }: Props) {
  const translate = useTranslate();
  // The text belongs to this component and not to the modal's content, so hiding the modal doesn't
  // clear it; focusing the field does. Blanks count towards its length: "caf" still shows the
  // hint, "cafe" the list.
  const [text, setText] = useState("");

  return (
    <BackdropModal visible={visible} onClose={onRequestClose} className="pt-[100px]">
      <View className="flex-1 rounded-t-2xl bg-background pt-2">
        <View className="flex-row items-center p-2 pr-4">
          <TouchableOpacity
            role="button"
            aria-label={translate("back")}
            hitSlop={10}
            className="h-11 w-11 justify-center"
            onPress={onRequestClose}
          >
            <HeaderBackIcon />
          </TouchableOpacity>
          <View className="h-11 min-w-0 flex-1 flex-row items-center rounded-md border border-border bg-input px-3">
            <TextInput
              autoFocus
              role="searchbox"
              aria-label={translate("search")}
              placeholder={translate("search")}
              autoCorrect={false}
              value={text}
              onChangeText={setText}
              onFocus={() => setText("")}
              className="h-full min-w-0 flex-1 text-foreground web:outline-none"
              placeholderTextColorClassName="accent-muted-foreground/50"
            />
            {text ? (
              <TouchableOpacity
                role="button"
                aria-label={translate("clear_all")}
                hitSlop={10}
                className="px-2"
                onPress={() => setText("")}
              >
                <Icon set="Ionicons" name="close" size={18} className="text-muted-foreground" />
              </TouchableOpacity>
            ) : null}
            <Icon set="Ionicons" name="search" size={20} className="text-muted-foreground" />
          </View>
        </View>
        {text.length > 3 ? (
          <PlaceAutoCompleteList
            searchValue={text}
            location={coordinates}
            onPress={(place) => {
              // The place is handed over before the request to close, so the parent already has it
              // when it hides the modal.
              onChange(place);
              onRequestClose();
            }}
          />
        ) : (
          <EmptyState
            picture={
              <Image source={Images.MOBILE_LOCATION} className="size-36" resizeMode="contain" />
            }
            text="search_address_placeholder"
          />
        )}
      </View>
    </BackdropModal>
  );
}
