/*
 * Describes what narrows a list of ads, tells whether anything does, and turns it into the API's
 * filter.
 */
import type { AdsFilter } from "../parts/MarketApi";
import { type CategoryPath, categoryOf } from "./chooseCategory";

/** What narrows a list of ads; an empty text is no choice. */
export interface AdChoices {
  province_id: string;
  commercial: string;
  category: CategoryPath;
  type: string;
  status: string;
}

export const noChoices: AdChoices = {
  province_id: "",
  commercial: "",
  category: [],
  type: "",
  status: "",
};

/**
 * An empty array is truthy, so the category is judged by its length.
 */
export const isNarrowed = ({ category, ...texts }: AdChoices) =>
  category.length > 0 || Object.values(texts).some(Boolean);

/**
 * The path [1, 11] becomes category 11, an empty one 0.
 */
export const toFilter = ({ category, ...choices }: AdChoices): AdsFilter & { status: string } => ({
  ...choices,
  category_id: categoryOf(category),
});
