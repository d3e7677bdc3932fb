/*
 * Shows terms, given as HTML, in a sheet that slides up from the bottom over a dimmed backdrop.
 * The HTML is wrapped in a themed page before it reaches the web view, so it follows the app's
 * colours. The parent controls visibility and closes the sheet through onClose.
 */
import { useWindowDimensions, View } from "react-native";
import { SlideInDown } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { BackdropModal } from "@/components/overlays/BackdropModal";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { htmlPage } from "@/components/theme/htmlPage";
import { useThemeVars } from "@/components/theme/ThemeProvider";
import { useTranslate } from "@/core/i18n/useTranslate";
import { WebView } from "@/platform/WebView";

interface Props {
  visible: boolean;
  html: string;
  onClose(): void;
}

export function TermsModal({ visible, html, onClose }: Props) {
  const translate = useTranslate();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const vars = useThemeVars();
  // The sheet has a fixed height, 480 in a window of 800, with the bottom inset inside it. The web
  // view fills what the heading leaves, so long terms scroll within the page.
  return (
    <BackdropModal
      visible={visible}
      onClose={onClose}
      backdropOpacity={0.3}
      entering={SlideInDown.duration(300)}
      className="justify-end"
      aria-label={translate("terms_and_condition")}
    >
      <View
        className="gap-4 rounded-t-2xl bg-background px-4 pt-5"
        style={{ height: 0.6 * height, paddingBottom: bottom }}
      >
        <TextProximaSoft role="heading" fontSize={18} className="font-bold text-info">
          <TextI18n code="terms_and_condition" />
        </TextProximaSoft>
        <View className="flex-1 opacity-99">
          <WebView html={htmlPage(html, vars, { padding: 0 })} />
        </View>
      </View>
    </BackdropModal>
  );
}
