import type { Context } from "hono";

import { languageOf } from "../answers";
import { describe } from "../city/addresses";
import type { Position } from "../world";

/** Where somebody sells, in the reader's language. */
export const addressOf = (
  c: Context,
  { address, latitude, longitude }: Position & { address: string },
) => (languageOf(c) === "km" ? describe([latitude, longitude], "km").formatted_address : address);
