/*
 * Describes the store under its cover: name, address, conditions, offers, announcements and, when
 * it is closed, its opening time. The layouts share this block and switch its parts on with flags,
 * while the store's own record decides whether there is anything to show. What belongs to one
 * layout alone comes in as an element, beside the name or at the end. The block keeps no state.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { AnnouncementMarque } from "@/components/banners/AnnouncementMarque";
import { Image } from "@/components/layout/tinted";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { StoreInfoFooter } from "../shared/card/StoreInfoFooter";
import type { ItemListBody } from "../shared/catalogueRecords";
import type { MenuOrigin } from "../shared/product/MenuOrigin";

/** White could hardly be read on the colour of warnings. */
const shadow = { textShadowColor: "rgba(0, 0, 0, 0.6)", textShadowRadius: 3 };

interface Props {
  /**
   * Names the store, the service and the delivery method; the last decides whether pickup is
   * mentioned.
   */
  origin: MenuOrigin;
  /** The first page of its items tells what is offered today. */
  offers?: Pick<ItemListBody, "delivery_fee" | "promotion">;
  /**
   * The flag alone isn't enough: a store without an address gets no empty line.
   */
  hasAddress?: boolean;
  /** The badge has the background colour that the server gives it. */
  isBadgeColoured?: boolean;
  /**
   * Governs the tags inside the block. The marquee at the end is rendered with or without it.
   */
  hasAnnouncements?: boolean;
  /** The text that says when a closed store opens is white, not black. */
  isNoticeWhite?: boolean;
  /** Says when the order is picked up. */
  hasPickupNote?: boolean;
  /** Beside the name. */
  button?: ReactElement;
  /** Below everything. */
  footer?: ReactElement | false;
}

/** Who sells here, at what conditions. */
export function StoreBlock({
  origin: { store, serviceId, deliveryMethod },
  offers,
  hasAddress,
  isBadgeColoured,
  hasAnnouncements,
  isNoticeWhite,
  hasPickupNote,
  button,
  footer,
}: Props) {
  // A missing delivery method doesn't count as pickup. Both the pickup line and the footer's
  // isSelfService need this together with hasPickupNote.
  const isPickup = deliveryMethod === "pickup";
  // An empty list stands for a flag that is off as well as for a store without announcements, so
  // the tags below need no check of their own.
  const announcements = hasAnnouncements ? (store.announcements ?? []) : [];
  // The notice of a closed store needs store_open to be exactly false. A record that leaves the
  // field out or has null there says nothing about being closed, and shows no notice.
  return (
    <View className="bg-background">
      <View className="gap-2 p-4">
        <View className="flex-row items-center gap-2">
          <View className="flex-1 gap-1">
            {!!store.company_name && (
              <TextProximaSoft role="heading" numberOfLines={3} className="text-2xl font-bold">
                {store.company_name}
              </TextProximaSoft>
            )}
            {hasAddress && !!store.address && (
              <TextProximaSoft numberOfLines={2} className="text-muted-foreground">
                {store.address}
              </TextProximaSoft>
            )}
          </View>
          {button}
        </View>
        <StoreInfoFooter store={store} isSelfService={hasPickupNote && isPickup} />
        <Badge store={store} isColoured={isBadgeColoured} />
        {offers?.delivery_fee?.map(({ title }) => (
          <Offer key={title} icon="bicycle" title={title} />
        ))}
        {offers?.promotion?.map(({ title }) => (
          <Offer key={title} icon="pricetag" title={title} />
        ))}
        {announcements.map((text) => (
          <Tag key={text} tone="brand" text={text} />
        ))}
        {store.store_open === false && (
          <View className="rounded-lg border border-dashed border-white bg-warning px-3 py-2">
            <TextProximaSoft
              className={isNoticeWhite ? "font-bold text-white" : "font-medium text-black"}
              style={isNoticeWhite && shadow}
            >
              {store.store_open_at}
            </TextProximaSoft>
          </View>
        )}
        {hasPickupNote && isPickup && (
          <View className="flex-row items-center gap-2">
            <Image source={Images.ICON_TAKEAWAY} className="size-5 text-info" />
            <TextProximaSoft code="order_for_pickup" className="text-info" />
          </View>
        )}
        {footer}
      </View>
      <AnnouncementMarque screen="store-detail" serviceId={serviceId} storeId={store.store_id} />
    </View>
  );
}

/**
 * Coloured, it is a pill 25 high with white text; otherwise the same picture and name stand in a
 * plain row with the text's usual colour.
 */
function Badge({
  store: { badge_label },
  isColoured,
}: Pick<MenuOrigin, "store"> & { isColoured?: boolean }) {
  // A label without a name, or with an empty one, shows nothing, even if it has a picture or a
  // colour.
  if (!badge_label?.name) return null;
  // The colour may be null, which becomes undefined below, so that the pill then has no background
  // of its own.
  const { name, color, image } = badge_label;
  return (
    <View
      className={
        isColoured
          ? "h-[25px] flex-row items-center gap-1 self-start rounded-full px-2"
          : "flex-row items-center gap-1"
      }
      style={isColoured && { backgroundColor: color ?? undefined }}
    >
      {!!image && (
        <NetworkFastImage source={{ uri: image, width: 13 }} style={{ width: 13, height: 13 }} />
      )}
      <TextProximaSoft
        numberOfLines={1}
        fontSize={13}
        className={isColoured ? "text-white" : undefined}
      >
        {name}
      </TextProximaSoft>
    </View>
  );
}

/**
 * One line for a delivery fee or a promotion, which differ in their icon. The text may shrink, so
 * a long title wraps beside the icon instead of running out of the row.
 */
const Offer = ({ icon, title }: { icon: IconName<"Ionicons">; title?: string | null }) => (
  <View className="flex-row items-center gap-2">
    <Icon set="Ionicons" name={icon} size={16} className="text-destructive" />
    <TextProximaSoft className="shrink">{title}</TextProximaSoft>
  </View>
);

/** The first row of a menu, through which its picture shows. */
export const CoverSpace = ({ height }: { height: number }) => (
  <View pointerEvents="none" style={{ height }} />
);
