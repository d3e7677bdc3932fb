/*
 * Draws the link from the route params as a QR code, with a heading and a line that asks the
 * friend to scan it.
 */
import { View } from "react-native";

import { QrCode } from "@/components/pictures/QrCode";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

/** The person's link, for a friend's camera. */
export default function InviteFiendScanQrCodeScreen({
  route: { params },
}: ScreenProps<"InviteFiendScanQrCodeScreen">) {
  // The code sits on plain white, not on the screen's background colour, because scanners rely on
  // dark modules against a light margin.
  return (
    <View className="flex-1 items-center gap-6 bg-background p-8">
      <TextProximaSoft role="heading" code="scan_qr_code" fontSize={20} className="font-bold" />
      <View className="rounded-2xl bg-white p-6">
        <QrCode value={params.deplink} size={150} />
      </View>
      <TextProximaSoft
        code="have_your_friend_scan_your_qr_code_to_register"
        fontSize={16}
        className="text-center leading-relaxed"
      />
    </View>
  );
}
