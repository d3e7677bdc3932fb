/*
 * Holds the query options for vehicles and package types, so that screens which use them share one
 * cached answer per key.
 */
import { queryOptions } from "@tanstack/react-query";

import { ExpressApi } from "../shared/ExpressApi";
import { expressKeys } from "./keys";

export const vehiclesQuery = queryOptions({
  queryKey: expressKeys.vehicles,
  queryFn: ({ signal }) => ExpressApi.getVerhicleType({ type: "express" }, signal),
});

export const packageTypesQuery = queryOptions({
  queryKey: expressKeys.packageTypes,
  queryFn: ({ signal }) => ExpressApi.packageType(signal),
});
