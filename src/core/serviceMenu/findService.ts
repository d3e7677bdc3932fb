import { queryClient } from "../queryClient";
import { AppStore } from "../store/index";
import { getServiceList, type ServiceMenu } from "./getServiceList";
import { serviceMenuKey } from "./keys";
import type { ServiceMenuItem } from "./ServiceMenuItem";

/**
 * The first such service where deliveries go. The home's menu, which is at hand, is looked through
 * first; only for what it lacks is the server asked.
 */
export async function findService(
  matches: (entry: ServiceMenuItem) => unknown,
  options?: { includeInactive: boolean },
) {
  const place = AppStore.getState().cart.deliveryAddress;
  const menu = queryClient.getQueryData<ServiceMenu>(serviceMenuKey(place));
  return (
    menu?.serviceMenuList.find(matches) ??
    (await getServiceList(place, undefined, options)).serviceMenuList.find(matches)
  );
}
