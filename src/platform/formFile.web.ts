/*
 * Reads what the address points to and wraps it as a named File.
 */
import type { formFile as Native } from "./formFile";
import { urlToBlob } from "./urlToBlob";

export const formFile: typeof Native = async (uri, { name, type }) =>
  new File([await urlToBlob(uri)], name, { type });
