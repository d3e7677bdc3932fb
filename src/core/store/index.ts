/*
 * Joins the slice reducers into one store and exports its typed dispatch and selector hook. An
 * action passes the listener middleware first, then the default middleware, then rootReducer,
 * which on a logout empties the slices named in belongings before the slice reducers see the
 * action.
 */
import { combineReducers, configureStore, createListenerMiddleware } from "@reduxjs/toolkit";
import { useSelector } from "react-redux";

import { belongings } from "@/core/user/belongings";

import { applicationReducer } from "./application";
import { applyVantraReducers } from "./applyVantra";
import { cartReducer } from "./cart";
import { expressReducer } from "./express";
import { inboxReducer } from "./inbox";
import { marketReducer } from "./market";
import { sunsettingSlice } from "./sunsetting";
import { taxiSlice } from "./taxi";
import { USER_LOGOUT, userReducer } from "./user";

const joinSlices = combineReducers({
  cart: cartReducer,
  application: applicationReducer,
  express: expressReducer,
  user: userReducer,
  inbox: inboxReducer,
  market: marketReducer,
  taxi: taxiSlice.reducer,
  applyVantra: applyVantraReducers,
  sunsetting: sunsettingSlice.reducer,
});

/**
 * A reducer that is given undefined falls back to its initial state, so this resets a slice
 * without knowing its shape.
 */
const emptied = Object.fromEntries(belongings.slices.map((name) => [name, undefined]));

/**
 * The emptied fields must be spread last to override the state; slices they don't name keep theirs
 * through a logout.
 */
export const rootReducer: typeof joinSlices = (state, action) =>
  joinSlices(action.type === USER_LOGOUT ? { ...state, ...emptied } : state, action);

/** What follows from an action beyond the store, such as a report of it. */
export const storeListeners = createListenerMiddleware();

/** What screens share. Nothing of it outlives the app: see each action for what it also saves. */
export const AppStore = configureStore({
  reducer: rootReducer,
  devTools: false,
  middleware: (defaults) =>
    defaults({ serializableCheck: false, immutableCheck: false }).prepend(
      storeListeners.middleware,
    ),
});

export type AppState = ReturnType<typeof rootReducer>;
export type AppDispatch = typeof AppStore.dispatch;

export const dispatch = AppStore.dispatch;
export const useTypedSelector = useSelector.withTypes<AppState>();
