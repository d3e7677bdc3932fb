/*
 * Lists the entries of `Languages` as radio rows and marks the one whose key equals the locale
 * from `useLocale`. A press dispatches the new locale to the store first and then calls
 * `onSheetClose`. The list keeps no state of its own, so the mark moves when the new locale comes
 * back through `useLocale`.
 */
import { ScrollView, View } from "react-native";

import { Languages } from "@/core/AppConstants";
import { cn } from "@/core/cn";
import { dispatchLocaleChange } from "@/core/i18n/dispatchLocaleChange";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { dispatch } from "@/core/store";

import { ListRow } from "../lists/ListRow";
import { TextProximaSoft } from "../text/TextProximaSoft";

/** The app's languages. A tap on one makes it the app's, at once. */
export function LanguageList({ onSheetClose }: { onSheetClose?(): void }) {
  const translate = useTranslate();
  const { locale } = useLocale();

  return (
    <ScrollView alwaysBounceVertical={false}>
      <View role="radiogroup" aria-label={translate("language")} className="px-4">
        {Languages.map(({ key, value, icon }, index) => (
          <ListRow
            key={key}
            icon={
              <TextProximaSoft aria-hidden fontSize={24} className="web:font-language-flags">
                {icon}
              </TextProximaSoft>
            }
            // Not as a key: "English" has translations.
            title={<TextProximaSoft>{value}</TextProximaSoft>}
            isChosen={key === locale}
            className={cn("border-border px-0", index > 0 && "border-t")}
            onPress={() => {
              // Nothing compares `key` with the current locale, so a press on the marked row
              // dispatches again and still closes the sheet.
              dispatch(dispatchLocaleChange(key));
              onSheetClose?.();
            }}
          />
        ))}
      </View>
    </ScrollView>
  );
}
