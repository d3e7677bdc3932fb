import { useState } from "react";
import { ScrollView, View } from "react-native";

import { BackdropModal } from "@/components/BackdropModal";
import { Button } from "@/components/Button";
import { TextProximaSoft } from "@/components/TextProximaSoft";

import type { FreeItemPromotion } from "../estimation";
import { FreeItem } from "./FreeItem";
import { sameOffer } from "./sameOffer";

interface Props {
  isVisible: boolean;
  freeItems: FreeItemPromotion[];
  /** The server's heading. */
  autoAddFreeIteText?: string | null;
  onSelectFreeItem(items: FreeItemPromotion[]): void;
  /** The person wants none. */
  onClose(): void;
}

/** Asks which of the offered items the order takes. Only an answer closes it. */
export const FreeItemModal = ({ isVisible, ...props }: Props) => (
  <BackdropModal visible={isVisible} className="p-6">
    {/* Other offers are another question, in which all of them are taken at first. */}
    <Question key={JSON.stringify(props.freeItems)} {...props} />
  </BackdropModal>
);

function Question({
  freeItems,
  autoAddFreeIteText,
  onSelectFreeItem,
  onClose,
}: Omit<Props, "isVisible">) {
  const [selected, setSelected] = useState(freeItems);
  const toggle = (offer: FreeItemPromotion) =>
    setSelected(
      selected.some(sameOffer(offer))
        ? selected.filter((other) => !sameOffer(offer)(other))
        : [...selected, offer],
    );
  return (
    <View className="max-h-full gap-3 rounded-2xl border border-border bg-popover p-5">
      {!!autoAddFreeIteText && (
        <TextProximaSoft role="heading" fontSize={16} className="font-bold">
          {autoAddFreeIteText}
        </TextProximaSoft>
      )}
      <ScrollView className="shrink grow-0">
        {freeItems.map((offer) => (
          <FreeItem
            key={`${offer.item.id}-${offer.free_promotion_id}`}
            item={offer}
            isActive={selected.some(sameOffer(offer))}
            onPress={() => toggle(offer)}
          />
        ))}
      </ScrollView>
      <View className="flex-row gap-3">
        <Button title="no" tone="outline" isPill className="flex-1" onPress={onClose} />
        <Button
          title="yes"
          tone="brand"
          isPill
          className="flex-1"
          disabled={!selected.length}
          onPress={() => onSelectFreeItem(selected)}
        />
      </View>
    </View>
  );
}
