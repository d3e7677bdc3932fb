import type { TaxiVehicleGroup } from "@/core/store/taxi";
import { type Id, sameId } from "@/core/utils/sameId";

/** The vehicle of an earlier ride and its group, or what is offered first now. */
export function rebookTaxiUtils(groups: TaxiVehicleGroup[] = [], vehicleId?: Id) {
  for (const group of groups.filter(({ random }) => !random)) {
    const vehicle = group.vehicles?.find(({ id }) => sameId(id, vehicleId));
    if (vehicle) return { rebookVehicleGroup: group, rebookSelectedVehicle: vehicle };
  }
  return { rebookVehicleGroup: groups[0], rebookSelectedVehicle: groups[0]?.vehicles?.[0] };
}
