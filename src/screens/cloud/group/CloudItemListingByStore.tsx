/*
 * Lists the items of one store in a Cloud, with a rail of categories at the left. The category
 * picked in the rail narrows the item query, and without one the store's promotions head the list.
 * A stored view setting decides the number of columns, and with it the skeleton and the form of
 * each product. The rail's width follows from the screen's width and also sets the space below
 * both lists.
 */
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { PagedList } from "@/components/lists/PagedList";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { CloudGroup, ItemRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";
import { CategoryRail } from "@/screens/store/shared/menu/CategoryRail";
import { CatgoryHeader } from "@/screens/store/shared/menu/CatgoryHeader";
import { useCategory } from "@/screens/store/shared/menu/useCategory";
import { columnViews, useStoredView } from "@/screens/store/shared/menu/useStoredView";
import { useFetchStoreItem } from "@/screens/store/shared/menu/useStoreItemListApi";
import { Product } from "@/screens/store/shared/product/Product";

import type { CloudStore } from "../parts/cloudStores";

interface Props {
  store: CloudStore;
  /**
   * The service is handed in because both the categories and the items are asked for by service
   * and store together.
   */
  serviceId: Id;
  cloud: CloudGroup;
}

/**
 * Kept outside the component, so that the list gets the same function with each render.
 */
const idOf = ({ id }: ItemRecord) => id;

/** What one store of a Cloud sells there, beside its categories. */
export function CloudItemListingByStore({ store, serviceId, cloud }: Props) {
  const width = useContentWidth();
  // About a quarter of the width, but at most 110. A width of 390 gives 93.6 and so 93, whereas
  // 500 would give 120 and is held to 110.
  const rail = Math.min(110, Math.floor(0.24 * width));
  // As long as there is no view, a spinner takes the list's place, since the columns can't be
  // known. The view is a string: "1" means full rows, and other values are turned into a number of
  // columns for tiles.
  const { view: columns, choose } = useStoredView(columnViews.key, columnViews.views);
  const categories = useCategory({ serviceId, storeId: store.store_id });
  const { category } = categories;
  // Without a category the id is undefined, and the query isn't narrowed to one.
  const list = useFetchStoreItem({
    serviceId,
    companyId: store.store_id,
    categoryId: category?.id,
    cloudId: cloud.id,
  });
  // Promotions come with the first page of the list. They are left out once a category is chosen,
  // and while that page is still missing the result is an empty array.
  const promotions = category ? [] : (list.first?.promotion ?? []);
  // Goes along with every product, so that it is known from which store, service and Cloud an item
  // is taken.
  const origin = { store, serviceId, cloud };

  // Both columns end with 1.5 times the rail's width of free space, 139.5 for a rail of 93, so
  // that their last entries can be scrolled clear of what lies over the bottom. In the
  // single-column view a picture is a quarter of the width, reckoned with at most 480: 97.5 at a
  // width of 390 and never above 120.
  return (
    <View className="flex-1 flex-row">
      <View className="border-r border-border bg-card" style={{ width: rail }}>
        <CategoryRail isAllPinned width={rail} categories={categories} space={1.5 * rail} />
      </View>
      <View className="flex-1">
        {columns ? (
          <PagedList
            list={list}
            idOf={idOf}
            columns={Number(columns)}
            skeleton={columns === "1" ? "item" : "tile"}
            contentContainerStyle={{ paddingBottom: 1.5 * rail }}
            header={
              <View>
                {promotions.map(({ title }, index) => (
                  <View key={index} className="flex-row items-center gap-2 px-4 py-1.5">
                    <Icon
                      set="MaterialCommunityIcons"
                      name="brightness-percent"
                      size={18}
                      className="text-destructive"
                    />
                    <TextProximaSoft numberOfLines={2} className="flex-1">
                      {title}
                    </TextProximaSoft>
                  </View>
                ))}
                <CatgoryHeader category={category} columns={columns} onLayoutChange={choose} />
              </View>
            }
            renderItem={({ item }) =>
              columns === "1" ? (
                <View className="border-t border-border">
                  <Product
                    origin={origin}
                    item={item}
                    type="list"
                    listImageSize={Math.min(width, 480) / 4}
                  />
                </View>
              ) : (
                <View className="pb-4">
                  <Product
                    origin={origin}
                    item={item}
                    numberColumn={Number(columns)}
                    categoryWidth={rail}
                  />
                </View>
              )
            }
          />
        ) : (
          <Spinner className="p-8" />
        )}
      </View>
    </View>
  );
}
