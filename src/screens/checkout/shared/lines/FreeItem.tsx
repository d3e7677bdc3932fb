/*
 * Draws a promotion's gift as a row with its title, name, quantity, choices and price. The same
 * content serves two uses: with onPress the row is a check box whose state the parent keeps, and
 * without it a plain row that only informs.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";
import type { FreeItemPromotion } from "@/screens/store/shared/estimation";

interface Props {
  item: FreeItemPromotion;
  /**
   * Only shows when onPress is given, as the check box is the one part that reflects it.
   */
  isActive?: boolean;
  /** With it the row has a check box. */
  onPress?(): void;
}

/** An item that comes with an order for nothing. */
export function FreeItem({ item: promotion, isActive = false, onPress }: Props) {
  const { locale } = useLocale();
  const { item, free_promotion_title } = promotion;
  // An add-on comes either as a bare text or as an object with a name. Without a list this is
  // undefined, which the next step replaces with an empty one.
  const addOns = item.attributes?.map((addOn) => (typeof addOn === "string" ? addOn : addOn.name));
  // Nameless parts drop out: option "Large" with "Ice" and an add-on without a name gives "Large /
  // Ice".
  const choices = [item.option?.name, ...(addOns ?? [])].filter(Boolean).join(" / ");
  const content = (
    <>
      {onPress && (
        <Icon
          set="Ionicons"
          name={isActive ? "checkbox" : "square-outline"}
          size={24}
          className={isActive ? "text-brand" : "text-muted-foreground"}
        />
      )}
      <View className="min-w-0 flex-1">
        <TextProximaSoft className="font-bold text-brand">{free_promotion_title}</TextProximaSoft>
        <TextProximaSoft numberOfLines={3}>
          {`${AppUtils.getLocaleField(item, "name", locale, item.name_en) ?? ""} x${item.qty ?? 1}`}
        </TextProximaSoft>
        {!!choices && (
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {choices}
          </TextProximaSoft>
        )}
      </View>
      <View className="max-w-24">
        <FitText fontSize={14} className="text-destructive">{`$${item.price ?? 0}`}</FitText>
      </View>
    </>
  );
  const classes = "flex-row items-center gap-3 border-t border-border py-3";
  // A row that can't be pressed must not announce itself as a check box, so it is a plain view.
  return onPress ? (
    <TouchableOpacity
      role="checkbox"
      aria-checked={isActive}
      className={cn("min-h-14", classes)}
      onPress={onPress}
    >
      {content}
    </TouchableOpacity>
  ) : (
    <View className={classes}>{content}</View>
  );
}
