import { View } from "react-native";

import { CopyButton } from "@/components/buttons/CopyButton";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** The code of a redeemed coupon. */
export const CodeToCopy = ({ code }: { code?: string | null }) => (
  <View className="shrink flex-row items-center">
    <LabelledText
      label="coupon"
      value={
        <TextProximaSoft selectable className="font-bold">
          {code}
        </TextProximaSoft>
      }
      className="shrink"
    />
    {code && <CopyButton value={code} size={16} />}
  </View>
);
