import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** What is special about a voucher, in a few words each. */
export const Badges = ({ texts }: { texts?: string[] | null }) =>
  !!texts?.length && (
    <View className="flex-row flex-wrap gap-1.5">
      {texts.filter(Boolean).map((text) => (
        <View key={text} className="rounded-full bg-brand px-2.5 py-0.5">
          <TextProximaSoft fontSize="small" className="text-brand-foreground">
            {text}
          </TextProximaSoft>
        </View>
      ))}
    </View>
  );
