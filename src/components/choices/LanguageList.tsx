import { ScrollView, View } from "react-native";

import { Languages } from "@/core/AppConstants";
import { dispatchLocaleChange } from "@/core/i18n/dispatchLocaleChange";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { dispatch } from "@/core/store";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Icon } from "../pictures/Icon";
import { TextProximaSoft } from "../text/TextProximaSoft";

/** The app's languages. A tap on one makes it the app's, at once. */
export function LanguageList({ onSheetClose }: { onSheetClose?(): void }) {
  const translate = useTranslate();
  const { locale } = useLocale();

  return (
    <ScrollView alwaysBounceVertical={false}>
      <View role="radiogroup" aria-label={translate("language")} className="px-4">
        {Languages.map(({ key, value, icon }, index) => (
          <TouchableOpacity
            key={key}
            role="radio"
            aria-checked={key === locale}
            aria-label={value}
            className={`min-h-14 flex-row items-center gap-4 border-border ${index ? "border-t" : ""}`}
            onPress={() => {
              dispatch(dispatchLocaleChange(key));
              onSheetClose?.();
            }}
          >
            <TextProximaSoft fontSize={24}>{icon}</TextProximaSoft>
            <TextProximaSoft fontSize={14} className="flex-1">
              {value}
            </TextProximaSoft>
            {key === locale && (
              <Icon set="MaterialCommunityIcons" name="check" size={24} className="text-brand" />
            )}
          </TouchableOpacity>
        ))}
      </View>
    </ScrollView>
  );
}
