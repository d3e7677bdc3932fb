/*
 * Draws one plan as a card: name and price on top, then the description and a ticked row for each
 * feature, where the plan has them. The same content goes into a plain view or a touchable one,
 * depending on whether a press handler is given.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { VantraPlan } from "./VantraApi";

interface Props {
  plan: VantraPlan;
  /** Without it the card only tells. */
  onPress?(): void;
}

export const PlanCard = ({ plan, onPress }: Props) => {
  // Built before the wrapper is chosen, so that both forms of the card show the same details.
  const content = (
    <>
      <View className="flex-row items-start justify-between gap-3">
        <TextProximaSoft fontSize={18} className="flex-1">
          {plan.name}
        </TextProximaSoft>
        <Tag tone="brand" text={`$${plan.price}`} />
      </View>
      {plan.description && (
        <TextProximaSoft className="leading-relaxed text-muted-foreground">
          {plan.description}
        </TextProximaSoft>
      )}
      {plan.features?.map(({ name }) => (
        <View key={name} className="flex-row items-center gap-2">
          <Icon set="Ionicons" name="checkmark-circle" size={16} className="text-brand" />
          <TextProximaSoft className="flex-1">{name}</TextProximaSoft>
        </View>
      ))}
    </>
  );
  const look = "gap-3 rounded-2xl border border-border bg-card p-4";
  // Without a handler there is neither a button role nor a subscribe row, so a plan already bought
  // can be shown as plain information.
  if (!onPress) return <View className={look}>{content}</View>;
  return (
    <TouchableOpacity role="button" className={look} onPress={onPress}>
      {content}
      <View className="flex-row items-center justify-end gap-2">
        <TextProximaSoft
          code="subscribe"
          textTransform="uppercase"
          className="font-bold text-info"
        />
        <Icon set="Ionicons" name="arrow-forward-circle" size={20} className="text-info" />
      </View>
    </TouchableOpacity>
  );
};
