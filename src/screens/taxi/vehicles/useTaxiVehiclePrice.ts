import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import type { TaxiVehicleGroup } from "@/core/store/taxi";
import { sameId } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import type { EstimateAnswer, EstimateQuestion } from "../shared/estimate";
import { TaxiApi } from "../shared/TaxiApi";

type Fares = Pick<EstimateAnswer, "other_vehicle_types"> & Pick<EstimateQuestion, "group_id">;

/** Gives the vehicles of the group that was asked about their fares. */
const withFares = (groups?: TaxiVehicleGroup[], fares?: Fares) =>
  groups?.map((group) =>
    sameId(group.id, fares?.group_id)
      ? {
          ...group,
          vehicles: group.vehicles?.map(
            (vehicle) =>
              fares?.other_vehicle_types?.find(({ id }) => sameId(id, vehicle.id)) ?? vehicle,
          ),
        }
      : group,
  );

const vehiclesQuery = (point?: Coordinate) =>
  queryOptions({
    queryKey: ["queryTaxiVehiclePrice", point?.latitude, point?.longitude],
    queryFn: ({ signal }) => TaxiApi.getVehicleType(point!, signal),
    enabled: Boolean(point),
    placeholderData: keepPreviousData,
  });

const estimateQuery = (question?: EstimateQuestion) =>
  queryOptions({
    queryKey: ["mutateTaxiVehiclePrice", question],
    queryFn: async ({ signal }) => ({
      ...(await TaxiApi.estimatePrice(question!, signal)),
      group_id: question!.group_id,
    }),
    enabled: Boolean(question),
    placeholderData: keepPreviousData,
    gcTime: 0,
  });

/**
 * The vehicles at a point. The estimate is kept apart and joined with them here: the list may be
 * loaded anew at any time, and comes without fares.
 */
export function useTaxiVehiclePrice(point?: Coordinate, question?: EstimateQuestion) {
  const types = useQuery(vehiclesQuery(point));
  const estimate = useQuery(estimateQuery(question));
  const isCurrent = Boolean(question) && !estimate.isPlaceholderData;

  return {
    data: {
      vehicleGroup: withFares(types.data?.data, question && estimate.data),
      enableDestinationLater: types.data?.enable_destination_later,
      isJustGo: types.data?.just_go,
      challenging: types.data?.challenging,
    },
    /** The vehicles at this pickup have come, or failed to. */
    isVehicleFetched: types.isFetched && !types.isPlaceholderData,
    isVehicleLoading: types.isLoading,
    vehicleError: types.data ? null : types.error,
    reloadVehicles: () => void types.refetch(),

    isEstimating: Boolean(question) && estimate.isFetching,
    /** The fares that show are those of the former choice. */
    isOutdated: Boolean(question) && estimate.isPlaceholderData,
    estimateError: isCurrent ? estimate.error : null,
    askAgain: () => void estimate.refetch(),
    taxiEstimate: isCurrent
      ? {
          tipPredefined: estimate.data?.tip_predefined,
          coupons: estimate.data?.coupons?.map((coupon) => ({ ...coupon, isManual: false })),
        }
      : {},
  };
}
