import { View } from "react-native";

import { CopyButton } from "@/components/buttons/CopyButton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** The code of a redeemed coupon. */
export const CodeToCopy = ({ code }: { code?: string | null }) => (
  <View className="shrink flex-row items-center">
    <TextProximaSoft className="shrink">
      <TextProximaSoft code="coupon" />:{" "}
      <TextProximaSoft selectable className="font-bold">
        {code}
      </TextProximaSoft>
    </TextProximaSoft>
    {code && <CopyButton value={code} size={16} />}
  </View>
);
