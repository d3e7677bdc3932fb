import { View } from "react-native";

import { Spinner } from "../layout/tinted";
import { Icon } from "../pictures/Icon";

/** Lies on the still picture of a video. */
export const PlayMark = ({ isLoading }: { isLoading?: boolean }) => (
  <View className="size-[50px] items-center justify-center rounded-xl bg-white/85">
    {isLoading ? (
      <Spinner className="text-black" />
    ) : (
      <Icon set="Ionicons" name="play" size={24} className="text-black" />
    )}
  </View>
);
