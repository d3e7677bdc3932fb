import type { Locale } from "@/core/AppConstants";

import { en } from "./locales/en";
import { fr } from "./locales/fr";
import { km } from "./locales/km";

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

export type Texts = Record<TranslationKey, string>;

export const TranslationTable: Partial<Record<Locale, Texts>> = { en, fr, km };

/** Phones have every language at hand; see the browser's form of this file. */
export const fetchTexts = (_locale: Locale): Promise<void> | undefined => undefined;
