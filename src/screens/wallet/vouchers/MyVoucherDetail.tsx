/*
 * Shows a bought voucher from the route's params alone, without a request of its own. The picture
 * band stays in place while the name, amount, description and code scroll below it. A voucher with
 * a code also gets a share button in the header.
 */
import { useEffect } from "react";
import { ScrollView, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { CodeBox } from "@/components/pictures/CodeBox";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { share } from "@/platform/share";

import { HeaderImageBlur } from "./HeaderImageBlur";
import { sharedVoucher } from "./sharedVoucher";

/** One voucher that the person has bought. */
export default function MyVoucherDetail({
  route: {
    params: { voucher },
  },
  navigation,
}: ScreenProps<"MyVoucherDetail">) {
  const { name, description, image, amount, code } = voucher;
  // The header belongs to the navigator, so its button is set from an effect and not rendered
  // below. The button's closure carries `amount` and `code` into the shared text, which is why
  // both are dependencies: 25 gives the title "Enjoy your $25 voucher."
  useEffect(() => {
    if (!code) return;
    const headerRight = () => (
      <IconButton
        set="Ionicons"
        icon="share-social-outline"
        label="share"
        look="overlay"
        // `share` rejects when its sheet is dismissed.
        onPress={() => share(sharedVoucher({ amount, code })).catch(() => {})}
      />
    );
    navigation.setOptions({ headerRight });
  }, [navigation, amount, code]);

  return (
    <View className="flex-1 bg-background">
      <HeaderImageBlur image={image} />
      <ScrollView contentContainerClassName="gap-3 p-4">
        <TextProximaSoft role="heading" fontSize={21} className="font-bold">
          {name}
        </TextProximaSoft>
        <TextProximaSoft fontSize={28} className="font-bold text-destructive">
          {`$ ${amount}`}
        </TextProximaSoft>
        {!!description && <Paragraph className="text-muted-foreground">{description}</Paragraph>}
        {!!code && <CodeBox code={code} className="border-brand" />}
      </ScrollView>
    </View>
  );
}
