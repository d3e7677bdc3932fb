/*
 * Lets a person search a full-screen list of countries and hands the chosen one to the caller. The
 * outer component only shows or hides the modal and asks for the list early, while the inner one
 * holds the search text and draws the rows. Typed text reaches the filter through a deferred copy.
 * Neither part closes the modal: the caller has to turn `isVisible` off, both after a choice and
 * when a close is requested.
 */
import { FlashList } from "@shopify/flash-list";
import { useDeferredValue, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { type CountryCode, useGetCountryCode } from "@/core/api/PhonePrefixApi";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { EmptyState } from "../lists/EmptyState";
import { QueryView } from "../lists/QueryView";
import { Modal } from "../overlays/Modal";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { CountryItem } from "./CountryItem";
import { SearchField } from "./SearchField";

interface Props {
  isVisible?: boolean;
  /** A country was chosen. The picker stays open. */
  pickerButtonOnPress?(country: CountryCode): void;
  /**
   * Runs for the close button and when the system asks the modal to close, such as with Android's
   * back button.
   */
  onRequestClose?(): void;
  inputPlaceholder?: string;
  /** Shows when there is no country to choose. */
  searchMessage?: string;
  /** Stands in the search box each time the picker opens. */
  initialSearch?: string;
}

export function CountryPicker({ isVisible = false, onRequestClose, ...props }: Props) {
  // Asked for before anyone opens the picker, so that it opens full.
  useGetCountryCode();
  return (
    <Modal
      visible={isVisible}
      animationType="slide"
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onRequestClose}
    >
      <Countries onRequestClose={onRequestClose} {...props} />
    </Modal>
  );
}

/** Mounted with the modal, so that the search text resets. */
function Countries({
  pickerButtonOnPress,
  onRequestClose,
  inputPlaceholder,
  searchMessage = "no_data",
  initialSearch = "",
}: Omit<Props, "isVisible">) {
  // The modal reaches under the system bars, so the top inset pads the whole screen and the bottom
  // one lengthens the end of the list, where the last row would otherwise be covered.
  const { top, bottom } = useSafeAreaInsets();
  const translate = useTranslate();
  const [search, setSearch] = useState(initialSearch);
  // May lag behind `search` while the long list renders, so that typing stays smooth. The filter
  // and the header both read this copy and therefore change together.
  const query = useDeferredValue(search);

  // An empty query keeps every country. The dialling code is compared as bare digits, so "855"
  // finds Cambodia and "+855" finds nothing.
  const isFound = ({ country, code }: CountryCode) =>
    !query || AppUtils.matchFullText(query, country) || AppUtils.matchFullText(query, String(code));
  // Serves the suggested rows in the header as well as the list's own. The header makes its rows
  // with a plain `map`, which needs the `key`; the list uses `keyExtractor` instead.
  const toItem = (item: CountryCode) => (
    <CountryItem
      key={item.short}
      item={item}
      name={item.country}
      onPress={() => pickerButtonOnPress?.(item)}
    />
  );

  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <TouchableOpacity
        role="button"
        className="min-h-11 justify-center self-start px-4"
        onPress={onRequestClose}
      >
        <TextProximaSoft fontSize={18} fontWeight="bold">
          {translate("close")}
        </TextProximaSoft>
      </TouchableOpacity>
      <View className="flex-1 px-4 pt-4">
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={inputPlaceholder}
          className="mb-2"
        />
        <QueryView query={useGetCountryCode()}>
          {({ data, suggested }) => (
            <FlashList
              data={data.filter(isFound)}
              keyExtractor={({ short }) => short}
              renderItem={({ item }) => toItem(item)}
              ListHeaderComponent={
                query ? null : (
                  <>
                    {suggested.map(toItem)}
                    <View className="my-2.5 h-[1.5px] rounded-full bg-[#eceff1]" />
                  </>
                )
              }
              ListEmptyComponent={<EmptyState text={searchMessage} />}
              contentContainerStyle={{ paddingBottom: 24 + bottom }}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode="on-drag"
            />
          )}
        </QueryView>
      </View>
    </View>
  );
}
