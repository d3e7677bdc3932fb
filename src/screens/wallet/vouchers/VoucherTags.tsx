import { View } from "react-native";

import { Tag } from "@/components/text/Tag";

/** What is special about a voucher, in a few words each. */
export const VoucherTags = ({ texts }: { texts?: string[] | null }) =>
  !!texts?.length && (
    <View className="flex-row flex-wrap gap-1.5">
      {texts.filter(Boolean).map((text) => (
        <Tag key={text} tone="brand" text={text} />
      ))}
    </View>
  );
