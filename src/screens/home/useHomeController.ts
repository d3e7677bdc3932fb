import { useState } from "react";

import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";
import { delay } from "@/core/utils/CoreUtils";
import { within } from "@/core/utils/within";

import { useHomeLocation } from "./location/useHomeLocation";
import { useHomeMenu } from "./menu/useHomeMenu";
import { useRunningTrip } from "./trip/useRunningTrip";
import { useHomeSettings } from "./useHomeSettings";
import { useOutstanding } from "./useOutstanding";

/** Milliseconds after which a refresh ends its spinner. Later answers still show. */
const patience = 4000;

export type Home = ReturnType<typeof useHomeController>;

/** What the home screen shows and does, for all its blocks. */
export function useHomeController() {
  const { retry } = useAppMaintenanceMode();
  const location = useHomeLocation();
  const settings = useHomeSettings();
  const outstanding = useOutstanding();
  const trip = useRunningTrip();
  const menu = useHomeMenu(location.place, trip);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [refreshes, setRefreshes] = useState(0);

  async function refresh() {
    setIsRefreshing(true);
    retry();
    const answers = [location.relocate(), trip.refetch(), menu.reload(), outstanding.refetch()];
    await within(patience, Promise.all(answers));
    void settings.refetch();
    await delay(1000);
    setIsRefreshing(false);
    setRefreshes((count) => count + 1);
  }

  return {
    location,
    settings,
    outstanding,
    trip,
    menu,
    isRefreshing,
    /** How often the content has been asked for anew. */
    refreshes,
    refresh,
  };
}
