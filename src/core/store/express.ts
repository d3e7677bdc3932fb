import type { Id } from "@/core/utils/sameId";

/** One stop of a parcel's way. The booking screens add the fields that they need. */
export interface ExpressStop {
  address?: string;
  latitude?: number;
  longitude?: number;
  extraServices?: unknown;
}

export interface ExpressVehicle {
  id: Id;
}

interface DropOff {
  dropoff: ExpressStop;
  /** The extra services chosen for this stop, by the id of the vehicle type. */
  extraServiceList: Record<Id, unknown>;
}

interface ExpressState {
  from?: string;
  requestId?: Id;
  pickup?: ExpressStop;
  dropOffList: DropOff[];
  vehicle?: ExpressVehicle;
  cashCollectionEnabled?: boolean;
}

interface Reorder {
  from?: string;
  requestId?: Id;
  vehicle: ExpressVehicle;
  pickup?: ExpressStop;
  dropOffList: ExpressStop[];
}

export type ExpressAction =
  | { type: "EXPRESS_SET_PICKUP"; payload: ExpressStop }
  | { type: "EXPRESS_ADD_DROP_OFF"; payload: ExpressStop }
  | { type: "EXPRESS_UPDATE_DROP_OFF"; payload: ExpressStop; dropOffIndex: number }
  | { type: "EXPRESS_REMOVE_DROP_OFF"; dropOffIndex: number }
  | { type: "EXPRESS_CLEAR_INFO" }
  | { type: "EXPRESS_SET_VEHICLE"; vehicle: ExpressVehicle; options?: unknown }
  | { type: "EXPRESS_REORDER"; payload: Reorder }
  | {
      type: "EXPRESS_SET_CASH_COLLECTION_ENABLED";
      payload: { cashCollectionEnabled: boolean };
    };

const initialState: ExpressState = { dropOffList: [], cashCollectionEnabled: false };

export function expressReducer(state = initialState, action: ExpressAction): ExpressState {
  switch (action.type) {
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
      return initialState;
    case "EXPRESS_SET_VEHICLE":
      return { ...state, vehicle: action.vehicle };
    case "EXPRESS_REORDER": {
      const { from, requestId, vehicle, pickup, dropOffList } = action.payload;
      const stops = dropOffList.map((stop) => toDropOff(stop, vehicle));
      return { from, requestId, vehicle, pickup, dropOffList: stops };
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
