import type { PropsWithChildren } from "react";
import { View } from "react-native";

import { cn } from "@/core/cn";

import { KeyboardSticky } from "./KeyboardSticky";

/** What a screen ends with: its main button, above the phone's own bar and the keyboard. */
export const BottomBar = ({ children, className }: PropsWithChildren<{ className?: string }>) => (
  <KeyboardSticky className="border-t border-border bg-background">
    <View className={cn("gap-3 px-4 pt-3", className)}>{children}</View>
  </KeyboardSticky>
);
