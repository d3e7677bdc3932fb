import type { ReactElement } from "react";
import { View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Spinner } from "../layout/tinted";
import { Icon } from "../pictures/Icon";
import { Pictogram, type PictogramSource } from "../pictures/Pictogram";
import { TextProximaSoft } from "../text/TextProximaSoft";

interface Props {
  icon?: PictogramSource;
  /** A translation key, or a text that shows as it is. */
  title: string | ReactElement;
  description?: string | ReactElement;
  /**
   * "chevron" for a row that leads to another screen, "circle" where the mark of the chosen one
   * would stand; any other text is muted.
   */
  right?: string | ReactElement;
  /** For one of several to choose from: whether it is the chosen one, which has a mark. */
  isChosen?: boolean;
  /** Shows a spinner in the icon's place, and takes no presses. */
  isBusy?: boolean;
  disabled?: boolean;
  /** Without it the row only tells. */
  onPress?(): void;
  className?: string;
}

export function ListRow({
  icon,
  title,
  description,
  right,
  isChosen,
  isBusy = false,
  disabled = false,
  onPress,
  className,
}: Props) {
  const translate = useTranslate();
  const toText = (text: string | ReactElement) =>
    typeof text === "string" ? translate(text) : text;

  const content = (
    <>
      {(icon || isBusy) && (
        <View className="w-6 items-center">
          {isBusy || !icon ? (
            <Spinner />
          ) : (
            <Pictogram source={icon} size={22} className="text-brand" />
          )}
        </View>
      )}
      <View className="min-w-0 flex-1">
        <TextProximaSoft fontSize="big">{toText(title)}</TextProximaSoft>
        {description && (
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {toText(description)}
          </TextProximaSoft>
        )}
      </View>
      {isChosen ? (
        <Icon set="Ionicons" name="checkmark-circle" size={22} className="text-brand" />
      ) : (
        <RowEnd>{right}</RowEnd>
      )}
    </>
  );
  const classes = cn("min-h-14 flex-row items-center gap-3.5 px-4 py-2", className);
  if (!onPress) return <View className={classes}>{content}</View>;
  return (
    <TouchableOpacity
      role={isChosen === undefined ? "button" : "radio"}
      aria-checked={isChosen}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      className={cn(classes, disabled && "opacity-50")}
      onPress={onPress}
    >
      {content}
    </TouchableOpacity>
  );
}

function RowEnd({ children: end }: { children: Props["right"] }) {
  const translate = useTranslate();
  const look = "text-muted-foreground";
  if (end === "chevron")
    return <Icon set="Ionicons" name="chevron-forward" size={18} className={look} />;
  if (end === "circle")
    return <Icon set="Ionicons" name="ellipse-outline" size={22} className={look} />;
  if (!end) return null;
  if (typeof end !== "string") return end;
  return (
    <TextProximaSoft className={`max-w-1/2 text-right ${look}`}>{translate(end)}</TextProximaSoft>
  );
}
