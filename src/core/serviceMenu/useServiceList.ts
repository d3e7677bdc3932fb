import { useQuery } from "@tanstack/react-query";

import { HomeContentApi } from "../api/HomeContentApi";
import { buildMenu, leadsSomewhere } from "./getServiceList";

const cacheTime = 600_000;

/** The services wherever the user is. Modules that are nothing but a page are left out. */
export const useServiceList = () =>
  useQuery({
    queryKey: ["get-service-list"],
    queryFn: ({ signal }) => HomeContentApi.getServiceList(null, signal),
    select: (services) => buildMenu(services, { isKept: leadsSomewhere }),
    staleTime: cacheTime,
    gcTime: cacheTime,
  });
