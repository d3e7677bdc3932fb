import { useMutation } from "@tanstack/react-query";

import type { Coordinate } from "@/platform/location";

import { PlaceApi } from "./PlaceApi";

/**
 * Finds the address of a point. The handlers given to `mutate` hear only of the latest point, and
 * of none once their screen has closed.
 */
export const useFetchAddress = () =>
  useMutation({
    mutationKey: ["fetch-address-from-latlng"],
    mutationFn: (point: Coordinate) => PlaceApi.reverseGeoCoding(point),
  });
