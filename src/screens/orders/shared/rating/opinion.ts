import type { GivenRating } from "../HistoryItem";

/** What the person says of a store or a driver. */
export interface Opinion {
  /** 1 to 5 stars, or 0 before they are given. */
  rating: number;
  comment: string;
}

export const toOpinion = (given?: GivenRating | null): Opinion => ({
  rating: Number(given?.rating) || 0,
  comment: given?.message ?? "",
});

export const toGivenRating = ({ rating, comment }: Opinion): GivenRating => ({
  rating,
  message: comment,
});
