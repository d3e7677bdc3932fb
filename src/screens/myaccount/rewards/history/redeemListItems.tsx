/*
 * Draws one entry of the redemption history as a `RedemptionCard`, with a component for each kind
 * of redemption. The kinds that have details read them from their own branch of `data.redeem`,
 * such as `reward` or `donation`, while points, company and creation date come from the entry
 * itself. An absent branch falls back to an empty object, so an incomplete entry gives a card with
 * gaps instead of throwing. The caller picks the component and supplies `onPress`, which is handed
 * on to the card where there is a detail screen to open.
 */
import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslations } from "@/core/i18n/useTranslations";

import { RedemptionFact, PointsSpent, RedemptionCard, type RowProps } from "./RedemptionCard";

/** Something that is collected at a company. */
export function RedeemListItemItem({ data, onPress }: RowProps) {
  const { name, redeem_type, status, expired_date } = data.redeem?.reward ?? {};
  // Lower-casing makes "Claimed" and "CLAIMED" count as well. A missing status gives undefined,
  // which leaves the item unclaimed.
  const isClaimed = status?.toLowerCase() === "claimed";
  // The tag has three outcomes: a fixed name for "trelis_voucher", the coupon label for "coupon",
  // and the item label for whatever else comes, a missing type included. On the left a claimed
  // item shows a check mark even if it has an expiry date, since the date no longer matters once
  // it is collected. An unclaimed one shows its date, or nothing if it has none.
  return (
    <RedemptionCard
      picture={{ uri: data.company_logo, width: 80 }}
      pictureSize={80}
      title={name}
      tag={{
        text:
          redeem_type === "trelis_voucher" ? (
            "Trelis Voucher"
          ) : (
            <TextProximaSoft code={redeem_type === "coupon" ? "coupon" : "item"} />
          ),
        className: "bg-purple-600",
      }}
      left={
        isClaimed ? (
          <Icon set="MaterialCommunityIcons" name="check-all" size={20} className="text-success" />
        ) : (
          expired_date && (
            <>
              <Icon set="Ionicons" name="calendar-outline" size={14} className="text-warning" />
              <RedemptionFact label="valid_until" className="text-warning">
                {expired_date}
              </RedemptionFact>
            </>
          )
        )
      }
      right={<PointsSpent point={data.point} />}
      onPress={onPress}
    >
      <TextProximaSoft className="text-muted-foreground">{data.company_name}</TextProximaSoft>
    </RedemptionCard>
  );
}

export function RedeemListItemDonation({ data, onPress }: RowProps) {
  // The texts come from the constant at the end of this module, not from the app's translation
  // codes that the other labels use.
  const { thanks } = useTranslations({ locales: thanksTexts });
  // The picture belongs to the donation, not to the company, unlike in the item row.
  const { image, name, amount } = data.redeem?.donation ?? {};
  // The dollar sign is put before the amount here, so an amount of 5 reaches the translation as
  // "$5" in `n`, with the donation's name as `x`. The thanks go into the card's footer, in a
  // dashed box of their own.
  return (
    <RedemptionCard
      picture={{ uri: image, width: 64 }}
      title={<TextProximaSoft code="n_donation_to_x" params={{ n: `$${amount ?? ""}`, x: name }} />}
      tag={{ text: <TextProximaSoft code="donation" />, className: "bg-info" }}
      hasRule={false}
      left={
        <>
          <Icon set="Ionicons" name="calendar-outline" size={14} className="text-success" />
          <RedemptionFact label="donation_date" className="text-success">
            {data.created_date}
          </RedemptionFact>
        </>
      }
      right={<PointsSpent point={data.point} />}
      onPress={onPress}
      footer={
        <View className="mt-3 rounded-xl border border-dashed border-muted-foreground/50 p-3">
          <TextProximaSoft className="text-center">{thanks}</TextProximaSoft>
        </View>
      }
    />
  );
}

export function RedeemListItemLuckyDraw({ data, onPress }: RowProps) {
  // The key has a hyphen, so it needs brackets, and the attempts are renamed to `count`.
  const { total_attempt: count, draw_date } = data.redeem?.["lucky-draw"] ?? {};
  // Comparing as a string treats the number 1 and the text "1" alike. Both give the singular
  // "n_entry_ticket"; 0, 2 or a missing count give the plural. The card carries two dates: when
  // the points were spent on the left, and when the draw takes place in its body.
  return (
    <RedemptionCard
      picture={Images.REWARD_LUCKY_DRAW}
      title={
        <TextProximaSoft
          code={String(count) === "1" ? "n_entry_ticket" : "n_entry_tickets"}
          params={{ n: count }}
        />
      }
      tag={{
        text: <TextProximaSoft code="lucky_draw" className="capitalize" />,
        className: "bg-success",
      }}
      left={
        <RedemptionFact label="date" className="text-warning">
          {data.created_date}
        </RedemptionFact>
      }
      right={<PointsSpent point={data.point} />}
      onPress={onPress}
    >
      <RedemptionFact label="draw_date" className="text-warning">
        {draw_date}
      </RedemptionFact>
    </RedemptionCard>
  );
}

export function RedeemListItemLuckyDrawWinner({ data, onPress }: RowProps) {
  // A prize is an entry of its own, with its own picture, name and validity, separate from the
  // tickets that were bought.
  const { image, name, valid } = data.redeem?.["lucky-draw-winner"] ?? {};
  // No `right` is passed, so a prize shows no points spent, in contrast to the other rows.
  return (
    <RedemptionCard
      picture={{ uri: image, width: 80 }}
      title={name}
      tag={{
        text: <TextProximaSoft code="awarded" className="capitalize" />,
        className: "bg-success",
      }}
      left={
        <RedemptionFact label="valid_until" className="text-warning">
          {valid}
        </RedemptionFact>
      }
      onPress={onPress}
    />
  );
}

/** A redemption without a detail screen. */
export const RedeemListItemOther = ({ data }: RowProps) => (
  <RedemptionCard
    picture={{ uri: data.company_logo }}
    title={data.company_name}
    hasRule={false}
    left={
      <View>
        <TextProximaSoft code="date" className="text-muted-foreground" />
        <TextProximaSoft className="font-bold">{data.created_date}</TextProximaSoft>
      </View>
    }
    right={<PointsSpent point={data.point} />}
  />
);

/**
 * A `const` can't be read before its line has run. The donation row above reads it while
 * rendering, when the whole module has been evaluated; reading it at the top level further up
 * would throw.
 */
const thanksTexts = {
  thanks: {
    en: "Thank you for your donation!",
    km: "សូមអរគុណសម្រាប់ការបរិច្ចាគរបស់អ្នក!",
    fr: "Merci pour votre don !",
    id: "Terima kasih atas donasi Anda!",
    ja: "ご寄付ありがとうございます！",
    ko: "기부해 주셔서 감사합니다!",
    th: "ขอบคุณสำหรับการบริจาคของคุณ!",
    vi: "Cảm ơn bạn đã quyên góp!",
    zh: "感谢您的捐赠！",
  },
};
