/*
 * Checks the slices' rules on logout, on fields that an action leaves out and on drafts. Some
 * tests dispatch to the one AppStore, whose state carries over from test to test. Others run
 * expressReducer directly, from a fresh state for each sequence of actions.
 */
import { TaxiTripStatus } from "@/core/AppConstants";

import { AppStore, dispatch } from ".";
import { APP_LOCALE_CHANGED, setLoadingState } from "./application";
import { setDeliveryAddress } from "./CartActions";
import {
  type ExpressAction,
  type ExpressExtraService,
  expressReducer,
  type ExpressStop,
} from "./express";
import * as ExpressActions from "./ExpressActions";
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
  // Set to false so that the true expected below can't be left over from before the logout.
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
  // This second action carries no keys, and userReducer writes that undefined over the earlier
  // ones.
  dispatch({ type: USER_INFO, payload: { id: 7 } });
  expect(AppStore.getState().user.pubnub).toBeUndefined();

  dispatch(setUnreadCount({ unread: 3, personal_unread: 2 }));
  dispatch(setUnreadCount({ unread: 1 }));
  expect(AppStore.getState().inbox.personal_unread).toBeUndefined();
});

test("a new taxi draft leaves the running trip alone", () => {
  dispatch(taxiUpdateTripStatus(TaxiTripStatus.ON_CURRENT_TRIP));
  // Without drops in the payload setRebook stores an empty list, while it copies checkStatus from
  // the current state.
  dispatch(setRebook({ pickup: place }));
  expect(AppStore.getState().taxi).toMatchObject({ pickup: place, drops: [], checkStatus: 1 });
  dispatch(clearInfo());
  expect(AppStore.getState().taxi).toMatchObject({ pickup: undefined, checkStatus: 1 });
});

const lift = { id: 1, name_en: "Help with carrying" };
const ice = { id: 2, name_en: "Insulated bag" };
const parcelStop = (...extraServices: ExpressExtraService[]): ExpressStop => ({
  type: "dropoff",
  address: place,
  extraServices,
});

test("an express stop keeps the extra services of each vehicle type", () => {
  jest.spyOn(console, "warn").mockImplementation(() => {});
  const reduce = (...actions: ExpressAction[]) =>
    actions.reduce(expressReducer, expressReducer(undefined, ExpressActions.clearInfo()));

  // No vehicle is chosen yet, so the reducer warns and drops the stop.
  expect(reduce(ExpressActions.addDropOff(parcelStop())).dropOffList).toEqual([]);

  // Adding under vehicle 1 gives { 1: [lift] }; the update under vehicle 2 spreads that and adds
  // its own key, giving { 1: [lift], 2: [ice] }.
  const draft = reduce(
    ExpressActions.setVehicle({ id: 1 }),
    ExpressActions.addDropOff(parcelStop(lift)),
    ExpressActions.setVehicle({ id: 2 }),
    ExpressActions.updateDropOff(parcelStop(ice), 0),
  );
  expect(draft.dropOffList[0]?.extraServiceList).toEqual({ 1: [lift], 2: [ice] });

  const reordered = reduce(
    ExpressActions.setCashCollectionEnabled({ cashCollectionEnabled: true }),
    ExpressActions.reOrder({ vehicle: { id: 3 }, dropOffList: [parcelStop(ice)] }),
  );
  expect(reordered.dropOffList[0]?.extraServiceList).toEqual({ 3: [ice] });
  // A reorder builds the state without this field, so it is undefined here rather than false.
  expect(reordered.cashCollectionEnabled).toBeFalsy();
});

test("an express draft comes back after another delivery that went before", () => {
  // This clearInfo hides the taxi one imported above.
  const { addDropOff, clearInfo, reOrder, setDraftAside, setVehicle } = ExpressActions;
  const other = { vehicle: { id: 3 }, dropOffList: [parcelStop(), parcelStop()] };
  // The person's own draft has one stop and the other delivery two, so the count tells which draft
  // is current; 0 means an empty one.
  const stopsAfter = (...actions: ExpressAction[]) =>
    [clearInfo(), setVehicle({ id: 1 }), addDropOff(parcelStop()), ...actions].reduce(
      expressReducer,
      expressReducer(undefined, clearInfo()),
    ).dropOffList.length;

  // With from set, the reducer moves the own draft to aside, and clearing brings it back: 2 stops,
  // then 1.
  expect(stopsAfter(reOrder({ ...other, from: "PENDING_LOCATION", requestId: 7 }))).toBe(2);
  expect(
    stopsAfter(reOrder({ ...other, from: "PENDING_LOCATION", requestId: 7 }), clearInfo()),
  ).toBe(1);
  expect(stopsAfter(setDraftAside())).toBe(0);
  expect(stopsAfter(setDraftAside(), clearInfo())).toBe(1);
  // A delivery that is ordered again takes its place.
  expect(stopsAfter(reOrder(other), clearInfo())).toBe(0);
});

test("an express draft waits for its owner, and for nobody else", () => {
  const signIn = (id: number) => dispatch({ type: USER_INFO, payload: { id }, pubnub: {} });
  const stops = () => AppStore.getState().express.dropOffList.length;
  // Earlier tests signed in user 7, so this change of owner also starts an empty draft.
  signIn(1);
  dispatch(ExpressActions.setVehicle({ id: 1 }));
  dispatch(ExpressActions.addDropOff(parcelStop()));
  dispatch({ type: USER_LOGOUT });
  // The logout left the draft and its ownerId 1 in place, so the same id finds its stop again; id
  // 2 below gets the initial state.
  signIn(1);
  expect(stops()).toBe(1);
  dispatch({ type: USER_LOGOUT });
  signIn(2);
  expect(stops()).toBe(0);
});
