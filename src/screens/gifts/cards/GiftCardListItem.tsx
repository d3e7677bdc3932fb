/*
 * Draws a gift card as one tappable block, for owned cards and for those on sale alike. It relies
 * on the fields both kinds share; the date goes by a different name in each, so the caller passes
 * it separately.
 */
import type { PropsWithChildren } from "react";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { GiftPicture } from "./GiftPicture";
import type { Described } from "./PrizeApi";

type Props = PropsWithChildren<{
  data: Described;
  /**
   * An owned card's `expired` or an offered card's `period`; null or empty leaves the line out.
   */
  expires?: string | null;
  onPress(): void;
}>;

/** A card, the person's own or one for sale. What else there is to tell stands below. */
export const GiftCardListItem = ({ data, expires, onPress, children }: Props) => (
  <TouchableOpacity
    role="button"
    className="mx-4 mb-4 gap-2 rounded-xl border border-border bg-card p-3.5"
    onPress={onPress}
  >
    <GiftPicture image={data.image} />
    {data.name && (
      <TextProximaSoft fontSize={16} className="font-bold">
        {data.name}
      </TextProximaSoft>
    )}
    {data.description && (
      <TextProximaSoft fontSize="small" numberOfLines={1} className="text-muted-foreground">
        {data.description}
      </TextProximaSoft>
    )}
    {expires && <Expiry text={expires} />}
    {children}
  </TouchableOpacity>
);

/**
 * Exported because the detail screen of a card on sale shows the same line.
 */
export const Expiry = ({ text }: { text: string }) => (
  <LabelledText label="expire" value={text} fontSize="small" className="text-brand" />
);
