import { View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { share, type SharedContent } from "@/platform/share";

import { CopyButton } from "./CopyButton";
import { Icon } from "./Icon";
import { TextProximaSoft } from "./TextProximaSoft";
import { TouchableOpacity } from "./TouchableOpacity";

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
        <TouchableOpacity
          role="button"
          aria-label={translate("share")}
          className="size-11 items-center justify-center"
          // Who closes the share sheet has changed their mind.
          onPress={() => share(shared).catch(() => {})}
        >
          <Icon set="Ionicons" name="share-social-outline" size={20} />
        </TouchableOpacity>
      )}
    </View>
  );
}
