/*
 * Fetches an address, such as a recording's blob URL, into a Blob.
 */
import type { urlToBlob as Native } from "./urlToBlob";

export const urlToBlob: typeof Native = async (address) => (await fetch(address)).blob();
