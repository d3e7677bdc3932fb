import { type Id, sameId } from "@/core/utils/sameId";

import type { DeliveryLocation } from "./records";
import { USER_INFO, type UserInfo } from "./user";

type Text = string | null;

/** What a vehicle type offers on top for a drop-off. Its names come in each language. */
export interface ExpressExtraService {
  id: Id;
  name_en?: Text;
  price?: number | string | null;
}

/** A kind of parcel. Its names come in each language. */
export interface ExpressPackageType {
  id: Id;
  name_en?: Text;
}

/** A vehicle type. Its names come in each language. */
export interface ExpressVehicle {
  id: Id;
  name_en?: Text;
  icon_gray?: Text;
  /** While it is chosen. */
  icon_orange?: Text;
  extra_services?: ExpressExtraService[] | null;
}

/** One stop of a parcel's way. */
export interface ExpressStop {
  type: "pickup" | "dropoff";
  /** Absent while it is to be given later. */
  address?: DeliveryLocation;
  contactName?: string;
  contactPhone?: string;
  /** Somebody else gives the address, by a link. */
  pickup_location_later?: boolean;
  drop_location_later?: boolean;
  /** Dollars that the driver takes from the recipient. */
  collectionAmount?: number;
  itemType?: ExpressPackageType;
  itemNote?: string;
  itemImage?: string;
  payer?: "sender" | "receiver";
  extraServices?: ExpressExtraService[];
  /** The way back to the sender, which only an earlier trip brings in. */
  return_trip?: boolean;
  return_trip_remark?: string;
}

export interface DropOff {
  dropoff: ExpressStop;
  /** The extra services chosen for this stop, by the id of the vehicle type. */
  extraServiceList: Partial<Record<Id, ExpressExtraService[]>>;
}

interface ExpressState {
  /** "PENDING_LOCATION" while it completes a booking whose addresses came later. */
  from?: string;
  requestId?: Id;
  pickup?: ExpressStop;
  dropOffList: DropOff[];
  vehicle?: ExpressVehicle;
  cashCollectionEnabled?: boolean;
  /** Whose draft it is. */
  ownerId?: Id;
  /** Counts the drafts that took the place of another: with each the booking screen begins anew. */
  reorders: number;
  /** The person's own draft, which comes back once this other delivery is booked or left. */
  aside?: ExpressState;
}

export interface Reorder {
  from?: string;
  requestId?: Id;
  vehicle: ExpressVehicle;
  pickup?: ExpressStop;
  dropOffList: ExpressStop[];
}

export type ExpressAction =
  | { type: typeof USER_INFO; payload: UserInfo }
  | { type: "EXPRESS_SET_PICKUP"; payload: ExpressStop }
  | { type: "EXPRESS_ADD_DROP_OFF"; payload: ExpressStop }
  | { type: "EXPRESS_UPDATE_DROP_OFF"; payload: ExpressStop; dropOffIndex: number }
  | { type: "EXPRESS_REMOVE_DROP_OFF"; dropOffIndex: number }
  | { type: "EXPRESS_CLEAR_INFO" }
  | { type: "EXPRESS_SET_ASIDE" }
  | { type: "EXPRESS_SET_VEHICLE"; vehicle: ExpressVehicle; options?: unknown }
  | { type: "EXPRESS_REORDER"; payload: Reorder }
  | {
      type: "EXPRESS_SET_CASH_COLLECTION_ENABLED";
      payload: { cashCollectionEnabled: boolean };
    };

const initialState: ExpressState = {
  dropOffList: [],
  cashCollectionEnabled: false,
  reorders: 0,
};

export function expressReducer(state = initialState, action: ExpressAction): ExpressState {
  const { ownerId, reorders } = state;
  switch (action.type) {
    case USER_INFO:
      // The draft outlives a logout, but nobody else gets to see it.
      return sameId(action.payload.id, ownerId)
        ? state
        : { ...initialState, ownerId: action.payload.id };
    case "EXPRESS_SET_PICKUP":
      return { ...state, pickup: action.payload };
    case "EXPRESS_ADD_DROP_OFF": {
      if (!state.vehicle) {
        console.warn("EXPRESS_ADD_DROP_OFF -> vehicle not set");
        return state;
      }
      const added = toDropOff(action.payload, state.vehicle);
      return { ...state, dropOffList: [...state.dropOffList, added] };
    }
    case "EXPRESS_UPDATE_DROP_OFF": {
      const { vehicle } = state;
      if (!vehicle) {
        console.warn("EXPRESS_UPDATE_DROP_OFF -> vehicle not set");
        return state;
      }
      const dropOffList = state.dropOffList.map((entry, index) =>
        index === action.dropOffIndex
          ? toDropOff(action.payload, vehicle, entry.extraServiceList)
          : entry,
      );
      return { ...state, dropOffList };
    }
    case "EXPRESS_REMOVE_DROP_OFF":
      return {
        ...state,
        dropOffList: state.dropOffList.filter((_, index) => index !== action.dropOffIndex),
      };
    case "EXPRESS_CLEAR_INFO":
      return { ...(state.aside ?? initialState), ownerId, reorders };
    case "EXPRESS_SET_ASIDE":
      return { ...initialState, ownerId, reorders: reorders + 1, aside: state.aside ?? state };
    case "EXPRESS_SET_VEHICLE":
      return { ...state, vehicle: action.vehicle };
    case "EXPRESS_REORDER": {
      const { from, requestId, vehicle, pickup, dropOffList } = action.payload;
      const stops = dropOffList.map((stop) => toDropOff(stop, vehicle));
      return {
        from,
        requestId,
        vehicle,
        pickup,
        dropOffList: stops,
        ownerId,
        reorders: reorders + 1,
        aside: from ? (state.aside ?? state) : undefined,
      };
    }
    case "EXPRESS_SET_CASH_COLLECTION_ENABLED":
      return { ...state, cashCollectionEnabled: action.payload.cashCollectionEnabled };
    default:
      return state;
  }
}

/** The choices made for other vehicle types stay, for when the user returns to one of them. */
const toDropOff = (
  dropoff: ExpressStop,
  vehicle: ExpressVehicle,
  previous: DropOff["extraServiceList"] = {},
): DropOff => ({
  dropoff,
  extraServiceList: { ...previous, [vehicle.id]: dropoff.extraServices },
});
