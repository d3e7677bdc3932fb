/*
 * Draws one reward item as an offer card and sends a press through the store choice to the detail
 * screen. A single company is taken at once; with several the sheet asks first. The badge id isn't
 * used here, only passed along.
 */
import { useNavigation } from "@react-navigation/native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";
import type { RewardItemRecord } from "@/core/api/rewards";
import { isNonZero, numberOrZero } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";

import { OfferFact, OfferCard } from "./OfferCard";
import { SelectRedeemStoreModal } from "./SelectRedeemStoreModal";
import { useStoreChoice } from "./useStoreChoice";

/** A thing for points, which is collected at a company. */
export function RedeemToItemListItem({ item, badgeId }: { item: RewardItemRecord; badgeId?: Id }) {
  const navigation = useNavigation();
  // Without a company the card is disabled, since a press would open a sheet with nothing to
  // choose.
  const companies = entriesOf(item.companies);
  // The detail screen gets the item as it is, while the sheet needs its price under the name
  // point.
  const { start, chooser } = useStoreChoice(companies, (company) =>
    navigation.navigate("RedeemToItemDetailScreen", { item, company, badgeId }),
  );
  return (
    <>
      <OfferCard
        picture={{ uri: item.image }}
        name={item.name}
        description={item.description}
        point={item.redeem_point}
        disabled={!numberOrZero(item.current_stock) || !companies.length}
        onPress={start}
      >
        {isNonZero(item.display_stock) && (
          <OfferFact label="available">
            {item.display_stock} <TextProximaSoft code="in_stock" />
          </OfferFact>
        )}
      </OfferCard>
      <SelectRedeemStoreModal
        {...chooser}
        kind="items"
        data={{ ...item, point: item.redeem_point }}
        companies={companies}
      />
    </>
  );
}
