/*
 * Lets the person pick where an order goes, from saved addresses, special ones or a place that
 * isn't saved. The parent owns the selection and the lists; only the switch between the two lists
 * is kept here. A press reports the address through onPress and then scrolls its card into view.
 * Adding a place opens another screen, whose callback leads back into choosePlace or straight to
 * onAddressUpdate. One extra card can stand in front of the list for a selection that the lists
 * don't hold.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Chip } from "@/components/choices/Chip";
import { LoadError } from "@/components/lists/LoadError";
import { Skeleton } from "@/components/lists/Skeleton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useDelay } from "@/core/hooks/useDelay";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import type { DeliveryAddress, DeliveryLocation } from "@/core/store/records";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { pointOf } from "@/core/utils/LocationUtils";
import { toNumber } from "@/core/utils/money";
import { sameId } from "@/core/utils/sameId";
import type { CheckoutAddress } from "@/screens/address/shared/checkoutAddresses";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

import { AddressCard, type AddressOnCard } from "./AddressCard";
import { useCardRow } from "./useCardRow";

interface Props {
  /** A translation key. */
  title: string;
  addresses: CheckoutAddress[];
  /** Other people's, to whom an order can be given. */
  specialAddress?: CheckoutAddress[];
  /**
   * Saved addresses are recognised by user_addr_id. One without that id counts as a place that
   * isn't saved.
   */
  selected?: DeliveryLocation;
  /** Without an address the choice is taken back. */
  onPress(address?: DeliveryLocation): void;
  onEditPress(address: DeliveryLocation): void;
  /** A new address was saved. */
  onAddressUpdate(address: DeliveryAddress): void;
  /** Places that aren't saved will do too. */
  allowCurrentLocation?: boolean;
  estimation?: OrderEstimation;
  loading: boolean;
  /** Why it still is. */
  error?: unknown;
  onRetry?(): void;
  estimating?: boolean;
}

/** The places that an order can go to, in a row. */
export function CheckoutAddressList({
  title,
  addresses,
  specialAddress = [],
  selected,
  onPress,
  onEditPress,
  onAddressUpdate,
  allowCurrentLocation = false,
  estimation,
  loading,
  error,
  onRetry,
  estimating = false,
}: Props) {
  const translate = useTranslate();
  const delay = useDelay();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { deliveryAddress } = useDeliveryAddress();
  const row = useCardRow();
  /** Undefined until the person switches: then the list with the chosen address shows. */
  const [wantsSpecial, setWantsSpecial] = useState<boolean>();
  // Compares ids and not objects, so the mark survives a reload that brings new objects for the
  // same addresses.
  const isChosen = ({ user_addr_id }: CheckoutAddress) =>
    sameId(user_addr_id, selected?.user_addr_id);
  const isSpecial = wantsSpecial ?? specialAddress.some(isChosen);

  const shown = isSpecial ? specialAddress : addresses;
  // Looks through the ordinary addresses only. For a special address it gives -1, which
  // row.scrollTo ignores.
  const indexOf = (address?: DeliveryLocation) =>
    addresses.findIndex(({ user_addr_id }) => sameId(user_addr_id, address?.user_addr_id));

  // An effect event reads the latest selection without being a dependency. The effect therefore
  // runs when loading changes and not at each choice, which would jump without animation and spoil
  // the smooth scroll of a press.
  const showSelected = useEffectEvent(() => row.scrollTo(indexOf(selected), false));
  useEffect(() => {
    if (!loading) showSelected();
  }, [loading]);

  // Takes the place picked on the location screen. The index is looked up before the parent is
  // told, so it says whether the address was in the list when that screen was opened.
  async function choosePlace(address: DeliveryLocation) {
    const index = indexOf(address);
    // Drops the person's switch, so the list follows the selection again.
    setWantsSpecial(undefined);
    onPress(address);
    // A place that isn't saved has index -1, and Math.max makes that 0, where its extra card
    // stands. A known address scrolls to its own card.
    if (address.user_addr_id === undefined || index >= 0) return row.scrollTo(Math.max(0, index));
    // What is left has an id but isn't in the list, so it was just saved. The parent adds it, and
    // the pause gives the new card time to be drawn at the end before the row scrolls there.
    onAddressUpdate(address);
    await delay(500);
    row.scrollToEnd();
  }

  const handleAddNewAddress = () =>
    allowCurrentLocation
      ? navigation.navigate("SelectLocationScreen", {
          allowsAddingNew: true,
          allowsSelectingCurrentLocation: true,
          allowsSearching: true,
          allowsSelectingOnMap: true,
          onSelect: (address) => void choosePlace(address),
        })
      : navigation.navigate("AddressScreen", {
          type: "add_new",
          onCallback({ address }) {
            // A new address belongs to the ordinary list, so a switch to the special one is
            // undone. Unlike choosePlace, this path doesn't call onPress; choosing the address is
            // left to onAddressUpdate.
            setWantsSpecial(undefined);
            onAddressUpdate(address);
          },
        });

  // With nothing selected, the extra card falls back to the delivery address that the person
  // already has.
  const base: AddressOnCard | undefined = selected ?? deliveryAddress;
  const isUnsaved = !!selected && selected.user_addr_id === undefined;
  // Nobody may order to a place that doesn't show, such as another store's special address.
  const isForeign = !!selected && !isUnsaved && ![...addresses, ...specialAddress].some(isChosen);
  // The extra card stands for an unsaved selection, or makes an offer when nothing is selected and
  // the shown list is empty.
  const isCurrent = allowCurrentLocation && (isUnsaved || (!selected && !shown.length));
  // Held back while loading: the lists are still empty then, and a saved selection would pass for
  // a foreign one. Once the card shows a selection, it can be pressed during an estimate or if the
  // estimate's sub_total is a number other than zero.
  const hasCurrent = !loading && !!base && (isForeign || isCurrent);

  return (
    <View className="gap-2">
      <View className="min-h-11 flex-row items-center justify-between gap-3 px-4">
        <TextProximaSoft role="heading" code={title} fontSize={16} className="shrink font-bold" />
        <TouchableOpacity role="button" className="py-2" onPress={handleAddNewAddress}>
          <TextProximaSoft className="text-info">
            {allowCurrentLocation
              ? `${translate("other_locations")} →`
              : `+ ${translate("add_new")}`}
          </TextProximaSoft>
        </TouchableOpacity>
      </View>
      {specialAddress.length > 0 && (
        <View className="flex-row px-4">
          <Chip
            label="Kelvaro"
            icon="medkit"
            isSelected={isSpecial}
            onPress={() => {
              // The old choice is in the list that is about to disappear, so it is cleared;
              // otherwise the order would keep an address whose card no longer shows as chosen.
              onPress();
              setWantsSpecial(!isSpecial);
              row.scrollTo(0, false);
            }}
          />
        </View>
      )}
      {loading && !!error && onRetry ? (
        <LoadError isInline error={error} onRetry={onRetry} />
      ) : (
        <ScrollView
          {...row.props}
          horizontal
          showsHorizontalScrollIndicator={false}
          decelerationRate="fast"
          className="min-h-[110px]"
        >
          {loading && (
            <Skeleton className="rounded-xl" style={{ width: row.cardWidth, height: 110 }} />
          )}
          {hasCurrent && (
            <AddressCard
              width={row.cardWidth}
              isActive={!!pointOf(selected)}
              address={{
                ...base,
                address_type: isForeign
                  ? (base.address_type ?? "")
                  : translate("selected_location"),
                valid: !selected || estimating || !!toNumber(estimation?.sub_total),
                delivery_fee: base.delivery_fee ?? estimation?.delivery_charge,
                delivery_duration: estimation?.delivery_duration,
              }}
              onPress={() => onPress(base)}
              onEditPress={() => onEditPress(base)}
            />
          )}
          {shown.map((address, index) => (
            <AddressCard
              // A new home stands in two places until the server has sorted it in.
              key={`${address.user_addr_id}-${index}`}
              width={row.cardWidth}
              address={address}
              isActive={isChosen(address)}
              onPress={() => {
                // The index counts within the shown list, so the extra card in front isn't part of
                // it.
                onPress(address);
                row.scrollTo(index);
              }}
              onEditPress={() => onEditPress(address)}
              onInfoPress={
                isSpecial
                  ? () =>
                      navigation.navigate("ViewDeliveryAddressScreen", {
                        address,
                        title: address.address_type ?? "",
                      })
                  : undefined
              }
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}
