import { USER_LOGOUT, type LogoutAction } from "./user";

export interface PickedLocation {
  latitude: number | string;
  longitude: number | string;
  address?: string;
}

interface CartState {
  deliveryAddress?: PickedLocation;
}

type CartAction =
  | { type: "CART_SET_DELIVERY_ADDRESS"; payload: PickedLocation | undefined }
  | LogoutAction;

const initialState: CartState = {};

export function cartReducer(state = initialState, action: CartAction): CartState {
  switch (action.type) {
    case "CART_SET_DELIVERY_ADDRESS":
      return { ...state, deliveryAddress: action.payload };
    case USER_LOGOUT:
      return initialState;
    default:
      return state;
  }
}
