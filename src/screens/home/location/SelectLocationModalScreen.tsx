/*
 * Lays a location picker over the lower four fifths of the screen, below a tinted strip that goes
 * back when pressed. The route's params pass unchanged to the picker, which does the choosing,
 * while the code here adds the frame and a heading.
 */
import { Pressable, View } from "react-native";

import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { LocationPicker } from "@/screens/address/shared/LocationPicker";

/** Asks someone who comes back whether orders still go to the same place. */
export default function SelectLocationModalScreen({
  route,
  navigation,
}: ScreenProps<"SelectLocationModalScreen">) {
  const translate = useTranslate();
  // The heading waits for the settings and stays away when discontinuing_app is set, so it can't
  // appear and then vanish as they arrive. The picker doesn't depend on them and renders at once,
  // even if they never come.
  const { data: settings } = useAppSettingApi();
  return (
    <View className="flex-1 bg-black/40">
      <Pressable
        role="button"
        aria-label={translate("close")}
        className="h-1/5 bg-brand/20"
        onPress={() => navigation.goBack()}
      />
      <View className="h-4/5 overflow-hidden rounded-t-2xl bg-popover">
        {settings && !settings.discontinuing_app && (
          <View className="gap-3 px-4 pt-2.5 pb-1">
            <View className="h-1 w-10 self-center rounded-full bg-muted-foreground/40" />
            <TextProximaSoft
              role="heading"
              fontSize={15}
              fontWeight="700"
              className="text-muted-foreground"
            >
              <TextI18n code="welcome_back_and_confirm_location" />
            </TextProximaSoft>
          </View>
        )}
        <LocationPicker
          params={route.params}
          removeInset
          removeCurrentLocation
          cacheSelectionEnabled
          backButtonVisible={false}
          bounces={false}
        />
      </View>
    </View>
  );
}
