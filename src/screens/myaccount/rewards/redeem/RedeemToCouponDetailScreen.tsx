/*
 * Shows the coupon that the route carries and exchanges points for its code. The button calls
 * `redemption.ask`, and `RedemptionDialogs` puts the question and passes the confirmation on to
 * the redemption. The request is the `redeem` function given to `useRedemption`; it first makes
 * sure of a badge and of the person who is signed in. Its answer comes back through `toResult`,
 * where `CouponCode` displays the code. Closing that dialog leads to the person's rewards.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { CopyButton } from "@/components/buttons/CopyButton";
import { BottomBar } from "@/components/layout/BottomBar";
import { Images } from "@/components/pictures/Images";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { entriesOf } from "@/core/api/answers";
import { RewardApi, type RedeemOutcome } from "@/core/api/RewardApi";
import type { CouponReward } from "@/core/api/rewards";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTranslations } from "@/core/i18n/useTranslations";
import type { ScreenProps } from "@/core/navigation";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";

import { PointsPill } from "../parts/PointsPill";
import { useGetBadgeListRedeem } from "../parts/queries";
import { DialogPicture } from "./DialogPicture";
import { OfferPage } from "./OfferPage";
import { RedemptionDialogs } from "./RedemptionDialogs";
import { useRedemption } from "./useRedemption";

/** Turns points into a coupon code. */
export default function RedeemToCouponDetailScreen({
  route: { params },
  navigation,
}: ScreenProps<"RedeemToCouponDetailScreen">) {
  const translate = useTranslate();
  const texts = useTranslations({ locales: couponTexts });
  const badges = useGetBadgeListRedeem();
  // The route may come without data. Every field is then undefined, which disables the button and
  // leaves out the price and the optional details instead of failing.
  const coupon: Partial<CouponReward> = params?.data ?? {};
  const { id, name, point, description, dispay_stock, period, valid_until } = coupon;
  // Each feature is shown by its name, or else by what it applies to. One with neither yields an
  // empty array, which `flatMap` drops: `{ name: "A" }, { apply_on: "B" }, {}` becomes "A", "B".
  const features = entriesOf(coupon.features).flatMap(
    (feature) => feature.name || feature.apply_on || [],
  );

  const redemption = useRedemption({
    kind: "coupon",
    draft: id,
    name,
    point: coupon.point,
    // The key is handed in by `useRedemption` and must be passed on unchanged with the request.
    async redeem(key) {
      // Coupons are redeemed under the first badge.
      const userId = currentUserId();
      // Usually the badges are already in the cache; otherwise this waits for them. The wait is
      // why the user id is read above it: read afterwards, it would already be that of the
      // newcomer, and the check below would compare that person with themselves. A failed
      // `refetch` does not throw by default but resolves without new data, so `list` can still be
      // undefined here.
      const list = badges.data ?? (await badges.refetch()).data;
      // Another person may have signed in since the confirmation, and must not pay for it.
      if (!isStillHere(userId)) throw new Error("Signed out");
      // The optional steps cover both a list that did not arrive and one that is empty.
      const badgeId = list?.[0]?.id ?? "";
      return RewardApi.onRedeemBadgeTo({ badgeId, redeemTo: "coupon", planId: id ?? "" }, key);
    },
  });

  // The details below follow different rules. The price is compared with null, so a coupon for 0
  // points still shows its price. The stock goes through `!!`, because React Native cannot render
  // a bare 0 outside a text, and a stock of 0 is left out. A period of "0 Day" is hidden too,
  // since it would read as a coupon that is never valid.
  return (
    <OfferPage
      picture={coupon.image}
      terms="coupon"
      footer={
        <>
          <BottomBar>
            <Button
              title="redeem_now"
              tone="brand"
              disabled={id === undefined}
              onPress={redemption.ask}
            />
          </BottomBar>
          <RedemptionDialogs
            redemption={redemption}
            question={{
              icon: <DialogPicture source={Images.REWARD_COUPON} />,
              title: translate("msg_confirm_redeem_point_to_x", { x: `"${name}"`, point }),
              message: texts.find_redemptions_from_my_rewards,
            }}
            toResult={(answer) => ({
              icon: <DialogPicture source={Images.REWARD_SUCCESS} />,
              title: answer.message || translate("success"),
              message: <CouponCode {...answer} />,
            })}
            onClose={() => navigation.navigate("MyRewardScreen")}
          />
        </>
      }
    >
      {point != null && <PointsPill point={point} />}
      <TextProximaSoft role="heading" fontSize={20} className="font-bold">
        {name}
      </TextProximaSoft>
      {description && <TextSmartBold text={description} />}
      <View className="flex-row flex-wrap items-center justify-between gap-3 rounded-xl border border-dashed border-muted-foreground/50 p-3">
        {!!dispay_stock && (
          <LabelledText label="available" value={dispay_stock} className="text-destructive" />
        )}
        {period && period !== "0 Day" && (
          <TextProximaSoft className="text-info">
            <TextProximaSoft code="valid_for" /> {period}
          </TextProximaSoft>
        )}
        {valid_until && (
          <View className="items-center">
            <TextProximaSoft code="valid_until" className="text-muted-foreground" />
            <TextProximaSoft>{valid_until}</TextProximaSoft>
          </View>
        )}
      </View>
      {features.length > 0 && (
        <View className="gap-1">
          <TextProximaSoft role="heading" code="apply_for" className="font-bold" />
          {features.map((feature) => (
            <TextProximaSoft key={feature}>- {feature}</TextProximaSoft>
          ))}
        </View>
      )}
    </OfferPage>
  );
}

/**
 * The default covers an undefined code only, not null. The copy button appears only when the
 * answer has both an id and a code.
 */
const CouponCode = ({ code = "", id }: RedeemOutcome) => (
  <View className="w-full items-center gap-1 border-t border-dashed border-muted-foreground/50 pt-3">
    <TextProximaSoft code="your_coupon_code" className="text-muted-foreground" />
    <View className="flex-row items-center">
      <TextProximaSoft selectable fontSize={20} className="font-bold">
        {code}
      </TextProximaSoft>
      {id && code && <CopyButton value={code} size={18} />}
    </View>
  </View>
);

/**
 * The sentence belongs to the question, so it is read before the points are spent. It has no
 * placeholders and goes to the dialog without passing through `translate`.
 */
const couponTexts = {
  find_redemptions_from_my_rewards: {
    en: 'You can find the coupon in "My Reward" section.',
    km: "អ្នកអាចរកគូប៉ុងនេះបាននៅក្នុងផ្នែក «រង្វាន់របស់ខ្ញុំ»។",
    fr: "Vous retrouverez le bon dans la rubrique « Mes récompenses ».",
    id: 'Anda dapat menemukan kupon di bagian "Hadiah Saya".',
    ja: "クーポンは「マイリワード」で確認できます。",
    ko: '쿠폰은 "내 리워드"에서 확인할 수 있습니다.',
    th: "คุณดูคูปองได้ในส่วน “รางวัลของฉัน”",
    vi: "Bạn có thể xem phiếu giảm giá trong mục “Phần thưởng của tôi”.",
    zh: "您可以在“我的奖励”中找到该优惠券。",
  },
};
