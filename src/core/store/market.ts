/*
 * Keeps the list of ad reactions in the store, empty until setReactionType delivers one.
 */
import type { Id } from "@/core/utils/sameId";

export const REACTION_TYPE = "REACTION_TYPE";

interface Reaction {
  id: Id;
  icon: string;
}

interface MarketState {
  /** The reactions that the server offers for ads. */
  reaction: Reaction[];
}

interface MarketAction {
  type: typeof REACTION_TYPE;
  payload: Reaction[];
}

const initialState: MarketState = { reaction: [] };

export function marketReducer(state = initialState, action: MarketAction): MarketState {
  // The new list replaces the old one whole; another action returns the same state object, so
  // readers see no change.
  return action.type === REACTION_TYPE ? { ...state, reaction: action.payload } : state;
}

export const setReactionType = (payload: Reaction[]): MarketAction => ({
  type: REACTION_TYPE,
  payload,
});
