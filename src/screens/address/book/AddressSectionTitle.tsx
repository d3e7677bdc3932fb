import { View } from "react-native";

import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

/** A grey band with the title of what follows. */
export const AddressSectionTitle = ({ title }: { title: TranslationKey }) => (
  <View className="bg-card px-4 py-3">
    <TextProximaSoft role="heading" fontSize={16} fontWeight="500">
      <TextI18n code={title} />
    </TextProximaSoft>
  </View>
);
