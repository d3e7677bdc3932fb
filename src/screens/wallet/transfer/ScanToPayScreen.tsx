/*
 * Turns a scanned code into the payload of the transfer screen, one reading at a time. A ref
 * guards this: focus arms it, a reading disarms it, and a code that can't be decoded arms it again
 * after half a second.
 */
import { useRef } from "react";
import { View } from "react-native";

import { offerSettings } from "@/components/overlays/offerSettings";
import { useDelay } from "@/core/hooks/useDelay";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { ScreenProps } from "@/core/navigation";
import { CodeScanner } from "@/platform/CodeScanner";

import { WalletQrCodec } from "./WalletQrCodec";

/** Reads somebody's payment code, and opens the transfer to them. */
export default function ScanToPayScreen({ navigation }: ScreenProps<"ScanToPayScreen">) {
  const delay = useDelay();
  /** The camera reports a code again and again while it is in sight. */
  const isArmed = useRef(false);
  useOnFocus(() => void (isArmed.current = true));

  async function read(code: string) {
    if (!isArmed.current || !navigation.isFocused()) return;
    // Must come before navigating: the next report of the same code would otherwise open the
    // transfer again.
    isArmed.current = false;
    try {
      navigation.navigate("TransferScreen", { payload: WalletQrCodec.decode(code) });
    } catch {
      await delay(500);
      isArmed.current = true;
    }
  }

  return (
    <View className="flex-1 bg-black">
      <CodeScanner
        onScan={({ data }) => void read(data)}
        onRefuse={() => void offerSettings({ text: "permiss_denied_camera_desc" })}
      />
    </View>
  );
}
