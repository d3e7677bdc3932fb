import { AppStore } from "@/core/store";
import { type Id, sameId } from "@/core/utils/sameId";

/** To be taken before a question whose answer goes into the store. Nothing for a guest. */
export const currentUserId = () => AppStore.getState().user.info?.id;

/**
 * The guard before every late answer that writes to the store: whether the person for whom it was
 * asked is still the same. A guest who has signed in meanwhile is.
 */
export const isStillHere = (userId: Id | undefined) =>
  userId === undefined || sameId(userId, currentUserId());
