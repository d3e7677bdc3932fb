/*
 * Lays a titled bar and a web view over a `BackdropModal`, sliding in from below. It holds no open
 * state of its own: the parent decides through `visible` and `uri`, and hears through `onClose`
 * that the person wants out.
 */
import { Pressable, View } from "react-native";
import { SlideInDown } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useTranslate } from "@/core/i18n/useTranslate";
import { WebView } from "@/platform/WebView";

import { Icon } from "../pictures/Icon";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { BaseTheme } from "../theme/BaseTheme";
import { BackdropModal } from "./BackdropModal";

interface Props {
  visible?: boolean;
  /** The page's address. Nothing shows without one. */
  uri?: string;
  /**
   * Cut to one line in the bar, and also the label that a screen reader gets for the modal.
   */
  title?: string;
  /**
   * Shared by the cross, the backdrop and the back key. It only reports the wish; the sheet stays
   * until the parent changes `visible` or `uri`.
   */
  onClose?(): void;
}

/** A web page on a sheet. */
export function BrowserModal({ visible = false, uri, title, onClose }: Props) {
  const translate = useTranslate();
  // The sheet's top margin is this inset plus 100, so an inset of 50 gives 150.
  const { top } = useSafeAreaInsets();
  // A parent may clear `uri` to close the sheet: `BackdropModal` keeps the last content it had
  // while visible, so the page stays in place during the fade.
  return (
    <BackdropModal
      visible={visible && !!uri}
      onClose={onClose}
      backdropOpacity={0.4}
      entering={SlideInDown.duration(300)}
      aria-label={title}
    >
      {uri && (
        <View className="flex-1 bg-white" style={{ marginTop: top + 100 }}>
          <View
            className="h-[50px] flex-row items-center"
            style={{ backgroundColor: BaseTheme.colors.bgGrey }}
          >
            <TextProximaSoft
              className="flex-1 px-[15px] font-bold text-base text-black"
              numberOfLines={1}
            >
              {title}
            </TextProximaSoft>
            <Pressable
              className="size-[50px] items-center justify-center"
              role="button"
              aria-label={translate("close")}
              onPress={onClose}
            >
              <Icon set="Ionicons" name="close" size={18} className="text-black" />
            </Pressable>
          </View>
          <View className="flex-1 p-[15px] opacity-99">
            <WebView url={uri} showsVerticalScrollIndicator={false} />
          </View>
        </View>
      )}
    </BackdropModal>
  );
}
