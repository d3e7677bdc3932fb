/*
 * Draws the sheet that asks for a restart and, by rendering, keeps the update checker running. The
 * two hooks share no state here: useRelvoChecker looks for updates, downloads and reports them,
 * while useIsUpdateRequired decides when the sheet shows. The component must therefore stay
 * mounted while the sheet is hidden, or nothing would look for updates. The sheet's one action is
 * the restart.
 */
import { View } from "react-native";
import { SlideInDown } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Icon } from "@/components/pictures/Icon";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { useTranslate } from "@/core/i18n/useTranslate";

import { useIsUpdateRequired } from "./useIsUpdateRequired";
import { useRelvoChecker } from "./useRelvoChecker";

/** Fetches updates, and blocks the app while one that everybody must have waits for a restart. */
export function RelvoUpdateFetcher() {
  // The modal's label takes a finished string, so it is translated here; the texts below get their
  // codes.
  const translate = useTranslate();
  // The inset is added to the sheet's own 24 of padding: an inset of 34 gives 58.
  const { bottom } = useSafeAreaInsets();
  // Besides returning the restart, this call starts the checks and their listeners.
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
        className="items-center gap-3 rounded-t-3xl border-t border-border bg-popover px-6 pt-8"
        style={{ paddingBottom: bottom + 24 }}
      >
        <Icon set="Feather" name="download-cloud" size={56} color={BaseTheme.colors.primary} />
        <TextProximaSoft
          code="app_update_title"
          role="heading"
          fontSize={20}
          fontWeight="bold"
          textAlign="center"
        />
        <Paragraph
          code="app_update_body"
          fontSize={15}
          textAlign="center"
          className="text-muted-foreground"
        />
        <Button
          title="update_now"
          tone="primary"
          className="mt-3 w-full max-w-md"
          onPress={() => void handleRestartApp()}
        />
      </View>
    </BackdropModal>
  );
}
