/*
 * Remembers one chosen plan id for checkout. The action types stay private to the module, so the
 * two functions at the end are the way to build its actions.
 */
import type { Id } from "@/core/utils/sameId";

const ORDER_SET_APPLY_VANTRA = "ORDER_SET_APPLY_VANTRA";
const ORDER_CLEAR_APPLY_VANTRA = "ORDER_CLEAR_APPLY_VANTRA";

interface ApplyVantraState {
  /** The membership plan that the order at checkout uses. */
  vantra_id?: Id;
}

type ApplyVantraAction =
  | { type: typeof ORDER_SET_APPLY_VANTRA; payload: Id }
  | { type: typeof ORDER_CLEAR_APPLY_VANTRA };

export function applyVantraReducers(
  state: ApplyVantraState = {},
  action: ApplyVantraAction,
): ApplyVantraState {
  switch (action.type) {
    case ORDER_SET_APPLY_VANTRA:
      return { vantra_id: action.payload };
    case ORDER_CLEAR_APPLY_VANTRA:
      // Reads the same as the empty initial state, though the key now exists.
      return { vantra_id: undefined };
    default:
      return state;
  }
}

export const setOrderApplyVantra = (payload: Id): ApplyVantraAction => ({
  type: ORDER_SET_APPLY_VANTRA,
  payload,
});

export const clearOrderApplyVantra = (): ApplyVantraAction => ({ type: ORDER_CLEAR_APPLY_VANTRA });
