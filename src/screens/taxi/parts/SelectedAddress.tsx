import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /** A text, or a translation key such as "no_drop_off". */
  address?: string | null;
  /** The pickup, which can't be removed. */
  pickup?: boolean;
  numberOfLines?: number;
  isHideDeleteButton?: boolean;
  disabled?: boolean;
  /** Names the change, or shows that it is under way. */
  allowChange?: boolean;
  loading?: boolean;
  showArrow?: boolean;
  /** Of a drop-off that is still to be chosen. */
  required?: boolean;
  height?: number;
  onChangePress?(): void;
  onRemoveAddress?(): void;
}

/** Stands in for a drop-off that nobody has chosen. */
export const noDropOff = "select_drop_off";

/** An end of a ride in a line. */
export function SelectedAddress({
  address,
  pickup = false,
  numberOfLines = 1,
  isHideDeleteButton = false,
  disabled = false,
  allowChange = false,
  loading = false,
  showArrow = false,
  required = false,
  height,
  onChangePress,
  onRemoveAddress,
}: Props) {
  const translate = useTranslate();
  const isHint = address === noDropOff;
  const need = isHint && ` (${translate(required ? "required" : "optional").toLowerCase()})`;
  return (
    <View className="flex-row items-center">
      <TouchableOpacity
        role="button"
        disabled={disabled || !onChangePress}
        className="min-w-0 flex-1 flex-row items-center gap-2 pl-2"
        style={height ? { height } : { paddingVertical: 5 }}
        onPress={onChangePress}
      >
        <TextProximaSoft
          fontSize={14}
          numberOfLines={numberOfLines}
          className="min-w-0 flex-1 text-muted-foreground"
        >
          {address ? translate(address) : "..."}
          {need}
        </TextProximaSoft>
        {showArrow && (
          <Icon set="Feather" name="chevron-right" size={21} className="text-muted-foreground" />
        )}
        {allowChange &&
          (loading ? (
            <Spinner size="small" className="text-brand" />
          ) : (
            <TextProximaSoft code="change" fontSize={14} className="font-bold text-info" />
          ))}
      </TouchableOpacity>
      {!pickup && !isHideDeleteButton && !isHint && (
        <IconButton
          set="Ionicons"
          icon="close"
          label="remove"
          size={24}
          iconClassName="text-destructive"
          onPress={onRemoveAddress}
        />
      )}
    </View>
  );
}
