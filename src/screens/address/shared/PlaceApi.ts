import type { AxiosRequestConfig } from "axios";

import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import { query, segment } from "@/core/api/encode";
import type { DeliveryAddress } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

export interface PlaceSuggestion {
  place_id: string;
  name: string;
  address: string;
  description: string;
  /** Only of places whose position the service already knows. */
  latitude?: number | string;
  longitude?: number | string;
}

export interface PlaceDetail {
  place_id: string;
  name?: string;
  formatted_address: string;
  geometry: { location: { lat: number; lng: number } };
  address_components?: { short_name?: string }[];
}

export interface FoundAddress {
  formatted_address: string;
  city?: string;
}

interface AutoCompleteParams {
  input?: string;
  radius?: number;
  /** Near which to search. */
  location?: Coordinate;
  origin?: Coordinate;
  sessiontoken?: string;
  country?: string[];
  fields?: string[];
}

interface Route {
  /** An encoded line of precision 5. */
  geometry: string;
  /** Metres. */
  distance: number;
}

interface RouteRequest {
  type: "valhalla";
  coordinates: { lat: number; long: number }[];
  group_id?: Id;
  vehicle_type_id?: Id;
}

/** What the editor sends; the older forms send some other fields. */
export type NewAddress = Partial<Omit<DeliveryAddress, "user_addr_id">>;

const toText = (point?: Coordinate) => point && `${point.latitude},${point.longitude}`;

/** Guests have paths of their own. */
const places = (isGuest = false) => (isGuest ? "/api/v1/explore/place" : "/api/v1/place");

const addresses = "/api/v1/customer/delivery/address";

export const PlaceApi = {
  async autoComplete(params: AutoCompleteParams, options?: AxiosRequestConfig, isGuest?: boolean) {
    const { input, radius, origin, sessiontoken, country, fields, location } = params;
    const values = query({
      input,
      radius,
      origin: toText(origin),
      sessiontoken,
      country: country?.join(","),
      fields: fields?.join(","),
      location: toText(location),
    });
    const settings = await withAuthorization(options);
    return ApiClient.get<PlaceSuggestion[]>(`${places(isGuest)}/autocomplete${values}`, settings);
  },

  async reverseGeoCoding(
    { longitude, latitude }: Coordinate,
    options?: AxiosRequestConfig,
    isGuest?: boolean,
  ) {
    const values = query({ longitude, latitude });
    const settings = await withAuthorization(options);
    return ApiClient.get<{ data: FoundAddress[] }>(`${places(isGuest)}/reverse${values}`, settings);
  },

  getPalceDetail: async (place_id: string, isGuest?: boolean) =>
    ApiClient.get<PlaceDetail>(
      `${places(isGuest)}/details${query({ place_id })}`,
      await withAuthorization(),
    ),

  getDirections: async (points: Coordinate[] = []) =>
    ApiClient.post<{ data: { routes: Route[] } }>(
      "/api/osrm/router",
      {
        coordinates: points.map(({ latitude, longitude }) => ({ lat: latitude, long: longitude })),
      },
      await withAuthorization(),
    ),

  /** Answers with encoded lines of precision 6. */
  getDirectionsV2: async (body: RouteRequest) =>
    ApiClient.post<{ data: { shapes?: string | string[]; shape?: string } }>(
      "/api/osrm/router",
      body,
      await withAuthorization(),
    ),

  createAddress: async (address: NewAddress) =>
    ApiClient.post<{ data: DeliveryAddress }>(addresses, address, await withAuthorization()),

  updateAddress: async (user_addr_id: Id, address: NewAddress) =>
    ApiClient.put(`${addresses}/${segment(user_addr_id)}`, address, await withAuthorization()),

  deleteAddress: async (user_addr_id: Id) =>
    ApiClient.delete(`${addresses}/${segment(user_addr_id)}`, await withAuthorization()),
};
