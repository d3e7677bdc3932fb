import { View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { share, type SharedContent } from "@/platform/share";

import { CopyButton } from "../buttons/CopyButton";
import { IconButton } from "../buttons/IconButton";
import { TextProximaSoft } from "../text/TextProximaSoft";

interface Props {
  code: string;
  /** Above the code: a translation key or a text. */
  label?: string;
  /** What the share sheet gets; without it there is no button for it. */
  shared?: SharedContent;
  className?: string;
}

/** A code that the person needs elsewhere. */
export function CodeBox({ code, label, shared, className }: Props) {
  const translate = useTranslate();
  return (
    <View
      className={cn(
        "min-h-14 flex-row items-center rounded-md border border-dashed border-muted-foreground bg-card py-1.5 pr-1 pl-4",
        className,
      )}
    >
      <View className="min-w-0 flex-1">
        {label && (
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {translate(label)}
          </TextProximaSoft>
        )}
        <TextProximaSoft selectable fontSize="big" className="font-bold">
          {code}
        </TextProximaSoft>
      </View>
      <CopyButton value={code} />
      {shared && (
        <IconButton
          set="Ionicons"
          icon="share-social-outline"
          label="share"
          size={20}
          // `share` rejects when its sheet is dismissed.
          onPress={() => share(shared).catch(() => {})}
        />
      )}
    </View>
  );
}
