import { queryOptions, useQuery } from "@tanstack/react-query";

import { minute } from "@/core/utils/durations";

import { HomeContentApi } from "../api/HomeContentApi";
import { buildMenu, leadsSomewhere } from "./getServiceList";

const cacheTime = 10 * minute;

const servicesQuery = queryOptions({
  queryKey: ["get-service-list"],
  queryFn: ({ signal }) => HomeContentApi.getServiceList(null, signal),
  staleTime: cacheTime,
  gcTime: cacheTime,
});

/** The services wherever the user is. Modules that are nothing but a page are left out. */
export const useServiceList = () =>
  useQuery({
    ...servicesQuery,
    select: (services) => buildMenu(services, { isKept: leadsSomewhere }),
  });
