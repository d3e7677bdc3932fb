import type { Locale } from "@/core/AppConstants";

import { en, type Texts } from "./locales/en";
import { fr } from "./locales/fr";
import { id } from "./locales/id";
import { ja } from "./locales/ja";
import { km } from "./locales/km";
import { ko } from "./locales/ko";
import { th } from "./locales/th";
import { vi } from "./locales/vi";
import { zh } from "./locales/zh";

export type TranslationKey = keyof Texts;

/** Shown as they are written, in every language. */
type OwnText =
  | "address"
  | "building"
  | "landmark"
  | "utensil"
  | "ID"
  | "Token"
  | "Telegram"
  | "WhatsApp"
  | "Commercial"
  | "Sub Category"
  | "Tags"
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

/** Behind getters, since a phone reads a language's file when it is first looked up. */
export const TranslationTable: Readonly<Record<Locale, Texts>> = {
  get km() {
    return km;
  },
  get en() {
    return en;
  },
  get zh() {
    return zh;
  },
  get fr() {
    return fr;
  },
  get th() {
    return th;
  },
  get vi() {
    return vi;
  },
  get ja() {
    return ja;
  },
  get ko() {
    return ko;
  },
  get id() {
    return id;
  },
};

/** Phones have every language at hand; see the browser's form of this file. */
export const fetchTexts = (_locale: Locale): Promise<void> | undefined => undefined;
