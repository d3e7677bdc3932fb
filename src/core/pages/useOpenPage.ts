import { useQueryClient } from "@tanstack/react-query";

import { minute } from "@/core/utils/durations";

import { useMainStackNavigation } from "../navigation";
import { findPage, pagesQuery } from "./pages";

/** Opens the page with a name, or the list of all pages where there is none or it can't be found. */
export function useOpenPage() {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const cache = useQueryClient();
  return async (name: string) => {
    const pages = await cache
      .fetchQuery({ ...pagesQuery, staleTime: minute })
      .catch(() => undefined);
    if (!navigation.isFocused()) return;
    const page = findPage(pages, name);
    if (page) navigation.navigate("PageScreen", { pages: page });
    else navigation.navigate("SupportScreen");
  };
}
