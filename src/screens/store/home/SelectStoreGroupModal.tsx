/*
 * Lets people choose between a store and the other outlets of its brand, in a sheet that is open
 * as long as the caller passes a store. The caller owns that state: the sheet only asks to be
 * closed through onRequestClose. The store's own row closes the sheet at once and then opens the
 * menu, while an outlet's row keeps it open, with a spinner, until its details have come. Closing
 * the sheet by hand cancels an opening that is under way.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { Outlet, StoreRecord } from "@/core/store/records";
import { toDollars } from "@/core/utils/format";
import type { Id } from "@/core/utils/sameId";

import type { Favorites } from "../shared/favorites/useFavorites";
import { useStoreMenu } from "../shared/open/useStoreMenu";

interface Props {
  serviceId: Id;
  deliveryMethod?: DeliveryMethod;
  favorites: Favorites;
  /** The sheet is open while there is one. */
  store?: StoreRecord;
  /**
   * Must clear the store, since the sheet stays open while there is one.
   */
  onRequestClose(): void;
}

/** Offers a store, and the other outlets of its brand. */
export function SelectStoreGroupModal({ serviceId, store, onRequestClose, ...options }: Props) {
  // The rest of the props, the delivery method and the favourites, go to the hook as its options.
  const menu = useStoreMenu(options);
  // A store without branches gives an empty list, and the line above the outlets then counts 0.
  const outlets = store?.branches ?? [];

  // Cancels first, so that an outlet still being opened doesn't lead away after the sheet has been
  // dismissed.
  const close = () => {
    menu.cancel();
    onRequestClose();
  };
  // Closes only if the opening succeeded. Otherwise the sheet stays, and the rows return once
  // isOpening is false, so that people can choose again.
  const openOutlet = async (outlet: Outlet) => {
    if (await menu.openDetail(outlet, serviceId)) onRequestClose();
  };

  return (
    <Sheet open={!!store} label={store?.company_name ?? undefined} onClose={close}>
      {store && menu.isOpening && <Spinner className="h-60" />}
      {store && !menu.isOpening && (
        <>
          <StoreRow
            store={store}
            onPress={() => {
              // This has to come before menu.open: close also cancels, and in the other order it
              // would be called on the opening just begun.
              close();
              menu.open(store, serviceId);
            }}
          />
          <View className="bg-muted px-[15px] py-2">
            <TextProximaSoft className="text-muted-foreground">
              {`${outlets.length} other outlet(s) found`}
            </TextProximaSoft>
          </View>
          {outlets.map((outlet) => (
            <OutletRow
              key={outlet.store_id}
              outlet={outlet}
              onPress={() => void openOutlet(outlet)}
            />
          ))}
        </>
      )}
    </Sheet>
  );
}

const row = "flex-row items-center gap-3 px-[15px] py-3";
/**
 * One element serves all rows, as it has no state and depends on no props.
 */
const chevron = (
  <Icon set="Ionicons" name="chevron-forward" size={20} className="text-muted-foreground" />
);

const StoreRow = ({ store, onPress }: { store: StoreRecord; onPress(): void }) => (
  <TouchableOpacity role="button" className={row} onPress={onPress}>
    <NetworkFastImage
      source={{ uri: store.image, width: 80 }}
      contentFit="contain"
      style={{ width: 80, height: 80, borderRadius: 12 }}
    />
    <View className="flex-1 gap-1">
      <TextProximaSoft fontSize={16} className="font-bold">
        {`${store.company_name} `}
        <Icon set="Ionicons" name="leaf" size={14} className="text-success" />
      </TextProximaSoft>
      <TextProximaSoft numberOfLines={2} className="text-muted-foreground">
        {store.address}
      </TextProximaSoft>
      <Facts of={store} />
    </View>
    {chevron}
  </TouchableOpacity>
);

const OutletRow = ({ outlet, onPress }: { outlet: Outlet; onPress(): void }) => (
  <TouchableOpacity role="button" className={`${row} border-t border-border`} onPress={onPress}>
    <View className="flex-1 gap-1">
      <TextProximaSoft fontSize={16} className="font-bold">
        {outlet.company_name}
      </TextProximaSoft>
      <Facts of={outlet} />
    </View>
    {outlet.free_delivery && (
      <TextProximaSoft fontSize={12} className="text-success">
        <Icon set="MaterialCommunityIcons" name="truck-outline" size={14} />{" "}
        <TextI18n code="free_delivery" />
      </TextProximaSoft>
    )}
    {chevron}
  </TouchableOpacity>
);

/**
 * A missing fee stays null, so that it is left out instead of being formatted as an amount. A fee
 * of 0 is still shown.
 */
const Facts = ({ of }: { of: StoreRecord | Outlet }) => (
  <View className="flex-row gap-3">
    <Fact icon="star" text={of.rating} />
    <Fact icon="time-outline" text={of.delivery_duration} />
    <Fact icon="bicycle" text={of.delivery_fee == null ? null : toDollars(of.delivery_fee)} />
  </View>
);

/**
 * Compares with null rather than testing for truth, so a 0 is drawn, while null and undefined draw
 * nothing.
 */
const Fact = ({ icon, text }: { icon: IconName<"Ionicons">; text?: string | number | null }) =>
  text != null && (
    <TextProximaSoft className="text-muted-foreground">
      <Icon set="Ionicons" name={icon} size={13} />
      {` ${text}`}
    </TextProximaSoft>
  );
