/*
 * Shows a prepared top-up in a sheet, with its amount, provider and fee, and waits for the person
 * to confirm or close. The parent owns both the open state and the purchase, and this component
 * only reports the choice.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { ListRow } from "@/components/lists/ListRow";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { formatPrice } from "@/core/utils/format";

import type { Purchase } from "./useTopUp";

interface Props {
  open: boolean;
  /**
   * May be missing, in which case the sheet has its title but no figures and no confirm button, so
   * nothing can be confirmed without a purchase.
   */
  purchase?: Purchase;
  /**
   * Pressing confirm does not call `onClose`, so the parent has to close the sheet itself.
   */
  onConfirm(): void;
  onClose(): void;
}

/** Shows what a top-up costs, before it is paid. */
export function ConfirmTopUp({ open, purchase, onConfirm, onClose }: Props) {
  const translate = useTranslate();
  // Amount and fee stand apart and no total is worked out. The amount is printed as it was given,
  // whereas the fee goes through `formatPrice`.
  return (
    <Sheet open={open} label={translate("topup_confirmation")} onClose={onClose}>
      <SheetTitle title="topup_confirmation" />
      {purchase && (
        <>
          <View className="items-center gap-1 py-4">
            <TextProximaSoft className="text-muted-foreground">
              {`${translate("topup_amount")}:`}
            </TextProximaSoft>
            <TextProximaSoft fontSize={34} className="font-bold text-destructive">
              {`$ ${purchase.amount}`}
            </TextProximaSoft>
          </View>
          <ListRow title="payment_method" right={purchase.provider.value} />
          <ListRow title="fee" right={`$ ${formatPrice(purchase.fee)}`} />
          <Button
            title="confirm"
            tone="brand"
            className="mx-4 mt-3"
            labelClassName="uppercase"
            onPress={onConfirm}
          />
        </>
      )}
    </Sheet>
  );
}
