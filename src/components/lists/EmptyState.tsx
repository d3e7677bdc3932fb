import type { ReactElement } from "react";
import { View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Button } from "../buttons/Button";
import { EmptyListIllustration } from "../pictures/EmptyListIllustration";
import type { PictogramSource } from "../pictures/Pictogram";
import { TextProximaSoft } from "../text/TextProximaSoft";

interface Props {
  picture?: ReactElement;
  /** A translation key, or a text that shows as it is. */
  text: string | ReactElement;
  action?: { title: string; icon?: PictogramSource; onPress(): void };
  className?: string;
}

/** What a list shows when it has loaded and holds nothing. A failure is no empty list. */
export function EmptyState({ picture, text, action, className }: Props) {
  const translate = useTranslate();
  return (
    <View className={cn("items-center gap-[30px] px-5 py-10", className)}>
      {picture ?? <EmptyListIllustration width={150} height={150} />}
      <TextProximaSoft fontSize="big" className="text-center text-muted-foreground">
        {typeof text === "string" ? translate(text) : text}
      </TextProximaSoft>
      {action && <Button tone="brand" className="px-8" {...action} />}
    </View>
  );
}
