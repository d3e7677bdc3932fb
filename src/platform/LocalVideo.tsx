import { useVideoPlayer, VideoView } from "expo-video";
import type { StyleProp, ViewStyle } from "react-native";

/** Plays a video of the phone's when its person starts it. The package works in the browser too. */
export const LocalVideo = ({ uri, style }: { uri: string; style?: StyleProp<ViewStyle> }) => (
  <VideoView player={useVideoPlayer(uri)} nativeControls contentFit="cover" style={style} />
);
