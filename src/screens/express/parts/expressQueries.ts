import { ExpressApi } from "../shared/ExpressApi";
import { expressKeys } from "./keys";

export const vehiclesQuery = {
  queryKey: expressKeys.vehicles,
  queryFn: ({ signal }: { signal: AbortSignal }) =>
    ExpressApi.getVerhicleType({ type: "express" }, signal),
};

export const packageTypesQuery = {
  queryKey: expressKeys.packageTypes,
  queryFn: ({ signal }: { signal: AbortSignal }) => ExpressApi.packageType(signal),
};
