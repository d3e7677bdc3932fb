import { useRef } from "react";
import type { View } from "react-native";

/** Phones animate a new screen by themselves. */
export const useEntrance = () => useRef<View>(null);
