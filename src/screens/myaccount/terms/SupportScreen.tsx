/*
 * Lists the content pages once the query has them and opens the pressed one. The whole page
 * travels in the route's params, so PageScreen needs no query of its own.
 */
import { useQuery } from "@tanstack/react-query";
import { FlatList, View } from "react-native";

import { Divider } from "@/components/layout/Divider";
import { EmptyState } from "@/components/lists/EmptyState";
import { ListRow } from "@/components/lists/ListRow";
import { QueryView } from "@/components/lists/QueryView";
import type { ScreenProps } from "@/core/navigation";
import { pagesQuery } from "@/core/pages/pages";
import { AppUtils } from "@/core/utils/AppUtils";

/** All content pages. */
export default function SupportScreen({ navigation }: ScreenProps<"SupportScreen">) {
  // AgreeTermsScreen uses the same query options, so both screens read one cache entry.
  const pages = useQuery(pagesQuery);
  // A page without an id gets its index as key. An empty title counts as missing: the row then
  // tries the localised field, then page_name, and ends with an empty string.
  return (
    <View className="flex-1 bg-background">
      <QueryView query={pages}>
        {(found) => (
          <FlatList
            data={found}
            keyExtractor={({ id }, index) => String(id ?? index)}
            ItemSeparatorComponent={Divider}
            ListEmptyComponent={<EmptyState text="no_data" />}
            renderItem={({ item }) => (
              <ListRow
                title={
                  item.title || AppUtils.getLocaleField(item, "title", null, item.page_name) || ""
                }
                right="chevron"
                onPress={() => navigation.navigate("PageScreen", { pages: item })}
              />
            )}
          />
        )}
      </QueryView>
    </View>
  );
}
