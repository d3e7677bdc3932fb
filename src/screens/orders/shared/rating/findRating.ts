import { delay } from "@/core/utils/CoreUtils";
import { within } from "@/core/utils/within";

/** The server needs a moment until it knows that something is rated. */
export const settling = 2500;
/** For how long people then wait to hear whether it can be rated again. */
export const patience = 3000;

/** For a rating whose answer got lost: what is rated can't be rated again. */
export async function findRating(askPermission: () => Promise<boolean | undefined>) {
  await delay(settling);
  return (await within(patience, askPermission())) === false || undefined;
}
