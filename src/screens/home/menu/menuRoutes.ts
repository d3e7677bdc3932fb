import type { NativeStackNavigationProp } from "@react-navigation/native-stack";

import { Analytics } from "@/core/analytics/Analytics";
import type { AllParams } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { setCloudServiceId } from "@/core/store/CartActions";
import { AppUtils } from "@/core/utils/AppUtils";
import { type Id, sameId } from "@/core/utils/sameId";
import { openLink } from "@/platform/openLink";

import { getServiceList } from "../shared/getServiceList";
import type { ServiceMenuItem } from "../shared/ServiceMenuItem";
import { slugs } from "../shared/services";

export interface MenuPress {
  navigation: NativeStackNavigationProp<AllParams>;
  /** The tap was on the home screen's own menu, whose entries come complete. */
  isHome?: boolean;
  /** The Cloud group to open, instead of all of them. */
  cloudId?: Id | null;
  /** Handed to a mini-app page. */
  extraData?: object;
  /** Opens the taxi trip that is running, if one is, in place of a new booking. */
  openTrip?(): void;
}

/** Banners too can name a service, sometimes only by its slug. */
type Entry = Omit<ServiceMenuItem, "id"> & { id?: Id | null };

interface Row {
  /** Only for the home's own menu, or only for everything else. */
  isHome?: boolean;
  matches(entry: Entry): unknown;
  open(entry: Entry, press: MenuPress): unknown;
}

const hasSlug =
  (...wanted: string[]) =>
  ({ slug }: Entry) =>
    !!slug && wanted.includes(slug);

const gamesId = 100;

/** Where the entries of the service menu lead. The first row that matches decides. */
const rows: Row[] = [
  {
    isHome: true,
    matches: ({ external_url }) => external_url,
    open: ({ external_url }) => openLink(external_url!),
  },
  {
    isHome: true,
    matches: ({ base_url, slug }) => base_url && slug !== slugs.shop,
    open: ({ base_url }, { navigation }) =>
      navigation.navigate("AppPortalBrowser", { uri: base_url! }),
  },
  {
    isHome: true,
    matches: ({ base_url }) => base_url,
    open: openStoreHome,
  },
  {
    matches: hasSlug(slugs.taxi),
    open({ id, experimental }, { navigation, isHome, openTrip }) {
      const details = { experimental: experimental ?? true, serviceId: id ?? undefined };
      if (openTrip) openTrip();
      else navigation.navigate("TaxiHomeScreen", isHome ? details : {});
    },
  },
  {
    matches: hasSlug(slugs.express),
    open: (_, { navigation }) => navigation.navigate("DeliveryHomeScreen"),
  },
  {
    matches: hasSlug(slugs.market),
    open: (_, { navigation }) => navigation.navigate("MarketHomeScreen"),
  },
  { matches: hasSlug(slugs.cloud), open: openCloud },
  {
    matches: ({ slug, id }) => slug === slugs.games || sameId(id, gamesId),
    open: (_, { navigation }) => navigation.navigate("GameHomeScreen"),
  },
  {
    matches: hasSlug(slugs.topup),
    open: (_, { navigation }) => navigation.navigate("MobileTopUpScreen", { resetForm: "" }),
  },
  {
    isHome: true,
    matches: ({ store }) => store?.id && store.service_id,
    open: ({ store }, { navigation }) =>
      navigation.navigate("StoreItemListingScreen", {
        storeId: store!.id!,
        serviceId: store!.service_id!,
      }),
  },
  {
    matches: ({ spotlight }) => spotlight?.id && spotlight.service_id,
    open: (entry, { navigation }) =>
      navigation.navigate("SpotlightListByIDScreen", {
        title: menuItemName(entry),
        serviceId: entry.spotlight!.service_id!,
        spotlight: { id: entry.spotlight!.id! },
      }),
  },
  { isHome: true, matches: () => true, open: openStoreHome },
  { isHome: false, matches: () => true, open: openPageOrStores },
];

/**
 * Opens what an entry of the service menu stands for, if anything, and reports the tap. What must be
 * looked up first no longer opens once the person has gone elsewhere.
 */
export async function openMenuItem(entry: Entry, press: MenuPress) {
  Analytics.logServiceMenuClick({ service_id: entry.id });
  const row = rows.find(
    ({ isHome = press.isHome, matches }) => !!isHome === !!press.isHome && matches(entry),
  );
  await row?.open(entry, press);
}

/** An entry's name in the app's language. */
export function menuItemName(entry: Entry, locale?: string | null) {
  const { name_ch } = entry as { name_ch?: string | null };
  const record = name_ch ? { ...entry, name_zh: name_ch } : entry;
  return AppUtils.getLocaleField(record, "name", locale, entry.name);
}

function openStoreHome({ id, slug, base_url }: Entry, { navigation }: MenuPress) {
  if (id == null) return;
  navigation.navigate("StoreHomeScreen", {
    serviceId: id,
    serviceSlug: slug,
    baseUrl: base_url,
    isFood: slug === slugs.food,
  });
}

async function openCloud(entry: Entry, { navigation, isHome, cloudId }: MenuPress) {
  const service = isHome ? entry : await findCloud();
  if (service?.id == null || !navigation.isFocused()) return;
  const { id } = service;
  dispatch(setCloudServiceId({ cloudServiceId: id }));
  if (cloudId) navigation.navigate("CloudGroupDetailScreen", { cloud_id: cloudId });
  else navigation.navigate("CloudHomeScreen", { data: { ...service, id } });
}

/** Other entries than the home's may only name the Cloud. */
const findCloud = async () => (await getServiceList()).serviceMenuList.find(hasSlug(slugs.cloud));

async function openPageOrStores(entry: Entry, { navigation, extraData }: MenuPress) {
  const uri = entry.base_url || (await findNamesake(entry))?.base_url;
  if (!navigation.isFocused()) return;
  if (uri) navigation.navigate("AppPortalBrowser", { uri, params: extraData });
  else if (entry.id != null) navigation.navigate("StoreHomeScreen", { serviceId: entry.id });
}

/** The same service in the full list, which may know its page. */
async function findNamesake({ id, slug }: Entry) {
  const { serviceMenuList } = await getServiceList(null, undefined, { includeInactive: true });
  return serviceMenuList.find((one) => (slug && one.slug === slug) || (id && sameId(one.id, id)));
}
