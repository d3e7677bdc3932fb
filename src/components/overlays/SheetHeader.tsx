import { useBottomSheetInternal } from "@gorhom/bottom-sheet";
import type { PropsWithChildren } from "react";
import { View } from "react-native";

import { cn } from "@/core/cn";

/** The top of a sheet's or a dialog's content. It keeps clear of the cross that a `Sheet` has. */
export const SheetHeader = ({ className, children }: PropsWithChildren<{ className?: string }>) => (
  <View
    className={cn(
      "flex-row items-center gap-2 px-4",
      useBottomSheetInternal(true) && "pr-14",
      className,
    )}
  >
    {children}
  </View>
);
