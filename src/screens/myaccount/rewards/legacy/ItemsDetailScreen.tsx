/*
 * Shows one reward item, either still on offer (found by rewardId) or already redeemed (found by
 * redeemId). Both answers are brought to one shape, and a redeemed item loses its id on the way,
 * which keeps the redeem bar from appearing for it. The code and the status then decide between a
 * claimed mark and a QR code, with a courier offer where the item can still be collected.
 * Redeeming goes through the item hook, and booking a courier hands the pick-up place to the
 * delivery screen.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { ListRow } from "@/components/lists/ListRow";
import { QueryView } from "@/components/lists/QueryView";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { QrCode } from "@/components/pictures/QrCode";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { RewardApi } from "@/core/api/RewardApi";
import type { RedeemHistoryEntry, RewardItemRecord } from "@/core/api/rewards";
import type { ScreenProps } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { setDraftAside } from "@/core/store/ExpressActions";
import { pointOf, startNavigateUsingGoogleMap } from "@/core/utils/LocationUtils";
import { numberOrZero } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";

import { isCollectable } from "../history/isCollectable";
import { useRedeemDetail, withoutFocus } from "../parts/queries";
import { useItemRedemption } from "./useItemRedemption";

/**
 * The common shape of both queries' answers, so the drawing code need not know which of them
 * replied.
 */
type Shown = Omit<RewardItemRecord, "id"> & {
  /** Only what can still be redeemed has one. */
  id?: RewardItemRecord["id"];
  /** Of what was redeemed. */
  status?: string | null;
};

/** What was redeemed, at the place where it is collected: the reward itself may name another. */
function toShown({ redeem, ...record }: RedeemHistoryEntry): Shown {
  // The place is taken as a set, missing fields included, so that the address of one source is
  // never paired with the phone or coordinates of the other.
  const { address, phone, pickup_latitude, pickup_longitude } = record;
  const place = { address, phone, pickup_latitude, pickup_longitude };
  // The order of the spreads decides who wins: the reward overrides the record, then the record's
  // place overrides the reward's. A record at "Street 51" whose reward is a "Cap" at "Head office"
  // becomes a "Cap" at "Street 51". Clearing the id must come last, since both the record and the
  // reward may bring one.
  return { ...record, ...redeem?.reward, ...place, id: undefined };
}

/**
 * The id is turned into a string for the key, so that 601 and "601" share one cache entry.
 */
const itemQuery = (rewardId: Id | undefined) =>
  queryOptions({
    ...withoutFocus,
    queryKey: ["reward_item_detail", String(rewardId)],
    // The assertion on rewardId holds only because the caller disables the query when there is
    // none. Any other use of these options needs the same guard.
    queryFn: ({ signal }) => RewardApi.rewardDetail(rewardId!, signal),
  });

/** An item that points buy, or one that they have bought. */
export default function ItemsDetailScreen({
  route: { params },
  navigation,
}: ScreenProps<"ItemsDetailScreen">) {
  const { rewardId, redeemId, type, item } = params ?? {};
  const redeemed = useRedeemDetail(redeemId);
  // A redeemId takes precedence: when both ids are given, the offer is not fetched.
  const offered = useQuery({ ...itemQuery(rewardId), enabled: !redeemId && !!rewardId });
  const { redeem, status } = useItemRedemption();
  // The redeemed record comes first, then the fetched offer, and last the item handed over with
  // the navigation, which can fill the screen until an answer arrives.
  const shown: Shown | undefined = redeemed.data ? toShown(redeemed.data) : (offered.data ?? item);

  const book = ({ address, phone, name, code, pickup_latitude, pickup_longitude }: Shown) => {
    // When no point comes of the coordinates, the pick-up is sent without any address, even if the
    // text of one is known.
    const point = pointOf({ latitude: pickup_latitude, longitude: pickup_longitude });
    // Dispatched before navigating, so the delivery screen opens on a store that has already
    // changed.
    dispatch(setDraftAside());
    navigation.navigate("DeliveryHomeScreen", {
      pick_up: {
        type: "pickup",
        address: point && { address: address ?? "", ...point },
        contactPhone: phone ?? undefined,
        contactName: "N/A",
      },
      reward: { name, code },
    });
  };

  // With an id at hand the query view is here only for its loading and error states, which is why
  // its child draws nothing: once there is data, this branch is no longer reached. Without either
  // id there is nothing to ask for, and the empty state is final.
  if (!shown)
    return (
      <View className="flex-1 bg-background">
        {redeemId || rewardId ? (
          <QueryView<object> query={redeemId ? redeemed : offered}>{() => null}</QueryView>
        ) : (
          <EmptyState text="no_data" />
        )}
      </View>
    );
  const { id, code } = shown;
  // The case of the status is ignored, so "Claimed" and "claimed" are equal, and a missing status
  // counts as not claimed. A claimed item keeps its code as plain text but loses the QR code and
  // the courier offer.
  const isClaimed = shown.status?.toLowerCase() === "claimed";
  return (
    <View className="flex-1 bg-background">
      <ScrollView contentContainerClassName="gap-4 p-4">
        <Description item={shown} />
        {code && isClaimed && (
          <View className="flex-row items-center justify-center gap-2 rounded-xl bg-muted p-4">
            <TextProximaSoft className="text-muted-foreground">{code}</TextProximaSoft>
            <Icon set="Feather" name="user-check" size={20} className="text-brand" />
          </View>
        )}
        {code && !isClaimed && (
          <>
            {isCollectable(shown.status) && (
              <View className="flex-row items-center gap-3 rounded-xl border border-border bg-card p-4">
                <TextProximaSoft code="our_express_service" className="flex-1" />
                <Button title="book_now" tone="brand" size={44} onPress={() => book(shown)} />
              </View>
            )}
            <View className="items-center gap-3">
              <QrCode value={code} size={200} />
              <LabelledText
                selectable
                label="code"
                value={code}
                className="rounded-full bg-muted px-4 py-2 text-info"
              />
            </View>
          </>
        )}
      </ScrollView>
      {type === "PressDetail" && id && (
        <BottomBar>
          <Button
            title="redeem_now"
            tone="brand"
            disabled={numberOrZero(shown.current_stock) <= 0 || status.isBusy}
            onPress={() => void redeem({ ...shown, id })}
          />
        </BottomBar>
      )}
      <SubmitStatus {...status} position="BOTTOM" duration={15_000} />
    </View>
  );
}

function Description({ item }: { item: Shown }) {
  const width = useContentWidth();
  const { image, name, description, redeem_qty, address } = item;
  // The coordinates are joined as "latitude,longitude". A failure to open the map is swallowed, so
  // the press then does nothing and leaves no unhandled rejection behind.
  const openMap = () =>
    startNavigateUsingGoogleMap(`${item.pickup_latitude},${item.pickup_longitude}`).catch(() => {});
  return (
    <>
      {image && (
        <NetworkFastImage
          source={{ uri: image, width }}
          contentFit="cover"
          style={{ width: "100%", height: width / 2, borderRadius: 12 }}
        />
      )}
      <TextProximaSoft role="heading" fontSize={18} className="font-bold">
        {name}
      </TextProximaSoft>
      {description && <TextSmartBold text={description} className="text-muted-foreground" />}
      {redeem_qty != null && (
        <TextProximaSoft className="text-info">
          {redeem_qty} <TextProximaSoft code="items" />
        </TextProximaSoft>
      )}
      {address && (
        <View className="gap-2">
          <TextProximaSoft code="pickup_point" className="font-bold" />
          <View className="overflow-hidden rounded-xl border border-border bg-card">
            <ListRow icon="map-outline" title={address} onPress={() => void openMap()} />
          </View>
        </View>
      )}
    </>
  );
}
