import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

import { TaxiTripStatus } from "@/core/AppConstants";
import type { Id } from "@/core/utils/sameId";

export interface TaxiPlace {
  address: string;
  latitude: number;
  longitude: number;
}

export interface TaxiVehicle {
  id: Id;
}

export interface TaxiVehicleGroup {
  id: Id;
  title?: string;
  description?: string;
  default?: boolean;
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
