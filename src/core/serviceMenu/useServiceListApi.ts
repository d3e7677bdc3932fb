import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { minute } from "@/core/utils/durations";

import { askAtOnce } from "../queryClient";
import { within } from "../utils/within";
import { getServiceList, type Place } from "./getServiceList";
import { serviceMenuKey } from "./keys";
import { slugs } from "./services";

const fail = (failure: unknown) => {
  throw failure;
};

export const serviceMenuQuery = (place?: Place | null) =>
  queryOptions({
    queryKey: serviceMenuKey(place),
    queryFn: () => getServiceList(place, fail),
    staleTime: 15 * minute,
    retry: true,
    retryDelay: 6000,
  });

/** The menu of the services at a place, which all screens with that place share. */
export function useServiceListApi(location?: Place | null) {
  const query = serviceMenuQuery(location);
  const hasPlace = !!(Number(location?.latitude) && Number(location?.longitude));
  const { data, failureReason, isFetched, isFetching } = useQuery({
    ...query,
    enabled: hasPlace,
    placeholderData: keepPreviousData,
  });

  const serviceMenuList = data?.serviceMenuList ?? [];
  return {
    serviceMenuList,
    layoutService: data?.layoutService ?? 1,
    cloudService: serviceMenuList.find(({ slug }) => slug === slugs.cloud),
    /** Why there is no menu. */
    error: data ? null : failureReason,
    isFetched,
    isFetching,
    /** Waits for the answer, but only for a while: the query itself never gives up. */
    reloadServiceMenuList: () => within(4000, askAtOnce(query.queryKey)),
  };
}
