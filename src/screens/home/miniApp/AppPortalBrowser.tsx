/*
 * Fetches the access token of the signed-in person, then mounts the mini app's page with it,
 * inside the context that asks for the PIN.
 */
import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { getAccessToken } from "@/core/api/ApiClient";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import type { Id } from "@/core/utils/sameId";

import { AppPortalContainer } from "./AppPortalContainer";
import { MiniAppContextProvider } from "./MiniAppContext";

const tokenQuery = (userId?: Id) =>
  queryOptions({ queryKey: ["access_token", userId], queryFn: getAccessToken });

/** Shows a service that comes as a web page. */
export default function AppPortalBrowser({ route }: ScreenProps<"AppPortalBrowser">) {
  const { uri, params } = route.params;
  // While the id changes, the previous token stands in, so the page isn't unmounted.
  const { data: token, isFetchedAfterMount } = useQuery({
    ...tokenQuery(useUserInfo()?.id),
    placeholderData: keepPreviousData,
  });
  // A failed fetch counts as fetched too, and the page then opens with an empty token.
  if (token === undefined && !isFetchedAfterMount) return null;
  return (
    <MiniAppContextProvider>
      <AppPortalContainer key={uri} uri={uri} params={params} token={token ?? ""} />
    </MiniAppContextProvider>
  );
}
