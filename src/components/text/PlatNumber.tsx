import { View } from "react-native";

import { BaseTheme } from "../theme/BaseTheme";
import { TextProximaSoft } from "./TextProximaSoft";

/** A vehicle's number plate. */
export const PlatNumber = ({ platnumber, size }: { platnumber?: string; size?: "small" }) =>
  size === "small" ? (
    <View className="self-start rounded-[4px] border border-border bg-accent p-1.5">
      <TextProximaSoft fontSize={12} fontWeight="bold">
        {platnumber}
      </TextProximaSoft>
    </View>
  ) : (
    <View className="h-[35px] w-[110px] items-center justify-center rounded-md border border-border bg-accent">
      <TextProximaSoft fontSize={15} fontWeight="bold">
        {platnumber}
      </TextProximaSoft>
      <View
        className="mt-[3px] h-0.5 w-[70px]"
        style={{ backgroundColor: BaseTheme.colors.blue }}
      />
    </View>
  );
