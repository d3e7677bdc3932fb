import { View } from "react-native";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { TextI18n } from "./TextI18n";
import { TextProximaSoft } from "./TextProximaSoft";

interface Props {
  /** A translation key. */
  title: string;
  onShowAllPress?(): void;
}

/** Above one of several blocks of a page. */
export const BlockTitle = ({ title, onShowAllPress }: Props) => (
  <View className="mx-auto w-full max-w-2xl flex-row items-center justify-between gap-3 px-[15px]">
    <TextProximaSoft role="heading" className="shrink text-base font-bold">
      <TextI18n code={title} textTransform="uppercase" />
    </TextProximaSoft>
    {onShowAllPress && <ShowAll onPress={onShowAllPress} />}
  </View>
);

/** Leads to all of what a block shows some of. */
export const ShowAll = ({ onPress }: { onPress(): void }) => (
  <TouchableOpacity
    role="button"
    hitSlop={{ top: 15, right: 10, bottom: 15, left: 15 }}
    onPress={onPress}
  >
    <TextProximaSoft className="text-sm font-medium text-info">
      <TextI18n code="show_all" textTransform="uppercase" />
    </TextProximaSoft>
  </TouchableOpacity>
);
