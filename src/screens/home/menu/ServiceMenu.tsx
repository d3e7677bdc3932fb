/*
 * Decides what stands in the place of the services: a prompt to choose a place, a load error, a
 * skeleton, or the menu as a grid or rows. The checks run in that order and the first that applies
 * wins. Both layouts take the same wrapped entries, each with its disabled flag and press handler.
 */
import { View } from "react-native";

import { LoadError } from "@/components/lists/LoadError";
import { Skeleton } from "@/components/lists/Skeleton";
import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";
import { ChoosePlace } from "@/screens/address/shared/ChoosePlace";

import type { Home } from "../useHomeController";
import type { ServiceEntry } from "./ServiceEntry";
import { ServiceGrid } from "./ServiceGrid";
import { ServiceRows } from "./ServiceRows";

interface Props extends Pick<Home, "menu" | "trip" | "location"> {
  /** What is there already isn't to show yet. */
  isHeld: boolean;
}

/** The services where the person is, laid out as the server wants them. */
export function ServiceMenu({ menu, trip, location, isHeld }: Props) {
  const { apiMaintenanceMode } = useAppMaintenanceMode();
  if (!location.place && !location.isLocating) return <ChoosePlace />;
  if (menu.error) return <LoadError error={menu.error} onRetry={() => void menu.reload()} />;
  // A missing place here means that the search for one still runs, because the first check has
  // caught a search that ended without one.
  if (isHeld || !location.place || menu.isLoading) return <ServiceMenuSkeleton />;

  // Maintenance mode disables each entry, whatever its own is_active says.
  const entries = menu.items.map((entry): ServiceEntry => ({
    entry,
    disabled: apiMaintenanceMode || !entry.is_active,
    onPress: () => menu.onMenuItemPress(entry),
  }));
  return menu.isGrid ? (
    <ServiceGrid entries={entries} />
  ) : (
    <ServiceRows entries={entries} trip={trip} />
  );
}

const ServiceMenuSkeleton = () => (
  <View className="my-5 flex-row flex-wrap gap-y-5 px-2.5">
    {Array.from({ length: 12 }, (_, index) => (
      <View key={index} className="w-1/4 items-center gap-2">
        <Skeleton className="size-14 rounded-2xl" />
        <Skeleton className="h-3 w-12" />
      </View>
    ))}
  </View>
);
