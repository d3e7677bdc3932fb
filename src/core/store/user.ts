import type { Id } from "@/core/utils/sameId";

import type { AddressBook, PickedLocation } from "./records";

export const USER_INFO = "USER_INFO";
export const USER_SET_ADDRESSES = "USER_SET_ADDRESSES";
export const USER_LOGOUT = "USER_LOGOUT";
export const SET_USER_PAYMENT = "SET_USER_PAYMENT";
export const CLEAR_USER_PAYMENT = "CLEAR_USER_PAYMENT";

/** The signed-in user, as sign-in and the profile give it. */
export interface UserInfo {
  id: Id;
  first_name?: string | null;
  last_name?: string | null;
  fullname?: string | null;
  email?: string | null;
  phone?: string | null;
  phone_display?: string | null;
  country_code?: string | null;
  image?: string | null;
  whatsapp?: string | null;
  telegram?: string | null;
  birth_date?: string | null;
  gender?: string | null;
  job?: string | null;
  country_id?: Id | null;
  /** Of the wallet, such as "USD". */
  currency?: string | null;
  /** Saved ones, if the record has any: the address book is a list of its own. */
  addresses?: PickedLocation[] | null;
  /** The account has a password, which a change of it must quote. */
  required_old_password?: boolean | number | string | null;
}

export interface PubnubKeys {
  pubkey?: string;
  subkey?: string;
}

/** What a payment link stands for; orders and registrations carry its `payment` on. */
export interface UserPayment {
  payment?: string | null;
  type?: string | null;
}

interface UserState {
  info?: UserInfo;
  pubnub?: PubnubKeys;
  addresses?: AddressBook;
  payment?: UserPayment;
}

/** Empties every slice that belongs to the user. */
export interface LogoutAction {
  type: typeof USER_LOGOUT;
}

export type UserAction =
  | { type: typeof USER_INFO; payload: UserInfo; pubnub?: PubnubKeys }
  | { type: typeof USER_SET_ADDRESSES; payload: UserState["addresses"] }
  | { type: typeof SET_USER_PAYMENT; payload: UserPayment }
  | { type: typeof CLEAR_USER_PAYMENT };

const initialState: UserState = {};

export function userReducer(state = initialState, action: UserAction): UserState {
  switch (action.type) {
    case USER_INFO:
      return { ...state, info: action.payload, pubnub: action.pubnub };
    case USER_SET_ADDRESSES:
      return { ...state, addresses: action.payload };
    case SET_USER_PAYMENT:
      return { ...state, payment: action.payload };
    case CLEAR_USER_PAYMENT:
      return { ...state, payment: undefined };
    default:
      return state;
  }
}

export const setUserPayment = (payload: UserPayment): UserAction => ({
  type: SET_USER_PAYMENT,
  payload,
});

/** @public */
export const clearUserPayment = (): UserAction => ({ type: CLEAR_USER_PAYMENT });
