/*
 * Draws one coupon as a card and decides what a press does. A coupon of type "reward" goes through
 * the store choice to the item detail, with the company that was found; the others open the coupon
 * detail directly. The sheet is rendered beside the card and shows once the choice opens it.
 */
import { useNavigation } from "@react-navigation/native";

import { entriesOf } from "@/core/api/answers";
import type { CouponReward, RedeemCompany } from "@/core/api/rewards";
import { numberOrZero } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";

import { OfferFact, OfferCard } from "./OfferCard";
import { SelectRedeemStoreModal } from "./SelectRedeemStoreModal";
import { useStoreChoice } from "./useStoreChoice";

/** A coupon for points: a code, or something to collect at a company. */
export function CouponListItem({ data, badgeId }: { data: CouponReward; badgeId?: Id }) {
  const navigation = useNavigation();
  // This stock is only displayed; whether the card can be pressed depends on current_stock.
  const { dispay_stock: stock, valid_until, period, usage } = data;
  const companies = entriesOf(data.companies);
  // Only these coupons need a company, so an empty list of companies disables them and not the
  // others.
  const isCollected = data.redeem_type === "reward";
  // Gives the coupon the shape of an item: point is copied to redeem_point, and a period of "30
  // Day" gives an expire_day of "30".
  const { start, chooser } = useStoreChoice(companies, (company: RedeemCompany) =>
    navigation.navigate("RedeemToItemDetailScreen", {
      item: { ...data, redeem_point: data.point, expire_day: period?.split(" ")[0] },
      company,
      badgeId,
      coupon: true,
    }),
  );
  return (
    <>
      <OfferCard
        picture={{ uri: data.image, width: 72 }}
        name={data.name}
        point={data.point}
        disabled={!numberOrZero(data.current_stock) || (isCollected && !companies.length)}
        onPress={() =>
          isCollected ? start() : navigation.navigate("RedeemToCouponDetailScreen", { data })
        }
      >
        {stock != null && <OfferFact label="available">{stock}</OfferFact>}
        {valid_until ? (
          <OfferFact label="valid_until">{valid_until}</OfferFact>
        ) : (
          period && period !== "0 Day" && <OfferFact label="valid_for">{period}</OfferFact>
        )}
        {usage && <OfferFact label="usage">{usage}</OfferFact>}
      </OfferCard>
      <SelectRedeemStoreModal {...chooser} kind="coupon" data={data} companies={companies} />
    </>
  );
}
