/*
 * Shows the camera with a frame, a torch switch and a close button, and takes the first code read
 * while the screen has the focus. The code goes into a ref, the screen closes, and closing hands
 * the ref's value to the opener's callback. Leaving without a code takes the same path with an
 * empty ref, so an opener that waits on a promise gets its answer either way.
 */
import { useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { offerSettings } from "@/components/overlays/offerSettings";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useOnClose } from "@/core/hooks/useOnClose";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { CodeScanner, type ScannedCode } from "@/platform/CodeScanner";

import { ScannerFrame } from "./ScannerFrame";

/** Reads one code, and hands it to whoever opened the screen. */
export default function QrCodeScannerScreen({
  route: { params },
  navigation,
}: ScreenProps<"QrCodeScanner">) {
  const close = useCloseScreen();
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  // The height below the top inset, which the offsets add back. In a window 800 high with an inset
  // of 40 this is 760, and the heading sits at 40 + 76 = 116.
  const height = useWindowDimensions().height - top;
  const [hasTorch, setHasTorch] = useState(false);
  // A ref changes at once, without a render. With state, a second report before the next render
  // would still find no result.
  const result = useRef<ScannedCode>(undefined);

  // The camera goes on reporting codes while the screen closes, and below another.
  const keep = (code: ScannedCode) => {
    // The first code wins: a later report would replace it and call `close` again.
    if (result.current || !navigation.isFocused()) return;
    result.current = code;
    // Comes after the ref is set, since the callback reads it on closing.
    close();
  };
  // The params are optional. Without a callback the code is dropped.
  useOnClose(() => params?.onCallback?.(result.current));

  return (
    <View className="flex-1 bg-black">
      <CodeScanner
        hasTorch={hasTorch}
        onScan={keep}
        onRefuse={() => void offerSettings({ text: "permiss_denied_camera_desc" })}
      />
      <ScannerFrame />
      <TextProximaSoft
        role="heading"
        fontSize={20}
        className="absolute inset-x-0 text-center font-bold text-white"
        style={{ top: top + 0.1 * height }}
      >
        Scan Barcode
      </TextProximaSoft>
      <View
        className="absolute inset-x-0 items-center"
        style={{ top: top + (2 / 3) * height }}
        pointerEvents="box-none"
      >
        <TouchableOpacity
          accessibilityRole="switch"
          aria-label="Flash"
          aria-checked={hasTorch}
          className="size-[60px] items-center justify-center rounded-full border border-white"
          onPress={() => setHasTorch(!hasTorch)}
        >
          <Icon
            set="MaterialCommunityIcons"
            name={hasTorch ? "flashlight-off" : "flashlight"}
            size={28}
            className="text-white"
          />
        </TouchableOpacity>
        <TextProximaSoft aria-hidden className="mt-2 text-white">
          Flash
        </TextProximaSoft>
      </View>
      <TouchableOpacity
        role="button"
        aria-label={translate("close")}
        className="absolute left-2 size-12 items-center justify-center"
        style={{ top: top + 4 }}
        onPress={navigation.goBack}
      >
        <Icon set="AntDesign" name="close-circle" size={35} className="text-white" />
      </TouchableOpacity>
    </View>
  );
}
