import type { ExpressAction, ExpressStop, ExpressVehicle, Reorder } from "./express";

// Positions count all entries of the draft's list, also the way back.

export const setPickup = (payload: ExpressStop): ExpressAction => ({
  type: "EXPRESS_SET_PICKUP",
  payload,
});

/** Does nothing before a vehicle is chosen, as does `updateDropOff`. */
export const addDropOff = (payload: ExpressStop): ExpressAction => ({
  type: "EXPRESS_ADD_DROP_OFF",
  payload,
});

export const updateDropOff = (payload: ExpressStop, dropOffIndex: number): ExpressAction => ({
  type: "EXPRESS_UPDATE_DROP_OFF",
  payload,
  dropOffIndex,
});

export const removeDropOff = (dropOffIndex: number): ExpressAction => ({
  type: "EXPRESS_REMOVE_DROP_OFF",
  dropOffIndex,
});

/** Begins an empty draft. The one that there was comes back with `clearInfo`. */
export const setDraftAside = (): ExpressAction => ({ type: "EXPRESS_SET_ASIDE" });

export const clearInfo = (): ExpressAction => ({ type: "EXPRESS_CLEAR_INFO" });

export const setVehicle = (vehicle: ExpressVehicle): ExpressAction => ({
  type: "EXPRESS_SET_VEHICLE",
  vehicle,
});

/** Begins anew with an earlier trip. One that is only completed sets the draft aside. */
export const reOrder = (payload: Reorder): ExpressAction => ({ type: "EXPRESS_REORDER", payload });

export const setCashCollectionEnabled = (payload: {
  cashCollectionEnabled: boolean;
}): ExpressAction => ({ type: "EXPRESS_SET_CASH_COLLECTION_ENABLED", payload });
