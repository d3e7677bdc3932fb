import { useQueryClient } from "@tanstack/react-query";

import { ProfileApi } from "../api/ProfileApi";
import { useMainStackNavigation } from "../navigation";
import { findPage } from "./usePages";

/** Opens the page with a name, or the list of all pages where there is none or it can't be found. */
export function useOpenPage() {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const cache = useQueryClient();
  return async (name: string) => {
    const pages = await cache
      .fetchQuery({
        queryKey: ["pages"],
        queryFn: ({ signal }) => ProfileApi.getPages(signal),
        staleTime: 60_000,
      })
      .catch(() => undefined);
    const page = findPage(pages, name);
    if (page) navigation.navigate("PageScreen", { pages: page });
    else navigation.navigate("SupportScreen");
  };
}
