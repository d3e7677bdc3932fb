import type { HistoryItem } from "../HistoryItem";
import { rateableOrder, rateableTrip, type RatedTrip, type TripRating } from "./rateables";
import { RatingSheet } from "./RatingSheet";

interface OrderProps {
  /** The sheet is open while there is one. */
  order?: HistoryItem;
  /** Gets the row with its new rating, to show in place of the old one. */
  onRated?(order: HistoryItem): void;
  onRequestClose(): void;
}

/** Rates an order's stores and its driver, or shows how they were rated. */
export const OrderRatingModal = ({ order, ...props }: OrderProps) => (
  <RatingSheet {...props} rateable={order && rateableOrder(order)} />
);

interface TripProps<Trip> {
  /** The sheet is open while there is one. */
  trip?: Trip;
  ratingFor: TripRating;
  onRated?(trip: Trip): void;
  onRequestClose(): void;
}

/** The same for a trip, which has a driver only. */
export const TripRatingModal = <Trip extends RatedTrip>({
  trip,
  ratingFor,
  ...props
}: TripProps<Trip>) => <RatingSheet {...props} rateable={trip && rateableTrip(trip, ratingFor)} />;
