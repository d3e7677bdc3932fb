import type { Locale } from "@/core/AppConstants";

import { en } from "./locales/en";
import { fr } from "./locales/fr";

export type TranslationKey = keyof typeof en;

/** Shown as they are written, in every language. */
type OwnText =
  | "address"
  | "building"
  | "landmark"
  | "utensil"
  | "ID"
  | "Token"
  | "Commercial"
  | "Sub Category"
  | "Completed"
  | "No favorite ads yet."
  | "Verification code sent!"
  | "Enter the code we send via SMS to your registered phone number {phone}"
  | "Trelis Voucher";

/**
 * The type of a key that is given as `Key`: one written out in the code must exist, while a text
 * that comes from the server may be anything.
 */
export type Code<Key extends string> = Key &
  (string extends Key ? unknown : Key extends TranslationKey | OwnText | "" ? unknown : never);

export const TranslationTable: Partial<Record<Locale, Record<TranslationKey, string>>> = { en, fr };
