/*
 * Shows a delivery's status as a colored tag. A canceled one turns to the danger tone before the
 * table of tones is consulted.
 */
import { Tag, type TagTone } from "@/components/text/Tag";

import { isCanceled } from "../shared/ExpressTrip";

/**
 * Keys match by exact case, so "finished" finds no tone here.
 */
const tones: Partial<Record<string, TagTone>> = {
  Finished: "success",
  delivering: "brand",
  Active: "warning",
};

/**
 * "DELIVERING" and "delivering" both come out as "Delivering"; an empty text stays empty.
 */
const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** How far a delivery has got, in the server's words. */
export const StatusBadge = ({ status }: { status?: string | null }) => (
  <Tag tone={isCanceled(status) ? "danger" : tones[status ?? ""]} text={capitalize(status ?? "")} />
);
