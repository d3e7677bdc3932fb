/*
 * Shows a redeemed coupon in two steps. The picture, name, description and code come with the
 * navigation and appear at once, while the remaining uses and the instructions follow from a
 * request for the redemption. A spinner or an error with a retry takes up only its own place
 * meanwhile, so the code can be read and copied either way. Pressing the instruction picture opens
 * its link in a modal over the screen.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { LoadError } from "@/components/lists/LoadError";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import type { ScreenProps } from "@/core/navigation";
import { WebPage } from "@/screens/myaccount/shared/WebPage";

import { CoverPicture } from "../parts/CoverPicture";
import { useRedeemDetail } from "../parts/queries";
import { CodeToCopy } from "./CodeToCopy";

/** A redeemed coupon: its code, what is left of it, and how it is used. */
export default function CouponDetailScreen({
  route: {
    params: { data },
  },
}: ScreenProps<"CouponDetailScreen">) {
  // Sizes the instruction picture, which is 42 narrower than this and a quarter as high as it is
  // wide: a width of 402 gives 360 by 90.
  const width = useContentWidth();
  // The link doubles as the modal's open state. The web page is rendered only while there is one,
  // and a picture without a link can't be pressed.
  const [link, setLink] = useState<string>();
  const closeLink = () => setLink(undefined);
  // Looked up by the redemption's id. Its error is shown only while there is no data, so a failed
  // refresh doesn't cover details that are already there.
  const detail = useRedeemDetail(data.id);
  // Falls back to an empty object when the redemption or its coupon is missing. The screen then
  // still renders, with these parts blank or left out.
  const { image, name, description, code } = data.redeem?.coupon ?? {};
  // Only the redemption's own record tells these.
  const { remain, instruction_image, instruction_link } = detail.data?.redeem?.coupon ?? {};

  return (
    <View className="flex-1 bg-background">
      <ScrollView contentContainerClassName="pb-8">
        <CoverPicture uri={image} />
        <View className="gap-4 p-4">
          <TextProximaSoft role="heading" fontSize={20} className="font-bold">
            {name}
          </TextProximaSoft>
          {description && <TextSmartBold text={description} />}
          {detail.isPending && <Spinner />}
          {detail.error && !detail.data && (
            <LoadError isInline error={detail.error} onRetry={() => void detail.refetch()} />
          )}
          {instruction_image && (
            <TouchableOpacity
              role="button"
              aria-label={name ?? undefined}
              disabled={!instruction_link}
              onPress={() => setLink(instruction_link ?? undefined)}
            >
              <NetworkFastImage
                source={{ uri: instruction_image, width: width - 42 }}
                contentFit="cover"
                style={{ width: "100%", height: (width - 42) / 4, borderRadius: 12 }}
              />
            </TouchableOpacity>
          )}
          <View className="min-h-14 flex-row flex-wrap items-center justify-center gap-x-3 rounded-xl border border-border px-4">
            {remain != null && (
              <TextProximaSoft className="grow">
                <TextProximaSoft code="remaining" /> {remain}
              </TextProximaSoft>
            )}
            <CodeToCopy code={code} />
          </View>
        </View>
      </ScrollView>
      <BackdropModal visible={!!link} onClose={closeLink} className="p-4">
        <View className="h-4/5 gap-3 overflow-hidden rounded-2xl bg-white p-3">
          {link && <WebPage url={link} />}
          <Button title="close" tone="brand" onPress={closeLink} />
        </View>
      </BackdropModal>
    </View>
  );
}
