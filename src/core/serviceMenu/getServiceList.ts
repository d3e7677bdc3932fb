import { HomeContentApi, type Services } from "../api/HomeContentApi";
import { AppStore } from "../store/index";
import type { DeliveryLocation } from "../store/records";
import type { ServiceMenuItem } from "./ServiceMenuItem";
import { slugs } from "./services";

export type Place = Pick<DeliveryLocation, "latitude" | "longitude">;

const knownSlugs = new Set<unknown>(Object.values(slugs));

/** Whether the app has a screen for a module. */
export const leadsSomewhere = ({ slug, spotlight }: ServiceMenuItem) =>
  knownSlugs.has(slug) || !!(spotlight?.id && spotlight.service_id);

interface MenuRules {
  isKept(module: ServiceMenuItem): boolean;
  includeInactive?: boolean;
}

/** The modules that the app knows and all services, in the order of the menu. */
export function buildMenu(services: Services, { isKept, includeInactive }: MenuRules) {
  const menu = [...services.modules.filter(isKept), ...services.data];
  return menu
    .filter(({ is_active }) => includeInactive || is_active !== false)
    .sort((one, other) => (one.ordering ?? 0) - (other.ordering ?? 0));
}

export interface ServiceMenu {
  serviceMenuList: ServiceMenuItem[];
  layoutService?: number;
}

/**
 * What the home menu offers at a place, by default where deliveries go. Never rejects, unless
 * `onError` throws: after a failure the list is empty.
 */
export async function getServiceList(
  location?: Place | null,
  onError?: (failure: unknown) => void,
  { includeInactive = false } = {},
): Promise<ServiceMenu> {
  try {
    const place = location ?? AppStore.getState().cart.deliveryAddress;
    const services = await HomeContentApi.getServiceList(place);
    const isKept = (module: ServiceMenuItem) => leadsSomewhere(module) || !!module.base_url;
    return {
      serviceMenuList: buildMenu(services, { isKept, includeInactive }),
      layoutService: services.service_layout,
    };
  } catch (failure) {
    onError?.(failure);
    return { serviceMenuList: [], layoutService: 1 };
  }
}
