/*
 * Draws one screen with three views, of which one is visible at a time, chosen by two pieces of
 * state: the search text and the place picked from its results. With fewer than three characters
 * and no picked place, the saved addresses show under the other ways to choose. From three
 * characters on the results take over, and a picked place replaces them with a map that asks for
 * confirmation. A found position, a confirmed place and a saved address all end in picker.choose.
 * Focusing the search field drops the picked place, which brings the results back.
 */
import { useState } from "react";
import { FlatList, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Divider } from "@/components/layout/Divider";
import { Spinner } from "@/components/layout/tinted";
import { ListRow } from "@/components/lists/ListRow";
import { LoadError } from "@/components/lists/LoadError";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import type { DeliveryAddress } from "@/core/store/records";
import { sameId } from "@/core/utils/sameId";

import { AddressItem } from "./AddressItem";
import { ConfirmPlaceMap } from "./ConfirmPlaceMap";
import { CurrentLocationButton } from "./CurrentLocationButton";
import { LocationSearchBar } from "./LocationSearchBar";
import { mergeAvailableAddress } from "./orderAddresses";
import type { LocationPickerParams } from "./params";
import { PlaceAutoCompleteList, type SearchedPlace } from "./PlaceAutoCompleteList";
import { SavedAddressesHeader } from "./SavedAddressesHeader";
import { saveLastConfirmed, useLastConfirmed } from "./useLastConfirmed";
import { useLocationPicker } from "./useLocationPicker";

interface Props {
  params?: LocationPickerParams;
  bounces?: boolean;
  /** The host draws its own frame. */
  removeInset?: boolean;
  /**
   * Hides the current location row even when the params allow it.
   */
  removeCurrentLocation?: boolean;
  /** Ticks the saved address that was chosen last, and lists it first. */
  cacheSelectionEnabled?: boolean;
  backButtonVisible?: boolean;
}

/** The one way to choose a place: by position, on a map, by search or from the address book. */
export function LocationPicker({
  params = {},
  bounces = true,
  removeInset,
  removeCurrentLocation,
  cacheSelectionEnabled = false,
  backButtonVisible = true,
}: Props) {
  const { top } = useSafeAreaInsets();
  const [searchText, setSearchText] = useState("");
  // Undefined while no place waits for confirmation. It is set by a tap on a result, or by the
  // results list itself when it takes a lone find.
  const [searched, setSearched] = useState<SearchedPlace>();
  const [isDeleting, setIsDeleting] = useState(false);
  const picker = useLocationPicker(params);
  const confirmedId = useLastConfirmed(cacheSelectionEnabled);
  const { hasServices } = picker;
  // "ph" keeps the saved list and "phn" shows the results. Spaces count too, as the text isn't
  // trimmed. The results list gets a minLength of 1 because this test already holds back shorter
  // text.
  const isSearching = searchText.length >= 3;
  // Worked out again on each render, so a changed book or a new confirmed id reorders the list
  // without any state of its own.
  const addresses = mergeAvailableAddress(picker.book.addresses, confirmedId);

  // Remembers the id besides choosing the address, which the other ways to a place in this
  // component don't do. The id is saved whatever cacheSelectionEnabled says, since that flag goes
  // only to the hook that reads it.
  const chooseSaved = (address: DeliveryAddress) => {
    picker.choose(address);
    saveLastConfirmed(address.user_addr_id);
  };

  // The params are compared with false, so a flag that is left out counts as allowed. With empty
  // params a signed-in person gets all three rows and a guest the first two. Without services the
  // whole block is false and React draws nothing for it.
  const actions = hasServices && (
    <>
      {params.allowsSelectingCurrentLocation !== false && !removeCurrentLocation && (
        <CurrentLocationButton isGuest={picker.isGuest} onFound={picker.choose} />
      )}
      {params.allowsSelectingOnMap !== false && (
        <ListRow icon="map-outline" title="use_map" onPress={picker.selectFromMap} />
      )}
      {params.allowsAddingNew !== false && !picker.isGuest && (
        <ListRow
          icon="add-circle-outline"
          title="add_new_address_book"
          onPress={picker.addNewAddress}
        />
      )}
      <Divider />
    </>
  );

  // All saved addresses are rendered in the first pass, since initialNumToRender is the length of
  // the list. The pull indicator stays at false because loading shows as the spinner in the
  // footer. Taps are "handled" so that the first tap on a row counts even while the keyboard is
  // open.
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: removeInset ? 0 : top }}>
      <LocationSearchBar
        hasBack={backButtonVisible}
        hasField={hasServices && params.allowsSearching !== false}
        text={searchText}
        onChangeText={setSearchText}
        onFocus={() => setSearched(undefined)}
      />

      {searched && <ConfirmPlaceMap place={searched} onConfirm={picker.choose} />}
      {/* The results stay while the map shows, so that they aren't searched for again. */}
      {isSearching && (
        <View style={{ flex: 1, display: searched ? "none" : "flex" }}>
          <PlaceAutoCompleteList searchValue={searchText} minLength={1} onPress={setSearched} />
        </View>
      )}
      {!isSearching && !searched && (
        <FlatList
          data={addresses}
          initialNumToRender={addresses.length}
          bounces={bounces}
          keyExtractor={({ user_addr_id }) => String(user_addr_id)}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          refreshControl={<RefreshControl refreshing={false} onRefresh={picker.reload} />}
          ListHeaderComponent={
            <>
              {actions}
              {addresses.length > 0 && (
                <SavedAddressesHeader
                  isDeleting={isDeleting}
                  onToggle={hasServices ? () => setIsDeleting(!isDeleting) : undefined}
                />
              )}
            </>
          }
          ItemSeparatorComponent={Divider}
          ListFooterComponent={
            <View className="min-h-6">
              {picker.book.isLoading && <Spinner className="py-6" />}
              {picker.book.error && <LoadError error={picker.book.error} onRetry={picker.reload} />}
            </View>
          }
          renderItem={({ item }) => (
            <AddressItem
              data={item}
              checked={sameId(item.user_addr_id, confirmedId)}
              showDeleteButton={isDeleting}
              onPress={chooseSaved}
              handleDeleteAddress={picker.deleteAddress}
              handleEditAddressPress={hasServices ? picker.editAddress : undefined}
            />
          )}
        />
      )}
      <SubmitStatus {...picker.submission} />
    </View>
  );
}
