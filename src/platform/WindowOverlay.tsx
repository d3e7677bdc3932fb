import { Fragment } from "react";
import { Platform } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

/** Keeps its content above everything, also above the modal screens that an iPhone draws apart. */
export const WindowOverlay = Platform.OS === "ios" ? FullWindowOverlay : Fragment;
