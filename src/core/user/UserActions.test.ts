/*
 * Runs the user actions through the app's store, with the address request replaced by a spy, and
 * checks what reaches the store, the device's storage and the listeners. The tests share one
 * store, so a user with id 7 is dispatched before each of them.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { waitFor } from "@testing-library/react-native";

import UserApi from "@/core/api/UserApi";
import { AppStore, dispatch } from "@/core/store";
import { USER_INFO, USER_LOGOUT } from "@/core/store/user";
import { JSONParse } from "@/core/utils/CoreUtils";

import { loadUserAddress, updateUserInfo } from "./UserActions";

const info = {
  id: 7,
  first_name: "Dara",
  last_name: "Sok",
  email: "d@b.co",
  phone: "012",
  job: "x",
};
const answer = { data: { home: [] } };

// Both actions drop a result whose user id doesn't match the one in the store, so without this
// user the first two tests would see nothing written.
beforeEach(() => void dispatch({ type: USER_INFO, payload: { id: 7 } }));

test("what the server knows of the user is there at the next start", async () => {
  dispatch(updateUserInfo(info));
  expect(AppStore.getState().user).toMatchObject({ info, pubnub: {} });
  expect(JSONParse(await AsyncStorage.getItem("userInfo"))).toEqual(info);
  expect(JSONParse(await AsyncStorage.getItem("profile"))).toEqual({
    firstName: "Dara",
    lastName: "Sok",
    email: "d@b.co",
    phone: "012",
  });
});

test("the address book is loaded, and a failure leaves it as it was", async () => {
  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  jest.spyOn(UserApi, "getAddresses").mockResolvedValueOnce(answer).mockRejectedValueOnce("down");
  dispatch(loadUserAddress("7", undefined, { onSuccess }));
  await waitFor(() => expect(onSuccess).toHaveBeenCalledWith({ data: { home: [] } }));
  dispatch(loadUserAddress("7", undefined, { onError }));
  await waitFor(() => expect(onError).toHaveBeenCalledWith("down"));
  expect(AppStore.getState().user.addresses).toEqual({ data: { home: [] } });
});

test("what arrives after a logout is dropped", async () => {
  const onSuccess = jest.fn();
  const loaded = Promise.resolve(answer);
  jest.spyOn(UserApi, "getAddresses").mockReturnValueOnce(loaded);
  dispatch(loadUserAddress(7, undefined, { onSuccess }));
  dispatch({ type: USER_LOGOUT });
  // The action put its handler on this same promise before the test began to wait, so the handler
  // has already run, and met the logged-out store, when the next line starts.
  await loaded;
  dispatch(updateUserInfo(info));
  expect(AppStore.getState().user.info).toBeUndefined();
  expect(AppStore.getState().user.addresses).toBeUndefined();
  expect(onSuccess).not.toHaveBeenCalled();
});
