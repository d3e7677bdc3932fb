import { keepPreviousData, queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";

import { getServiceList, type Place } from "./getServiceList";
import { homeKeys } from "./keys";
import { slugs } from "./services";

const fail = (failure: unknown) => {
  throw failure;
};

export const serviceMenuQuery = (place?: Place | null) =>
  queryOptions({
    queryKey: homeKeys.serviceMenu(place),
    queryFn: () => getServiceList(place, fail),
    staleTime: 900_000,
    retry: true,
    retryDelay: 6000,
  });

/** The menu of the services at a place, which all screens with that place share. */
export function useServiceListApi(location?: Place | null) {
  const client = useQueryClient();
  const query = serviceMenuQuery(location);
  const hasPlace = !!(Number(location?.latitude) && Number(location?.longitude));
  const { data, failureReason, isFetched, isFetching } = useQuery({
    ...query,
    enabled: hasPlace,
    placeholderData: keepPreviousData,
  });

  /** Asks once more. The query itself never gives up, so nobody could wait for its end. */
  async function reloadServiceMenuList() {
    if (!hasPlace) return;
    const menu = await getServiceList(location, fail).catch(() => undefined);
    if (menu) client.setQueryData(query.queryKey, menu);
  }

  const serviceMenuList = data?.serviceMenuList ?? [];
  return {
    serviceMenuList,
    layoutService: data?.layoutService ?? 1,
    cloudService: serviceMenuList.find(({ slug }) => slug === slugs.cloud),
    /** Why there is no menu. The query never gives up. */
    error: data ? null : failureReason,
    isFetched,
    isFetching,
    reloadServiceMenuList,
  };
}
