import { type ReactElement, useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { FreeItemPromotion } from "@/screens/store/shared/estimation";

import { FreeItem } from "./FreeItem";
import { sameOffer } from "./sameOffer";

interface Group {
  /** The store that gives them, where there are several. */
  header?: ReactElement;
  offers: FreeItemPromotion[];
}

interface Props {
  isVisible: boolean;
  groups: Group[];
  /** "Yes" can also stand for none of them. */
  allowsNone?: boolean;
  /** The server's heading. */
  autoAddFreeIteText?: string | null;
  /** What was taken of each group. */
  onSelectFreeItem(items: FreeItemPromotion[][]): void;
  /** The person wants none. */
  onClose(): void;
}

/** Asks which of the offered items the order takes. Only an answer closes it. */
export const FreeItemModal = ({ isVisible, ...props }: Props) => (
  <BackdropModal visible={isVisible} className="p-6">
    {/* Other offers are another question, in which all of them are taken at first. */}
    <Question key={JSON.stringify(props.groups.map(({ offers }) => offers))} {...props} />
  </BackdropModal>
);

const toggle = (selected: FreeItemPromotion[], offer: FreeItemPromotion) =>
  selected.some(sameOffer(offer))
    ? selected.filter((other) => !sameOffer(offer)(other))
    : [...selected, offer];

function Question({
  groups,
  allowsNone = false,
  autoAddFreeIteText,
  onSelectFreeItem,
  onClose,
}: Omit<Props, "isVisible">) {
  const [selected, setSelected] = useState(() => groups.map(({ offers }) => offers));
  return (
    <View className="max-h-full gap-3 rounded-2xl border border-border bg-popover p-5">
      {!!autoAddFreeIteText && (
        <TextProximaSoft role="heading" fontSize={16} className="font-bold">
          {autoAddFreeIteText}
        </TextProximaSoft>
      )}
      <ScrollView className="shrink grow-0">
        {groups.map(({ header, offers }, place) => (
          <View key={place} className={header && "pt-3 pb-1"}>
            {header && <View className="pb-3">{header}</View>}
            {offers.map((offer) => (
              <FreeItem
                key={`${offer.item.id}-${offer.free_promotion_id}`}
                item={offer}
                isActive={selected[place]?.some(sameOffer(offer))}
                onPress={() =>
                  setSelected(
                    selected.map((own, index) => (index === place ? toggle(own, offer) : own)),
                  )
                }
              />
            ))}
          </View>
        ))}
      </ScrollView>
      <View className="flex-row gap-3">
        <Button title="no" tone="outline" className="flex-1" onPress={onClose} />
        <Button
          title="yes"
          tone="brand"
          className="flex-1"
          disabled={!allowsNone && !selected.flat().length}
          onPress={() => onSelectFreeItem(selected)}
        />
      </View>
    </View>
  );
}
