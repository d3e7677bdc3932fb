import BottomSheet, { BottomSheetScrollView, useBottomSheet } from "@gorhom/bottom-sheet";
import type { PropsWithChildren, Ref } from "react";
import { View } from "react-native";
import type { SharedValue } from "react-native-reanimated";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { SheetHandle } from "@/components/overlays/SheetHandle";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useTranslate } from "@/core/i18n/useTranslate";

export type { BottomSheetMethods as MapSheetHandle } from "@gorhom/bottom-sheet/lib/typescript/types";

type Props = PropsWithChildren<{
  ref?: Ref<BottomSheet>;
  /** In points, the lowest first. */
  snapPoints: number[];
  /** Follows the sheet from one height to the next while it moves: 0, 0.5, 1... */
  animatedIndex?: SharedValue<number>;
  /** Room at the end of the content for what lies over the sheet. */
  footerHeight?: number;
}>;

/** A sheet that always stands over the foot of a map, at one of its heights. */
export const MapSheet = ({ footerHeight = 0, children, ...props }: Props) => (
  <BottomSheet
    {...props}
    index={0}
    animateOnMount={false}
    enableDynamicSizing={false}
    accessible={false}
    accessibilityRole={null}
    accessibilityLabel={null}
    handleComponent={Handle}
    backgroundComponent={Background}
  >
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: footerHeight }}
    >
      {children}
    </BottomSheetScrollView>
  </BottomSheet>
);

/** A press lifts the sheet from its lowest height, and lowers it from any other. */
function Handle() {
  const translate = useTranslate();
  const { animatedIndex, snapToIndex } = useBottomSheet();
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("view_more")}
      onPress={() => snapToIndex(animatedIndex.get() === 0 ? 1 : 0)}
    >
      <SheetHandle />
    </TouchableOpacity>
  );
}

const Background = () => (
  <View
    className="absolute inset-0 rounded-t-2xl border-t border-border bg-popover"
    style={StyleHelper.shadow(8, 0.15)}
  />
);
