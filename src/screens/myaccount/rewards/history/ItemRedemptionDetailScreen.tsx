/*
 * Loads one redemption by its id and shows how to collect it. The screen owns the query and asks
 * again on refocus and on a push message, while RedeemedItem only draws what the query gives. From
 * there the redemption goes on to the instruction, the pickup place and the courier section, and
 * the code goes to a white card of its own. Only the id comes with the route, so status and trip
 * are those of the latest answer and not of the list that led here.
 */
import { ScrollView, View } from "react-native";

import { CopyButton } from "@/components/buttons/CopyButton";
import { QueryView } from "@/components/lists/QueryView";
import { QrCode } from "@/components/pictures/QrCode";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { RedeemHistoryEntry, RedemptionExpressTrip } from "@/core/api/rewards";
import type { ScreenProps } from "@/core/navigation";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";

import { CoverPicture } from "../parts/CoverPicture";
import { PickupPlace } from "../parts/PickupPlace";
import { useMyRewardDetail } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";
import { CourierSection } from "./CourierSection";
import { isCollectable } from "./isCollectable";
import { RedeemInstruction } from "./RedeemInstruction";
import { useBackToHub } from "./useBackToHub";

/** A redeemed item: the code that collects it, where, and who could fetch it. */
export default function ItemRedemptionDetailScreen({
  route: {
    params: { rewardId, backToHome },
  },
}: ScreenProps<"ItemRedemptionDetailScreen">) {
  useBackToHub(backToHome);
  const redemption = useMyRewardDetail(rewardId);
  // One function serves both the refocus hook and the push listener. The void drops the promise,
  // so neither caller has to handle a result.
  const refetch = () => void redemption.refetch();
  useScreenRefocus(refetch);
  // A push tells that the store has handed it out, or what the courier does.
  useFirebaseMessagingListener({ onMessage: refetch });
  // The answer has two parts: data is the redemption, and express is its courier trip, which may
  // be missing.
  return (
    <View className="flex-1 bg-background">
      <QueryView query={redemption}>
        {({ data, express }) => <RedeemedItem redemption={data} trip={express} />}
      </QueryView>
    </View>
  );
}

interface Props {
  redemption: RedeemHistoryEntry;
  trip?: RedemptionExpressTrip | null;
}

/**
 * Reads the nested reward for the item itself, and the redemption for the company and the
 * instruction. Without a reward the fields are undefined, so the description, the tag, the copy
 * button and the QR code drop out instead of failing.
 */
function RedeemedItem({ redemption, trip }: Props) {
  const { image, name, description, status, status_label, code, redeem_type } =
    redemption.redeem?.reward ?? {};
  // Lower case serves the tone alone: with status "PENDING" and status_label "Waiting", the tag
  // reads "Waiting" in the warning tone. The raw status is what isCollectable gets further down.
  const state = status?.toLowerCase();
  // The type of the reward switches two parts off: one kind of voucher has no QR code, and a
  // coupon has no courier section. A missing type passes both tests, so both parts can show. The
  // code itself can still be copied for the voucher without a picture.
  return (
    <ScrollView contentContainerClassName="pb-8">
      <CoverPicture uri={image} />
      <View className="gap-5 p-4">
        <View className="gap-2">
          <TextProximaSoft role="heading" fontSize={20} className="font-bold">
            {name}
          </TextProximaSoft>
          {description && <TextSmartBold text={description} className="text-muted-foreground" />}
          {(status_label || status) && (
            <Tag
              tone={state === "pending" ? "warning" : "plain"}
              text={status_label || status || ""}
            />
          )}
        </View>
        <RedeemInstruction data={redemption} />
        {redemption.company_name && (
          <View className="gap-2">
            <TextProximaSoft code="pickup_address" className="text-muted-foreground" />
            <PickupPlace place={redemption} />
          </View>
        )}
        <ClaimCode code={code} hasPicture={redeem_type !== "trelis_voucher"} />
        {redeem_type !== "coupon" && (
          <CourierSection
            redemption={redemption}
            trip={trip}
            isCollectable={isCollectable(status)}
          />
        )}
      </View>
    </ScrollView>
  );
}

/** White in every theme, for the scanner at the counter. */
const ClaimCode = ({ code, hasPicture }: { code?: string | null; hasPicture: boolean }) => (
  <View className="min-h-24 flex-row items-center gap-3 rounded-2xl border border-border bg-white p-4">
    <View className="flex-1">
      <TextProximaSoft code="code" className="text-neutral-600" />
      <View className="flex-row items-center">
        <TextProximaSoft selectable fontSize={20} className="shrink font-bold text-black">
          {code}
        </TextProximaSoft>
        {code && <CopyButton value={code} size={16} iconClassName="text-black" />}
      </View>
    </View>
    {code && hasPicture && <QrCode value={code} size={90} color={BaseTheme.colors.primary} />}
  </View>
);
