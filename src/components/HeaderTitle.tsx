import type { TranslationKey } from "@/core/i18n/TranslationTable";

import { TextI18n } from "./TextI18n";
import { TextProximaSoft } from "./TextProximaSoft";

/** A screen's title, for `headerTitle`. */
export const HeaderTitle = (code: TranslationKey, color?: string) => (
  <TextProximaSoft role="heading" fontSize={16} fontWeight="600" color={color} numberOfLines={1}>
    <TextI18n code={code} />
  </TextProximaSoft>
);
