/*
 * Shows one item as a certain company offers it, and redeems it there. The item, the company and
 * perhaps the badge come from the route. After the confirmation the request is sent, the item
 * lists are marked stale, and `onDone` opens the next screen. That is why `RedemptionDialogs` gets
 * no `toResult` here: the outcome is a screen and not a dialog.
 */
import { useQueryClient } from "@tanstack/react-query";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { RewardApi } from "@/core/api/RewardApi";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import { PickupPlace } from "../parts/PickupPlace";
import { PointsPill } from "../parts/PointsPill";
import { rewardKeys, useGetBadgeListRedeem } from "../parts/queries";
import { DialogPicture } from "./DialogPicture";
import { OfferPage } from "./OfferPage";
import { RedemptionDialogs } from "./RedemptionDialogs";
import { useRedemption } from "./useRedemption";

/** Turns points into something that is collected at a company. */
export default function RedeemToItemDetailScreen({
  route: {
    params: { item, company, badgeId, coupon },
  },
  navigation,
}: ScreenProps<"RedeemToItemDetailScreen">) {
  const translate = useTranslate();
  const client = useQueryClient();
  // The badges serve only as a fallback for the badge id in `redeem`, so they are not fetched when
  // the route already brings one.
  const badges = useGetBadgeListRedeem({ disabled: !!badgeId });
  const { name, redeem_point: point, valid_until, expire_day, redeem_type } = item;
  // This decides only which terms stand at the end of the page; a coupon is redeemed by the same
  // request as other items.
  const isCoupon = coupon || redeem_type === "trelis_voucher" || redeem_type === "coupon";
  // The stock may be a number or a numeric string, so the button converts it before comparing: "0"
  // disables it and "3" does not. An undefined stock means that no limit is known and leaves the
  // button enabled, whereas null converts to 0 and disables it.
  const { current_stock: stock, logo } = company;

  // The draft names the item and the company together, because the request depends on both.
  const redemption = useRedemption({
    kind: "item",
    draft: [item.id, company.company_id],
    name,
    point,
    async redeem(key) {
      // The badge from the route wins over the first one of the loaded list.
      const badge_id = badgeId ?? badges.data?.[0]?.id;
      const { company_id } = company;
      const answer = await RewardApi.redeemReward({ rewardId: item.id, badge_id, company_id }, key);
      // Reached only if the request succeeded, as a failure throws above. The key without a badge
      // matches the lists of all badges. The refetch is not awaited, so it does not delay the next
      // screen.
      void client.invalidateQueries({ queryKey: rewardKeys.items() });
      return answer;
    },
    // With an id the new redemption can be opened directly; without one the history is the nearest
    // place to find it.
    onDone({ id }) {
      if (id) navigation.navigate("ItemRedemptionDetailScreen", { rewardId: id, backToHome: true });
      else navigation.navigate("RewardHistoryScreen", { backHome: true });
    },
  });

  // The logo hangs over the lower edge of the picture by half its height, so the company's block
  // gets extra padding on top when there is a logo. Without that padding, the logo would cover the
  // company's name. Further down, a fixed end date takes precedence over a number of days, and the
  // days are hidden when they are missing, 0 or "0": "30" is shown, "0" is not.
  return (
    <OfferPage
      picture={item.image}
      overlay={
        logo && (
          <NetworkFastImage
            source={{ uri: logo, width: 80 }}
            contentFit="cover"
            className="absolute -bottom-10 left-4 size-20 rounded-full border-4 border-background bg-card"
          />
        )
      }
      terms={isCoupon ? "coupon" : "item"}
      footer={
        <>
          <BottomBar>
            <Button
              title="redeem_now"
              tone="brand"
              disabled={(stock !== undefined && Number(stock) <= 0) || redemption.isOpen}
              onPress={redemption.ask}
            />
          </BottomBar>
          <RedemptionDialogs
            redemption={redemption}
            question={{
              icon: <DialogPicture source={{ uri: item.image }} />,
              title: translate("msg_confirm_redeem_point_to_x", { x: `"${name}"`, point }),
              action: "redeem_now",
            }}
          />
        </>
      }
    >
      {company.company_name && (
        <View className="border-b border-border pb-4" style={logo ? { paddingTop: 36 } : undefined}>
          <PickupPlace place={company} />
        </View>
      )}
      <PointsPill point={point} />
      <View className="gap-1">
        <TextProximaSoft role="heading" fontSize={20} className="font-bold">
          {name}
        </TextProximaSoft>
        {item.description && (
          <TextSmartBold text={item.description} className="text-muted-foreground" />
        )}
      </View>
      <View className="flex-row flex-wrap justify-between gap-3 rounded-xl border border-dashed border-muted-foreground/50 p-3">
        <TextProximaSoft className="text-info">
          {valid_until ? (
            <>
              <TextProximaSoft code="valid_until" />: {valid_until}
            </>
          ) : (
            !!Number(expire_day) && (
              <>
                <TextProximaSoft code="valid_for" />: {expire_day} <TextProximaSoft code="day_s" />
              </>
            )
          )}
        </TextProximaSoft>
        {company.display_stock != null && (
          <TextProximaSoft>
            <TextProximaSoft className="font-bold">{stock ?? 0}</TextProximaSoft>{" "}
            <TextProximaSoft code="in_stock" className="text-muted-foreground" />
          </TextProximaSoft>
        )}
      </View>
    </OfferPage>
  );
}
