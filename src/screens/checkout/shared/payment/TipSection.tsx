/*
 * Offers the driver's tip as chips under a title in the person's language. The amount lives with
 * the parent: a press reports a text through `onChange`, and the new `tip` comes back to mark its
 * chip. The children stand between description and chips.
 */
import type { PropsWithChildren } from "react";
import { View } from "react-native";

import { Chips } from "@/components/choices/Chips";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

interface Props {
  /**
   * May be missing, or a list instead of an object; a list has no title to show.
   */
  offer: OrderEstimation["tip_predefined"];
  /** Those that can be given now. */
  tips: string[];
  tip: string;
  /** "" for none. */
  onChange(tip: string): void;
}

/** What the person gives the driver. The children can take another amount. */
export function TipSection({ offer, tips, tip, onChange, children }: PropsWithChildren<Props>) {
  const translate = useTranslate();
  const { locale } = useLocale();
  // Hides the children too, so no other amount can be entered where tips aren't possible.
  if (!tips.length || !offer || Array.isArray(offer)) return null;
  const title = AppUtils.getLocaleField(offer, "title", locale, offer.title_en) ?? "";
  // Compared as numbers, so a tip of "0.50" marks the chip "0.5". The result is the chip's own
  // text, which `Chips` can match.
  const chosen = tip && tips.find((value) => Number(value) === Number(tip));
  const description = AppUtils.getLocaleField(offer, "description", locale, offer.description_en);
  // Pressing the marked chip again sends "" and so takes the tip back.
  return (
    <View className="gap-2">
      <TextProximaSoft role="heading" fontSize={16} className="font-bold">
        {`${title} `}
        <TextProximaSoft fontSize="small" className="font-normal">
          {`(${translate("all_tip_goes_to_driver")})`}
        </TextProximaSoft>
      </TextProximaSoft>
      {!!description && (
        <TextProximaSoft className="text-muted-foreground">{description}</TextProximaSoft>
      )}
      {children}
      <View className="-mx-4">
        <Chips
          label={title}
          options={tips.map((value) => ({ value, label: `$ ${value}` }))}
          selected={chosen}
          onSelect={(value) => onChange(value === chosen ? "" : value)}
        />
      </View>
    </View>
  );
}
