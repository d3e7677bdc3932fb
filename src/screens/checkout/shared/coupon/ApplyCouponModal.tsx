/*
 * Lets the person take a coupon from the offered list or find one by its code. The typed text goes
 * to useCouponCheck, whose result replaces the offers in the same list, so both kinds are picked
 * in the same way. Picking one hands it to the parent and closes the sheet.
 */
import { View } from "react-native";

import { Input } from "@/components/fields/Input";
import { Spinner } from "@/components/layout/tinted";
import { Sheet } from "@/components/overlays/Sheet";
import { useSheetState } from "@/components/overlays/useSheetState";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";
import type { Coupon } from "@/screens/store/shared/estimation";

import { CouponItem } from "./CouponItem";
import { useCouponCheck } from "./useCouponCheck";

interface Props {
  visible: boolean;
  serviceId: Id;
  store?: StoreRecord;
  totalOrder?: number;
  itemIds?: Id[];
  deliveryMethod?: string;
  /** What the estimate offers. */
  coupons?: Coupon[];
  onSelected(coupon: Coupon): void;
  onRequestClose(): void;
}

/** The sheet in which the person picks a coupon, or types the code of one. */
export function ApplyCouponModal({ visible, onRequestClose, ...props }: Props) {
  const translate = useTranslate();
  return (
    <Sheet
      open={visible}
      label={translate("apply_coupon_code")}
      snapPoints={["100%"]}
      onClose={onRequestClose}
    >
      <SheetTitle title="apply_coupon_code" />
      <Coupons {...props} close={onRequestClose} />
    </Sheet>
  );
}

/**
 * The sheet's content, apart from the frame, so that the typed code and its check live inside the
 * sheet.
 */
function Coupons({
  serviceId,
  store,
  totalOrder,
  itemIds = [],
  deliveryMethod,
  coupons = [],
  onSelected,
  close,
}: Omit<Props, "visible" | "onRequestClose"> & { close(): void }) {
  const [code, setCode] = useSheetState("code", "");
  // The hook compares the order as JSON text. The new empty array that `itemIds` defaults to on a
  // render therefore doesn't start another check.
  const { found, message, isBusy } = useCouponCheck(code, {
    serviceId,
    storeId: store?.store_id,
    total: totalOrder,
    items: itemIds,
    delivery_method: deliveryMethod,
  });
  // One typed character is enough to hide the offers. Typing "ab" into an empty field leaves the
  // list bare, because the check only asks from three characters on.
  const shown = code ? (found ? [found] : []) : coupons;
  return (
    <View className="gap-3 px-4">
      <Input
        value={code}
        onChangeText={setCode}
        placeholder="Enter Coupon Code"
        maxLenght={30}
        autoCapitalize="none"
        autoCorrect={false}
        wrapperStyle={{ margin: 0 }}
      />
      {shown.map((coupon) => (
        <CouponItem
          key={coupon.code}
          data={coupon}
          onPress={() => {
            // The parent gets the whole coupon, not just its code.
            onSelected(coupon);
            close();
          }}
        />
      ))}
      {!!code && !found && !!message && (
        <TextProximaSoft role="alert" className="py-6 text-center text-muted-foreground">
          {message}
        </TextProximaSoft>
      )}
      {isBusy && <Spinner className="p-4" />}
    </View>
  );
}
