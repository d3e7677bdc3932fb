/*
 * Joins the service list for a place with what a press on an entry does. A press is dropped in
 * maintenance mode, held back in redirect when the entry has a popup to show first, or else passed
 * to openMenuItem. The held entry stays until endRedirect clears it.
 */
import { useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import { useMainStackNavigation } from "@/core/navigation";
import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";
import { openMenuItem } from "@/core/serviceMenu/menuRoutes";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { slugs } from "@/core/serviceMenu/services";
import { useServiceListApi } from "@/core/serviceMenu/useServiceListApi";
import type { DeliveryLocation } from "@/core/store/records";
import { openRide } from "@/screens/taxi/shared/openRide";
import type { TaxiTrip } from "@/screens/taxi/shared/TaxiTrip";

import type { useRunningTrip } from "../trip/useRunningTrip";

/** The services at a place, and where a tap on them leads. */
export function useHomeMenu(
  place: DeliveryLocation | undefined,
  { running }: ReturnType<typeof useRunningTrip>,
) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { apiMaintenanceMode } = useAppMaintenanceMode();
  const { serviceMenuList, layoutService, error, isFetched, reloadServiceMenuList } =
    useServiceListApi(place);
  /** The entry that first points to the partner's app. */
  const [redirect, setRedirect] = useState<ServiceMenuItem>();

  function navigateTaxiScreen(trip?: TaxiTrip | null) {
    const service = serviceMenuList.find(({ slug }) => slug === slugs.taxi);
    // Does nothing without a trip. The service id is null when the list has no taxi entry.
    if (trip) openRide(trip, service?.id ?? null);
  }

  function onMenuItemPress(entry: ServiceMenuItem) {
    if (apiMaintenanceMode) return;
    if (entry.trelis_redirect?.show_popup) {
      setRedirect(entry);
      // This branch doesn't reach openMenuItem, so the tap is reported here.
      Analytics.logServiceMenuClick({ service_id: entry.id });
    } else {
      // Stays empty unless a trip is running. It goes along with whichever entry was pressed, so
      // openMenuItem has to tell when it applies.
      const openTrip = running && (() => navigateTaxiScreen(running));
      void openMenuItem(entry, { navigation, isHome: true, openTrip });
    }
  }

  // A layoutService other than 2, or none yet, means rows.
  return {
    items: serviceMenuList,
    isGrid: layoutService === 2,
    /** At another place the former menu stays until the new one is there. */
    isLoading: !isFetched && !serviceMenuList.length,
    error,
    reload: reloadServiceMenuList,
    redirect,
    endRedirect: () => setRedirect(undefined),
    onMenuItemPress,
    navigateTaxiScreen,
  };
}
