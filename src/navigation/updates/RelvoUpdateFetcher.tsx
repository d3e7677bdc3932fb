import { View } from "react-native";
import { SlideInDown } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { BackdropModal } from "@/components/BackdropModal";
import { Icon } from "@/components/Icon";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { useTranslate } from "@/core/i18n/useTranslate";

import { useIsUpdateRequired } from "./useIsUpdateRequired";
import { useRelvoChecker } from "./useRelvoChecker";

/** Fetches updates, and blocks the app while one that everybody must have waits for a restart. */
export function RelvoUpdateFetcher() {
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const { handleRestartApp } = useRelvoChecker();
  return (
    <BackdropModal
      visible={useIsUpdateRequired()}
      backdropOpacity={0.3}
      entering={SlideInDown.duration(300)}
      className="justify-end"
      aria-label={translate("app_update_title")}
    >
      <View
        className="items-center gap-3 rounded-t-3xl bg-popover px-6 pt-8"
        style={{ paddingBottom: bottom + 24 }}
      >
        <Icon set="Feather" name="download-cloud" size={56} color={BaseTheme.colors.primary} />
        <TextProximaSoft role="heading" fontSize={20} fontWeight="bold" textAlign="center">
          <TextI18n code="app_update_title" />
        </TextProximaSoft>
        <TextProximaSoft fontSize={15} textAlign="center" className="text-muted-foreground">
          <TextI18n code="app_update_body" />
        </TextProximaSoft>
        <TouchableOpacity
          role="button"
          className="mt-3 min-h-[50px] w-full max-w-md items-center justify-center rounded-full bg-primary px-6"
          onPress={() => void handleRestartApp()}
        >
          <TextProximaSoft fontSize={16} className="font-bold text-primary-foreground">
            <TextI18n code="update_now" />
          </TextProximaSoft>
        </TouchableOpacity>
      </View>
    </BackdropModal>
  );
}
