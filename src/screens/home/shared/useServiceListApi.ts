import { keepPreviousData, useQuery, useQueryClient } from "@tanstack/react-query";

import type { DeliveryLocation } from "@/core/store/records";

import { getServiceList, type ServiceMenu } from "./getServiceList";
import { homeKeys } from "./keys";
import { slugs } from "./services";

const fail = (failure: unknown) => {
  throw failure;
};

/** The menu of the services at a place, which all screens with that place share. */
export function useServiceListApi(
  location?: Pick<DeliveryLocation, "latitude" | "longitude"> | null,
) {
  const client = useQueryClient();
  const queryKey = homeKeys.serviceMenu(location);
  const hasPlace = !!(Number(location?.latitude) && Number(location?.longitude));
  const { data, failureReason, isFetched, isFetching } = useQuery({
    queryKey,
    queryFn: () => getServiceList(location, fail),
    enabled: hasPlace,
    staleTime: 900_000,
    retry: true,
    retryDelay: 6000,
    placeholderData: keepPreviousData,
  });

  /** Asks once more. The query itself never gives up, so nobody could wait for its end. */
  async function reloadServiceMenuList() {
    if (!hasPlace) return;
    const menu = await getServiceList(location, fail).catch(() => undefined);
    if (menu) client.setQueryData<ServiceMenu>(queryKey, menu);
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
