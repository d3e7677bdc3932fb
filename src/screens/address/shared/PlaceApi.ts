/*
 * Gathers the requests for places and for saved addresses in one object. The place calls split
 * isGuest off their options to choose a path and hand the rest to request. Their answers are then
 * brought into shape, so that callers get a list, a found address or a place with a point. The
 * address calls share one base path that has no form for guests.
 */
import { listOf, OddAnswer, recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import { getDirections, getDirectionsV2 } from "@/core/api/RoadApi";
import type { DeliveryAddress } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

export interface PlaceSuggestion {
  place_id: string;
  name?: string | null;
  address: string;
  description: string;
  /** Only of places whose position the service already knows. */
  latitude?: number | string;
  longitude?: number | string;
}

/**
 * The position is nested and optional here. getPalceDetail lifts it out as a point, so its callers
 * needn't look for it.
 */
interface PlaceDetail {
  place_id: string;
  name?: string;
  formatted_address: string;
  geometry?: { location?: { lat: number; lng: number } };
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

interface Options {
  /** Guests have paths of their own. */
  isGuest?: boolean;
  signal?: AbortSignal;
  timeout?: number;
}

/** What the editor sends; the older forms send some other fields. */
export type NewAddress = Partial<Omit<DeliveryAddress, "user_addr_id">>;

/**
 * Latitude comes first: the point 11.5564, 104.9282 becomes "11.5564,104.9282". No point gives
 * undefined.
 */
const toText = (point?: Coordinate) => point && `${point.latitude},${point.longitude}`;

const places = (isGuest = false) => (isGuest ? "/api/v1/explore/place" : "/api/v1/place");

const addresses = "/api/v1/customer/delivery/address";

/** Milliseconds that people wait for the text of a place. Then they go on with its coordinates. */
export const addressPatience = 3000;

export const PlaceApi = {
  async autoComplete(params: AutoCompleteParams, { isGuest, ...options }: Options = {}) {
    const { input, radius, origin, sessiontoken, country, fields, location } = params;
    // Lists travel as one value, so the countries "kh" and "vn" become "kh,vn".
    const query = {
      input,
      radius,
      origin: toText(origin),
      sessiontoken,
      country: country?.join(","),
      fields: fields?.join(","),
      location: toText(location),
    };
    return listOf<PlaceSuggestion>(
      await request.get(`${places(isGuest)}/autocomplete`, { query, ...options }),
    );
  },

  /** The address of a point, if it has one. */
  async reverseGeoCoding(
    { longitude, latitude }: Coordinate,
    { isGuest, ...options }: Options = {},
  ): Promise<FoundAddress | undefined> {
    const query = { longitude, latitude };
    const path = `${places(isGuest)}/reverse`;
    const { data } = await request.get<{ data?: unknown }>(path, { query, ...options });
    // Only the first find counts, and an empty list gives undefined. A find whose
    // formatted_address isn't text keeps its other fields and gets "" there, so callers can rely
    // on a string.
    const found = listOf<FoundAddress>(data)[0];
    const text: unknown = found?.formatted_address;
    return found && { ...found, formatted_address: typeof text === "string" ? text : "" };
  },

  async getPalceDetail(place_id: string, { isGuest, ...options }: Options = {}) {
    const path = `${places(isGuest)}/details`;
    const answer = await request.get(path, { query: { place_id }, ...options });
    const place = recordOf<PlaceDetail>(answer);
    // The empty object lets a missing geometry or location reach pointOf as undefined coordinates
    // instead of throwing a TypeError here.
    const { lat, lng } = place.geometry?.location ?? {};
    const point = pointOf({ latitude: lat, longitude: lng });
    // Rejects rather than return a place that can't be put on a map, so point is present in each
    // result.
    if (!point) throw new OddAnswer("no position");
    return { ...place, point };
  },

  getDirections,
  getDirectionsV2,

  async createAddress(address: NewAddress) {
    const { data } = await request.post<{ data?: unknown }>(addresses, address);
    return recordOf<DeliveryAddress>(data);
  },

  // The id is encoded as a single path segment: "1/../2" is sent as "1%2F..%2F2" and can't change
  // the path.
  updateAddress: (user_addr_id: Id, address: NewAddress) =>
    request.put(`${addresses}/${segment(user_addr_id)}`, address, { isUnread: true }),

  deleteAddress: (user_addr_id: Id) =>
    request.delete(`${addresses}/${segment(user_addr_id)}`, { isUnread: true }),
};
