/*
 * Shows one owned card above the items it can be spent on. The card arrives whole in the route
 * params, so its own details need no request here; its link_item is handed to EligibleItemList for
 * the items. Everything about the card is passed as that list's header, so picture, sums and scope
 * stand in one view with the items.
 */
import { View } from "react-native";

import { LabelledRow } from "@/components/text/LabelledRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import type { ScreenProps } from "@/core/navigation";

import { CardHeading } from "./CardHeading";
import { CardScope } from "./CardScope";
import { EligibleItemList } from "./EligibleItemList";
import { GiftPicture } from "./GiftPicture";
import type { GiftCard } from "./PrizeApi";

/**
 * Puts the sign before the amount as it came, without rounding: 25 gives "$ 25" and "12.50" gives
 * "$ 12.50".
 */
const toDollars = (amount: GiftCard["amount"]) => `$ ${amount ?? ""}`;

/** One of the person's cards, and what it can be spent on. */
export default function GiftCardDetailScreen({
  route: {
    params: { data: card },
  },
}: ScreenProps<"GiftCardDetailScreen">) {
  // Rows are drawn in this order, and each label doubles as the row's key, so labels must stay
  // unique. A card without an expiry date gets no "expire" row, since an empty value is skipped
  // below. The const assertion keeps the labels as literal types instead of plain strings.
  const summary = [
    ["amount", toDollars(card.amount)],
    ["used", toDollars(card.used)],
    ["remain", toDollars(card.remain)],
    ["expire", card.expired],
  ] as const;
  return (
    <View className="flex-1 bg-background">
      <EligibleItemList
        linkItem={card.link_item}
        header={
          <>
            <GiftPicture image={card.image} margin={16} />
            <TextProximaSoft role="heading" fontSize={20} className="font-bold">
              {card.name}
            </TextProximaSoft>
            {card.description && (
              <TextProximaSoft className="leading-relaxed text-muted-foreground">
                {card.description}
              </TextProximaSoft>
            )}
            <CardHeading code="summary" />
            <View className="rounded-xl border border-border px-4">
              {summary.map(
                ([label, value], index) =>
                  value && (
                    <LabelledRow
                      key={label}
                      isStrong
                      label={label}
                      value={value}
                      className={cn("py-3", index > 0 && "border-t border-border")}
                    />
                  ),
              )}
            </View>
            <CardScope heading="services" names={card.services} />
            <CardScope heading="stores" names={card.stores} />
          </>
        }
      />
    </View>
  );
}
