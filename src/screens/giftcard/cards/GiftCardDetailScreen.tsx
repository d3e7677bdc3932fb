/*
 * Shows one gift card from the route's params, with the items it can be spent on below. The card's
 * picture, texts, sums and scopes are handed to the item list as its header, so card and items
 * form one list. Nothing about the card is loaded here; only its link_item leads to more data.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { ScreenProps } from "@/core/navigation";

import { CardScope } from "./CardScope";
import { EligibleItemList } from "./EligibleItemList";
import { GiftPicture } from "./GiftPicture";
import { Heading } from "./Heading";
import type { GiftCard } from "./PrizeApi";

/**
 * A missing amount leaves just the dollar sign, while 0 is kept and gives "$ 0".
 */
const toDollars = (amount: GiftCard["amount"]) => `$ ${amount ?? ""}`;

/** One of the person's cards, and what it can be spent on. */
export default function GiftCardDetailScreen({
  route: {
    params: { data: card },
  },
}: ScreenProps<"GiftCardDetailScreen">) {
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
            <Heading code="summary" />
            <View className="rounded-xl border border-border px-4">
              <Row label="amount" value={toDollars(card.amount)} isFirst />
              <Row label="used" value={toDollars(card.used)} />
              <Row label="remain" value={toDollars(card.remain)} />
              {card.expired && <Row label="expire" value={card.expired} />}
            </View>
            <CardScope heading="services" names={card.services} />
            <CardScope heading="stores" names={card.stores} />
          </>
        }
      />
    </View>
  );
}

interface RowProps {
  /**
   * A translation key, looked up by the text component, whereas the value is printed as it stands.
   */
  label: TranslationKey;
  value: string;
  /**
   * Leaves out the line above the row, which would otherwise double the border of the box. The
   * expiry row comes last and may be absent, so the lines hang on the top edge and not the bottom
   * one.
   */
  isFirst?: boolean;
}

const Row = ({ label, value, isFirst }: RowProps) => (
  <View
    className={`flex-row justify-between gap-3 py-3 ${isFirst ? "" : "border-t border-border"}`}
  >
    <TextProximaSoft code={label} />
    <TextProximaSoft className="font-bold">{value}</TextProximaSoft>
  </View>
);
