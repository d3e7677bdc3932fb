import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";

import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

type Props = Pick<TextProximaSoftProps, "numberOfLines" | "fontSize" | "className" | "style"> & {
  /** A record of the server with one field for each language. */
  item?: object | null;
  /** The field's name without the language, or "" for a record keyed by language. */
  prefix: string;
  /** For a record without the field in the reader's language. */
  defaultValue?: string | null;
};

export function TextTranslator({ item, prefix, defaultValue, numberOfLines = 1, ...props }: Props) {
  const { locale } = useLocale();
  return (
    <TextProximaSoft numberOfLines={numberOfLines} {...props}>
      {AppUtils.getLocaleField(item, prefix, locale, defaultValue)}
    </TextProximaSoft>
  );
}
