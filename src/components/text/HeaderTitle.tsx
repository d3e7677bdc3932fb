import type { TranslationKey } from "@/core/i18n/TranslationTable";

import { HeaderText } from "./HeaderText";

/** A screen's title, for `headerTitle`. */
export const HeaderTitle = (code: TranslationKey, color?: string) => (
  <HeaderText code={code} color={color} />
);
