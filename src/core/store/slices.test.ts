import { TaxiTripStatus } from "@/core/AppConstants";

import { AppStore, dispatch } from ".";
import { APP_LOCALE_CHANGED, setLoadingState } from "./application";
import { setDeliveryAddress } from "./CartActions";
import { type ExpressAction, expressReducer } from "./express";
import { setUnreadCount } from "./inbox";
import { clearInfo, setDrops, setRebook, taxiUpdateTripStatus } from "./taxi";
import { setUserPayment, USER_INFO, USER_LOGOUT } from "./user";

const place = { address: "Riverside", latitude: 11.5, longitude: 104.9 };

test("a logout forgets the user and the drafts, but not the language", () => {
  dispatch({ type: APP_LOCALE_CHANGED, locale: "fr" });
  dispatch({ type: USER_INFO, payload: { id: 7 }, pubnub: { pubkey: "p" } });
  dispatch(setUserPayment({ payment: "ref" }));
  dispatch(setDeliveryAddress(place));
  dispatch(setUnreadCount({ unread: 3, personal_unread: 2 }));
  dispatch(setDrops([place]));
  dispatch(setLoadingState(false));
  dispatch({ type: USER_LOGOUT });

  const { application, cart, user, inbox, taxi } = AppStore.getState();
  expect(application).toMatchObject({ loading: true, locale: "fr" });
  expect(cart.deliveryAddress).toBeUndefined();
  expect(user).toEqual({});
  expect(inbox.unread).toBeUndefined();
  expect(taxi.drops).toEqual([]);
});

test("what an action leaves out is forgotten", () => {
  dispatch({ type: USER_INFO, payload: { id: 7 }, pubnub: { pubkey: "p" } });
  dispatch({ type: USER_INFO, payload: { id: 7 } });
  expect(AppStore.getState().user.pubnub).toBeUndefined();

  dispatch(setUnreadCount({ unread: 3, personal_unread: 2 }));
  dispatch(setUnreadCount({ unread: 1 }));
  expect(AppStore.getState().inbox.personal_unread).toBeUndefined();
});

test("a new taxi draft leaves the running trip alone", () => {
  dispatch(taxiUpdateTripStatus(TaxiTripStatus.ON_CURRENT_TRIP));
  dispatch(setRebook({ pickup: place }));
  expect(AppStore.getState().taxi).toMatchObject({ pickup: place, drops: [], checkStatus: 1 });
  dispatch(clearInfo());
  expect(AppStore.getState().taxi).toMatchObject({ pickup: undefined, checkStatus: 1 });
});

test("an express stop keeps the extra services of each vehicle type", () => {
  jest.spyOn(console, "warn").mockImplementation(() => {});
  const reduce = (...actions: ExpressAction[]) =>
    actions.reduce(expressReducer, expressReducer(undefined, { type: "EXPRESS_CLEAR_INFO" }));
  const stop = (extraServices: string) => ({ ...place, extraServices });

  expect(reduce({ type: "EXPRESS_ADD_DROP_OFF", payload: place }).dropOffList).toEqual([]);

  const draft = reduce(
    { type: "EXPRESS_SET_VEHICLE", vehicle: { id: 1 } },
    { type: "EXPRESS_ADD_DROP_OFF", payload: stop("lift") },
    { type: "EXPRESS_SET_VEHICLE", vehicle: { id: 2 } },
    { type: "EXPRESS_UPDATE_DROP_OFF", payload: stop("ice"), dropOffIndex: 0 },
  );
  expect(draft.dropOffList[0]?.extraServiceList).toEqual({ 1: "lift", 2: "ice" });

  const reordered = reduce(
    { type: "EXPRESS_SET_CASH_COLLECTION_ENABLED", payload: { cashCollectionEnabled: true } },
    { type: "EXPRESS_REORDER", payload: { vehicle: { id: 3 }, dropOffList: [stop("ice")] } },
  );
  expect(reordered.dropOffList[0]?.extraServiceList).toEqual({ 3: "ice" });
  expect(reordered.cashCollectionEnabled).toBeFalsy();
});
