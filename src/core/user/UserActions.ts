import AsyncStorage from "@react-native-async-storage/async-storage";

import UserApi from "@/core/api/UserApi";
import type { AppDispatch, AppState } from "@/core/store";
import type { AddressBook } from "@/core/store/records";
import { USER_INFO, USER_SET_ADDRESSES, type UserInfo } from "@/core/store/user";
import type { Id } from "@/core/utils/sameId";

import { isStillHere } from "./isStillHere";

const save = (key: string, value: unknown) =>
  void AsyncStorage.setItem(key, JSON.stringify(value)).catch(() => {});

/** Keeps the user's record for the next start. */
export function saveUserInfo(user: UserInfo) {
  const { first_name, last_name, email, phone, phone_display } = user;
  save("profile", { firstName: first_name, lastName: last_name, email, phone, phone_display });
  save("userInfo", user);
}

/** Takes on what the server now knows of the user, also for the next start. */
export const updateUserInfo =
  (payload: UserInfo) => (dispatch: AppDispatch, getState: () => AppState) => {
    // A late answer must not sign in again whoever has signed out.
    if (!getState().user.info || !isStillHere(payload.id)) return;
    dispatch({ type: USER_INFO, payload, pubnub: {} });
    saveUserInfo(payload);
  };

interface LoadListener {
  onSuccess?(book: AddressBook): void;
  onError?(error: unknown): void;
}

/** Loads the address book into the store. */
export const loadUserAddress =
  (userId: Id, company_id?: Id, { onSuccess, onError }: LoadListener = {}) =>
  (dispatch: AppDispatch) => {
    UserApi.getAddresses<AddressBook>(userId, { company_id }).then(
      (book) => {
        if (!isStillHere(userId)) return;
        dispatch({ type: USER_SET_ADDRESSES, payload: book });
        onSuccess?.(book);
      },
      (error: unknown) => onError?.(error),
    );
  };

/** @public */
export default { updateUserInfo, loadUserAddress };
