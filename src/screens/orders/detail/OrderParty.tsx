/*
 * Draws one party of an order as a row with an icon, a text column and room for something on the
 * right. A missing name or place takes up no line.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  icon: IconName<"Ionicons">;
  name?: string | null;
  place?: string | null;
  /**
   * Stands outside the text column, which shrinks to leave it room.
   */
  right?: ReactNode;
  /**
   * Goes inside the text column, below the place, as the delivery instruction does.
   */
  children?: ReactNode;
}

/** Where an order comes from, or where it goes. */
export const OrderParty = ({ icon, name, place, right, children }: Props) => (
  <View className="flex-row items-center gap-3 p-4">
    <Icon set="Ionicons" name={icon} size={22} className="text-brand" />
    <View className="min-w-0 flex-1 gap-0.5">
      {!!name && <TextProximaSoft className="font-bold">{name}</TextProximaSoft>}
      {!!place && <TextProximaSoft className="text-muted-foreground">{place}</TextProximaSoft>}
      {children}
    </View>
    {right}
  </View>
);
