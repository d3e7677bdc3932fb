/*
 * Offers the predefined tips in a sheet and reports the chosen amount to its owner. The mark on
 * the chosen amount is the sheet's own state, while the owner's amount is set through a callback,
 * so both are updated together on each press. An amount of 0 stands for no tip in both places.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetHeader } from "@/components/overlays/SheetHeader";
import { useSheetState } from "@/components/overlays/useSheetState";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextTranslator } from "@/components/text/TextTranslator";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { TipOffer } from "../shared/estimate";

interface Props {
  tipPredefined?: TipOffer | null;
  onCloseTipModal(): void;
  setSelectTip(amount: number): void;
}

/**
 * The content is a component of its own inside the sheet, so the hooks that hold the choice belong
 * to that content and not to this wrapper.
 */
export function TipSheet({ open, ...props }: Props & { open: boolean }) {
  const translate = useTranslate();
  return (
    <Sheet open={open} label={translate("tip")} onClose={props.onCloseTipModal}>
      <TaxiDriverTip {...props} />
    </Sheet>
  );
}

/** The tips on offer. It opens without a choice, and each press counts at once. */
function TaxiDriverTip({ tipPredefined, onCloseTipModal, setSelectTip }: Props) {
  // Sizes the amounts four to a row: a content width of 390 leaves 328 after the 62 taken off,
  // which gives 82 each.
  const width = useContentWidth();
  const [tip, setTip] = useSheetState("tip", 0);
  // A press on the marked amount arrives here as 0. With 5 marked, pressing 5 again takes the tip
  // away, and pressing 10 replaces it.
  const choose = (amount: number) => {
    setTip(amount);
    setSelectTip(amount);
  };
  return (
    <View className="gap-1">
      <SheetHeader>
        <TextTranslator
          item={tipPredefined}
          prefix="title"
          fontSize={18}
          className="min-w-0 flex-1 font-bold"
        />
        <DoneButton
          onPress={() => {
            // The amount is reported once more on closing. If nothing is marked, that is 0.
            onCloseTipModal();
            setSelectTip(tip);
          }}
        />
      </SheetHeader>
      <TextTranslator
        item={tipPredefined}
        prefix="description"
        fontSize="small"
        className="px-4 text-muted-foreground"
      />
      <View className="flex-row flex-wrap gap-2.5 px-4 pt-2">
        {tipPredefined?.items?.map((amount) => (
          <TouchableOpacity
            key={amount}
            role="radio"
            aria-checked={amount === tip}
            className={cn(
              "h-11 items-center justify-center rounded-md",
              amount === tip ? "bg-brand" : "bg-accent",
            )}
            style={{ width: (width - 62) / 4 }}
            onPress={() => choose(amount === tip ? 0 : amount)}
          >
            <TextProximaSoft className={cn("font-bold", amount === tip && "text-white")}>
              {`$ ${amount}`}
            </TextProximaSoft>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

export const DoneButton = ({ onPress }: { onPress(): void }) => (
  <TouchableOpacity role="button" className="min-h-11 justify-center px-1" onPress={onPress}>
    <TextProximaSoft code="done" fontSize={16} className="font-bold text-info" />
  </TouchableOpacity>
);
