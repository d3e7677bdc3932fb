/*
 * Draws a block's translated title in capitals and, if a handler is given, a button beside it that
 * leads to the whole list. The title may shrink, so a long one leaves room for the button.
 */
import { View } from "react-native";

import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";

interface Props {
  /** A translation key. */
  title: string;
  /**
   * Without it there is no button at all, rather than a disabled one.
   */
  onShowAllPress?(): void;
}

/** Above a block of a service's home. */
export const BlockTitle = ({ title, onShowAllPress }: Props) => (
  <View className="mx-auto w-full max-w-2xl flex-row items-center justify-between gap-3 px-[15px]">
    <TextProximaSoft role="heading" className="shrink text-base font-bold">
      <TextI18n code={title} textTransform="uppercase" />
    </TextProximaSoft>
    {onShowAllPress && (
      <TouchableOpacity
        role="button"
        hitSlop={{ top: 15, right: 10, bottom: 15, left: 15 }}
        onPress={onShowAllPress}
      >
        <TextProximaSoft className="text-sm font-medium text-info">
          <TextI18n code="show_all" textTransform="uppercase" />
        </TextProximaSoft>
      </TouchableOpacity>
    )}
  </View>
);
