import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { CardAmount } from "./CardFact";
import { GiftPicture } from "./GiftPicture";
import type { GiftCard } from "./PrizeApi";

interface Props {
  data: GiftCard;
  onPress(): void;
}

export const GiftCardListItem = ({ data, onPress }: Props) => (
  <TouchableOpacity
    role="button"
    className="mx-4 mb-4 gap-2 rounded-xl border border-border bg-card p-3.5"
    onPress={onPress}
  >
    <GiftPicture image={data.image} />
    {data.name && (
      <TextProximaSoft fontSize={16} className="font-bold">
        {data.name}
      </TextProximaSoft>
    )}
    {data.description && (
      <TextProximaSoft fontSize="small" numberOfLines={1} className="text-muted-foreground">
        {data.description}
      </TextProximaSoft>
    )}
    {data.expired && <Expiry text={data.expired} />}
    <View className="flex-row flex-wrap gap-2">
      <CardAmount label="amount" value={data.amount} />
      <CardAmount label="used" value={data.used} />
      <CardAmount label="remain" value={data.remain} />
    </View>
  </TouchableOpacity>
);

export const Expiry = ({ text }: { text: string }) => (
  <LabelledText label="expire" value={text} fontSize="small" className="text-brand" />
);
