/*
 * Shows a QR code made from the phone number of the signed-in person or, without a number, a hint
 * and a button that leads to the screen for adding one. WalletQrCodec packs the payload as JSON in
 * base64, which the scanning screen decodes and hands to the transfer form. The amount is left
 * empty, so the payer fills it in.
 */
import { ScrollView, useWindowDimensions, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import { QrCode } from "@/components/pictures/QrCode";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";

import { WalletQrCodec } from "./WalletQrCodec";

/** The person's own code, which others scan to send them money. */
export default function ReceivePaymentScreen({ navigation }: ScreenProps<"ReceivePaymentScreen">) {
  const phone = useUserInfo()?.phone;
  // The code takes 60% of the window's shorter side, so that it fits upright and sideways: a
  // window of 400 by 800 gives 0.6 * 400 = 240.
  const { width, height } = useWindowDimensions();
  return (
    <ScrollView
      className="flex-1 bg-background"
      contentContainerClassName="grow items-center justify-center gap-8 p-6"
    >
      {phone ? (
        <>
          <TextProximaSoft role="heading" code="scan_me" fontSize={24} className="font-bold" />
          <QrCode
            value={WalletQrCodec.encode({ amount: "", currency: "$", phone, provider: "users" })}
            size={0.6 * Math.min(width, height)}
            logo={
              <View className="size-[30px] items-center justify-center rounded-full bg-white">
                <Image source={Images.LOGO_SCOOTER} className="size-5 text-brand" />
              </View>
            }
          />
        </>
      ) : (
        <>
          <Paragraph
            code="msg_phone_not_setup"
            className="rounded-xl border border-warning p-4 text-center"
          />
          <Button
            title="add_phone_number"
            tone="brand"
            className="px-8"
            onPress={() =>
              navigation.navigate("ChangePhoneNumberScreen", { returnTo: "ReceivePaymentScreen" })
            }
          />
        </>
      )}
    </ScrollView>
  );
}
