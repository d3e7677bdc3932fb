/*
 * Lets the person choose an amount on a slider and gives it to the donee that the route carries.
 * `useTemplates` holds the choice, and the picker, the notice, the question and the request all
 * read that one state. The selected template supplies two figures: `amount`, the dollars that are
 * shown, and `point`, the price that is sent. The picker's button starts the redemption, and
 * closing the result closes the screen.
 */
import { View } from "react-native";

import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { Gradient } from "@/components/theme/Gradient";
import { RewardApi } from "@/core/api/RewardApi";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTranslations } from "@/core/i18n/useTranslations";
import type { ScreenProps } from "@/core/navigation";

import { useScreenRefocus } from "../parts/useScreenRefocus";
import { DialogPicture } from "./DialogPicture";
import { donationTexts } from "./donationTexts";
import { OfferPage } from "./OfferPage";
import { RedemptionDialogs } from "./RedemptionDialogs";
import { SliderThumb } from "./SliderThumb";
import { TemplateNotice, TemplatePicker } from "./TemplatePicker";
import { useRedemption } from "./useRedemption";
import { useTemplates } from "./useTemplates";

/**
 * The number is printed as it is, without rounding or padding: 5 gives "$5" and 2.5 gives "$2.5".
 */
const toDollars = (amount: number) => `$${amount}`;

/** Turns points into a donation. */
export default function RedeemToDonationDetailScreen({
  route: {
    params: { donee },
  },
}: ScreenProps<"RedeemToDonationDetailScreen">) {
  const close = useCloseScreen();
  const translate = useTranslate();
  const texts = useTranslations({ locales: donationTexts });
  const templates = useTemplates("donation");
  // Prices may change while the person is away. The hook skips the first focus, so opening the
  // screen does not ask for the templates a second time.
  useScreenRefocus(() => void templates.query.refetch());
  const { selected } = templates;
  const name = donee.name ?? "";

  // Neither a missing template nor one with a price of 0 is ready to be redeemed; `!!` turns both
  // into false.
  const redemption = useRedemption({
    kind: "donation",
    draft: donee.id,
    name,
    point: selected?.point,
    pause: 500,
    isReady: !!selected?.point,
    // The fallback to 0 satisfies the type when nothing is selected, a case in which `isReady` is
    // false and the picker's button is disabled. Only the points are sent, not the dollar amount.
    redeem: (key) =>
      RewardApi.redeemDonation({ point: selected?.point ?? 0, donee_id: donee.id }, key),
  });

  // The picture is half as high as it is wide: at a width of 400 it is 200 high, and the overlay
  // with the logo and name covers the lower 100. The gradient comes first in the overlay so that
  // it lies behind the white name and keeps it readable. In the heading, the name is inserted by a
  // function because `replace` gives a meaning to dollar signs in a plain replacement string: a
  // name such as "A$$B" would come out as "A$B".
  return (
    <OfferPage
      picture={donee.image}
      ratio={1 / 2}
      overlay={
        <View className="absolute inset-x-0 bottom-0 h-1/2 flex-row items-end gap-3 p-3">
          <View className="absolute inset-0">
            <Gradient isVertical from="#000" fromOpacity={0} to="#000" toOpacity={0.6} />
          </View>
          <NetworkFastImage
            source={{ uri: donee.logo, width: 64 }}
            contentFit="cover"
            className="size-16 rounded-xl bg-white"
          />
          <TextProximaSoft
            fontSize={18}
            numberOfLines={2}
            className="flex-1 self-center font-bold text-white"
          >
            {name}
          </TextProximaSoft>
        </View>
      }
      terms="donation"
      footer={
        <>
          <TemplatePicker
            templates={templates}
            heading={
              <TextSmartBold
                text={texts.adjust_donation_to_x.replace("{x}", () => `\n${name}`)}
                fontSize={16}
                textBoldClassName="font-normal text-sm text-muted-foreground"
                className="text-center"
              />
            }
            toLabel={toDollars}
            toEnd={toDollars}
            thumb={<SliderThumb icon="hand-heart" />}
            action="donate_now"
            // Without a price there is nothing to confirm.
            disabled={!selected?.point || redemption.isOpen}
            onPress={redemption.ask}
          />
          <RedemptionDialogs
            redemption={redemption}
            question={{
              icon: <DialogPicture source={{ uri: donee.logo }} />,
              title: translate(texts.donate_to, {
                amount: toDollars(selected?.amount ?? 0),
                name,
              }),
              message: texts.donate_point_deduct_msg,
            }}
            toResult={({ message }) => ({
              icon: <DialogPicture source={Images.REWARD_SUCCESS} />,
              title: message || "Thank You For Making a Difference!",
              message: texts.msg_donate_success,
            })}
            onClose={close}
          />
        </>
      }
    >
      <TextProximaSoft
        role="heading"
        code="donate_to_x"
        params={{ x: name }}
        fontSize={20}
        className="font-bold"
      />
      {donee.description && <Paragraph>{donee.description}</Paragraph>}
      <TemplateNotice templates={templates} />
    </OfferPage>
  );
}
