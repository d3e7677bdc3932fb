import type { NativeStackNavigationProp } from "@react-navigation/native-stack";

import { openLink } from "@/platform/openLink";

import { Analytics } from "../analytics/Analytics";
import { prefetchAppSettings } from "../api/useAppSettingApi";
import type { AllParams } from "../navigation";
import { setCloudServiceId } from "../store/CartActions";
import { dispatch } from "../store/index";
import { AppUtils } from "../utils/AppUtils";
import { type Id, sameId } from "../utils/sameId";
import { findService } from "./findService";
import type { ServiceMenuItem } from "./ServiceMenuItem";
import { slugs } from "./services";

export interface MenuPress {
  navigation: Pick<NativeStackNavigationProp<AllParams>, "navigate" | "isFocused">;
  /** The tap was on the home screen's own menu, whose entries come complete. */
  isHome?: boolean;
  /** The entry was just found in the service list, which needs no second look. */
  isListed?: boolean;
  /** The Cloud group to open, instead of all of them. */
  cloudId?: Id | null;
  /** Handed to a mini-app page. */
  extraData?: object;
  /** Opens the taxi trip that is running, if one is, in place of a new booking. */
  openTrip?(): void;
}

/** Banners too can name a service, sometimes only by its slug. */
type Entry = Omit<ServiceMenuItem, "id"> & { id?: Id | null };

const gamesId = 100;

/**
 * Opens what an entry of the service menu stands for, if anything, and reports the tap. The first
 * condition that holds decides. What must be looked up first no longer opens once the person has gone
 * elsewhere.
 */
export async function openMenuItem(entry: Entry, press: MenuPress) {
  const { id, slug, base_url, spotlight, store } = entry;
  const { navigation, isHome } = press;
  Analytics.logServiceMenuClick({ service_id: id });

  if (isHome && entry.external_url) return openLink(entry.external_url);
  if (isHome && base_url)
    return slug === slugs.shop
      ? openStoreHome(entry, press)
      : navigation.navigate("AppPortalBrowser", { uri: base_url });

  if (slug === slugs.taxi) return openTaxi(entry, press);
  if (slug === slugs.express) return navigation.navigate("DeliveryHomeScreen");
  if (slug === slugs.market) return navigation.navigate("MarketHomeScreen");
  if (slug === slugs.cloud) return openCloud(entry, press);
  if (slug === slugs.games || sameId(id, gamesId)) return navigation.navigate("GameHomeScreen");
  if (slug === slugs.topup) return navigation.navigate("MobileTopUpScreen", { resetForm: "" });

  if (isHome && store?.id && store.service_id)
    return navigation.navigate("StoreItemListingScreen", {
      storeId: store.id,
      serviceId: store.service_id,
    });
  if (spotlight?.id && spotlight.service_id)
    return navigation.navigate("SpotlightListByIDScreen", {
      title: menuItemName(entry),
      serviceId: spotlight.service_id,
      spotlight: { id: spotlight.id },
    });
  return isHome ? openStoreHome(entry, press) : openPageOrStores(entry, press);
}

/** An entry's name in the app's language. */
export function menuItemName(entry: Entry, locale?: string | null) {
  const { name_ch } = entry as { name_ch?: string | null };
  const record = name_ch ? { ...entry, name_zh: name_ch } : entry;
  return AppUtils.getLocaleField(record, "name", locale, entry.name);
}

function openTaxi({ id, experimental }: Entry, { navigation, isHome, openTrip }: MenuPress) {
  if (openTrip) return openTrip();
  const details = { experimental: experimental ?? true, serviceId: id ?? undefined };
  navigation.navigate("TaxiHomeScreen", isHome ? details : {});
}

function openStoreHome({ id, slug, base_url }: Entry, { navigation }: MenuPress) {
  if (id == null) return;
  prefetchAppSettings(id);
  navigation.navigate("StoreHomeScreen", {
    serviceId: id,
    serviceSlug: slug,
    baseUrl: base_url,
    isFood: slug === slugs.food,
  });
}

/** Other entries than the home's may only name the Cloud. */
async function openCloud(entry: Entry, { navigation, isHome, cloudId }: MenuPress) {
  const service = isHome ? entry : await findService(({ slug }) => slug === slugs.cloud);
  if (service?.id == null || !navigation.isFocused()) return;
  const { id } = service;
  dispatch(setCloudServiceId({ cloudServiceId: id }));
  if (cloudId) navigation.navigate("CloudGroupDetailScreen", { cloud_id: cloudId });
  else navigation.navigate("CloudHomeScreen", { data: { ...service, id } });
}

/** The same service in the full list may know its page. */
async function openPageOrStores(entry: Entry, { navigation, isListed, extraData }: MenuPress) {
  const { id, slug, base_url } = entry;
  const isSame = (one: ServiceMenuItem) =>
    (slug && one.slug === slug) || (id && sameId(one.id, id));
  const listed =
    base_url || isListed ? entry : await findService(isSame, { includeInactive: true });
  if (!navigation.isFocused()) return;
  if (listed?.base_url)
    navigation.navigate("AppPortalBrowser", { uri: listed.base_url, params: extraData });
  else if (id != null) navigation.navigate("StoreHomeScreen", { serviceId: id });
}
