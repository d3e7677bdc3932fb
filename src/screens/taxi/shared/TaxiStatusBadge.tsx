import { Tag, type TagTone } from "@/components/text/Tag";
import { TaxiStatus } from "@/core/AppConstants";

const tones: Partial<Record<string, TagTone>> = {
  [TaxiStatus.TAXI_COMPLETED]: "success",
  [TaxiStatus.TAXI_ACTIVE]: "plain",
  [TaxiStatus.TAXI_CANCEL]: "danger",
};

/** "On Going Trip" as "On going trip". A finished one is called completed. */
const titleOf = (status: string) =>
  status === TaxiStatus.TAXI_COMPLETED
    ? "Completed"
    : status.charAt(0).toUpperCase() + status.slice(1).toLowerCase();

/** How far a ride is, by one of `TaxiStatus`. */
export const TaxiStatusBadge = ({ status }: { status: string }) => (
  <Tag tone={tones[status] ?? "brand"} text={titleOf(status)} />
);
