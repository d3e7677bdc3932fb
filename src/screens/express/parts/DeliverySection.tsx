import type { PropsWithChildren } from "react";
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

/** One part of a delivery, under its heading. */
export const DeliverySection = ({
  title,
  children,
}: PropsWithChildren<{ title: TranslationKey }>) => (
  <View className="gap-2">
    <TextProximaSoft role="heading" code={title} fontSize={16} className="font-bold" />
    {children}
  </View>
);
