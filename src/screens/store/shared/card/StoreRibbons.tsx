/*
 * Stacks labels over a store's picture, anchored at the bottom, so each further ribbon pushes
 * those before it upwards: the badge ends up highest and the announcements lowest. Touches pass
 * through to what lies beneath. The count at the end goes by kinds, so several free items add one,
 * and lets a card judge how much room is left.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { FitText } from "@/components/text/FitText";
import AppConfig from "@/core/AppConfig";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { StoreRecord } from "@/core/store/records";

/**
 * One element without changing props, shared by the special offer and the free items.
 */
const offerIcon = (
  <Icon set="MaterialCommunityIcons" name="ticket-percent" size={14} className="text-white" />
);

/** What speaks for a store, upwards from the lower left corner of its picture. */
export function StoreRibbons({ store }: { store: StoreRecord }) {
  const translate = useTranslate();
  // The server's own titles win over the translated ones below; an empty title falls back too,
  // because of `||`. Badge, free items and announcements may each be missing, and then draw
  // nothing.
  const { badge_label: badge, free_items, announcements } = store;
  return (
    <View className="absolute inset-x-0 bottom-2.5 items-start gap-1" pointerEvents="none">
      {badge && (
        <Ribbon
          label={badge.name}
          icon={
            badge.image && (
              <NetworkFastImage
                source={{ uri: badge.image, width: AppConfig.ImageSizes.STORE_COVER }}
                style={{ width: 13, height: 13 }}
              />
            )
          }
        />
      )}
      {store.is_free_delivery && (
        <Ribbon
          label={store.title_free_delivery || translate("free_delivery")}
          icon={
            <Icon set="MaterialCommunityIcons" name="motorbike" size={14} className="text-white" />
          }
        />
      )}
      {store.is_feature_special_offer && (
        <Ribbon label={store.title_promotion || translate("special_offer")} icon={offerIcon} />
      )}
      {Object.entries(free_items ?? {}).map(([key, label]) => (
        <Ribbon key={key} label={label} icon={offerIcon} />
      ))}
      {announcements?.map((text, index) => (
        <Ribbon key={index} label={text} />
      ))}
    </View>
  );
}

/**
 * At most three quarters of the picture's width. Within that the label gives way, so a long one
 * doesn't push the icon out.
 */
const Ribbon = ({ label, icon }: { label?: string | null; icon?: ReactNode }) => (
  <View className="h-[25px] max-w-[75%] flex-row items-center gap-1.5 rounded-r-full bg-brand pr-3 pl-2.5">
    {icon}
    <FitText fontSize={12} className="shrink font-medium text-white">
      {label}
    </FitText>
  </View>
);

/** How many kinds of ribbons a store has, apart from announcements. */
export const countRibbons = (store: StoreRecord) =>
  [
    store.is_feature_special_offer,
    store.is_free_delivery,
    store.free_items,
    store.badge_label,
  ].filter(Boolean).length;
