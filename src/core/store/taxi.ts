import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

import { TaxiTripStatus } from "@/core/AppConstants";
import type { Id } from "@/core/utils/sameId";

/** An end of a ride. */
export interface TaxiPlace {
  latitude: number;
  longitude: number;
  /** Empty until it is looked up. */
  address?: string | null;
  /** Of a saved address, like its kind. */
  user_addr_id?: Id;
  address_type?: string | null;
}

/** An amount, which the app shows as it comes. */
type Fare = number | string | null;

/** A kind of vehicle. Its names come in each language. */
export interface TaxiVehicle {
  id: Id;
  name_en?: string | null;
  icon_gray?: string | null;
  icon_orange?: string | null;
  /** The picture on the map. */
  icon_tracking?: string | null;
  detail?: {
    /** A line for each part of the tariff. */
    price_per_km?: string[] | null;
    min_fare?: Fare;
    base_fare?: Fare;
    platform_fee?: Fare;
    max_passengers?: number | string | null;
  } | null;
  /** Once the way is known. */
  price_data?: { total?: Fare; original_total?: Fare; discount?: Fare } | null;
}

export interface TaxiVehicleGroup {
  id: Id;
  title?: string;
  description?: string;
  /** Chosen until the person chooses. */
  default?: boolean;
  /** Whichever of its vehicles is nearest comes. */
  random?: boolean;
  vehicles?: TaxiVehicle[];
}

interface TaxiDraft {
  pickup?: TaxiPlace;
  drops: TaxiPlace[];
  vehicleGroup?: TaxiVehicleGroup;
  selectedVehicle?: TaxiVehicle;
}

interface TaxiState extends TaxiDraft {
  /** Whether the user has a running trip. */
  checkStatus: TaxiTripStatus;
}

const emptyDraft: TaxiDraft = {
  pickup: undefined,
  drops: [],
  vehicleGroup: undefined,
  selectedVehicle: undefined,
};

export const taxiSlice = createSlice({
  name: "taxi",
  initialState: { ...emptyDraft, checkStatus: TaxiTripStatus.REQUIRE_CHECK } as TaxiState,
  reducers: {
    setPickup(state, { payload }: PayloadAction<TaxiPlace | undefined>) {
      state.pickup = payload;
    },
    setDrops(state, { payload }: PayloadAction<TaxiPlace[]>) {
      state.drops = payload;
    },
    setVehicle(state, { payload }: PayloadAction<TaxiVehicle | undefined>) {
      state.selectedVehicle = payload;
    },
    removeVehicle(state) {
      state.selectedVehicle = undefined;
    },
    setVehicleGroup(state, { payload }: PayloadAction<TaxiVehicleGroup | undefined>) {
      state.vehicleGroup = payload;
    },
    setRebook: (state, { payload }: PayloadAction<Partial<TaxiDraft>>) => ({
      checkStatus: state.checkStatus,
      pickup: payload.pickup,
      drops: payload.drops ?? [],
      vehicleGroup: payload.vehicleGroup,
      selectedVehicle: payload.selectedVehicle,
    }),
    taxiUpdateTripStatus(state, { payload }: PayloadAction<TaxiTripStatus>) {
      state.checkStatus = payload;
    },
    clearInfo: (state) => ({ ...emptyDraft, checkStatus: state.checkStatus }),
    clearDrops(state) {
      state.drops = [];
    },
  },
});

export const {
  setPickup,
  setDrops,
  setVehicle,
  removeVehicle,
  setVehicleGroup,
  setRebook,
  taxiUpdateTripStatus,
  clearInfo,
  clearDrops,
} = taxiSlice.actions;
