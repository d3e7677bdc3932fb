/*
 * Shows one store's menu with a cover picture on top, a row of section titles, the sections
 * themselves and a checkout footer. The store and its Cloud come from the route; only the items
 * are fetched. `useSectionList` connects the titles with the list: scrolling reports to `follow`,
 * and pressing a title calls `jumpTo`.
 */
import { View } from "react-native";

import { ContentColumn } from "@/components/layout/ContentColumn";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import type { ScreenProps } from "@/core/navigation";
import { CartCheckoutFooter } from "@/screens/store/shared/cart/CartCheckoutFooter";
import { toCategories } from "@/screens/store/shared/menu/menuRows";
import { MenuSectionList } from "@/screens/store/shared/menu/MenuSectionList";
import { ScrollableSectionHeader } from "@/screens/store/shared/menu/ScrollableSectionHeader";
import { useSectionList } from "@/screens/store/shared/menu/useSectionList";
import { useStoreItemListApi } from "@/screens/store/shared/menu/useStoreItemListApi";

import { serviceOf } from "../parts/cloudStores";

/** The whole menu of one store of a Cloud, below its picture and its sections. */
export default function CloudStoreHomeScreen({ route }: ScreenProps<"CloudStoreHomeScreen">) {
  const { store, cloud } = route.params;
  const width = useContentWidth();
  // One object feeds the item query, the menu and the footer, so all of them use the same service
  // id. The Cloud's own service wins: with `cloud_service_id` 23 and `service_id` 3 it is 23.
  const origin = { store, cloud, serviceId: serviceOf(store) };
  const list = useStoreItemListApi({ serviceId: origin.serviceId, storeId: store.store_id });
  // Before the first answer there are no sections, which also hides the row of titles.
  const sections = toCategories(list.first?.data ?? []);
  // `covered` is 0 as the titles stand above the list and don't overlap its rows.
  const { rows, scroller, chips, follow, jumpTo } = useSectionList({ sections, covered: 0 });

  return (
    <ContentColumn>
      <NetworkFastImage
        source={{ uri: store.cover, width: 500 }}
        contentFit="cover"
        style={{ width, height: 0.3 * width }}
      />
      {sections.length > 0 && (
        <View className="border-b border-border py-1">
          <ScrollableSectionHeader
            ref={chips}
            titles={sections.map(({ title }) => title)}
            onPress={(section) => void jumpTo(section)}
          />
        </View>
      )}
      <MenuSectionList ref={scroller} origin={origin} rows={rows} list={list} onScroll={follow} />
      <CartCheckoutFooter {...origin} />
    </ContentColumn>
  );
}
