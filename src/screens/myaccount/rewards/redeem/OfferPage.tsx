import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { CoverPicture } from "../parts/CoverPicture";
import { TermNConditionFooter } from "../terms/TermNConditionFooter";
import { type TermKind } from "../terms/useLoyaltyTerm";

interface Props {
  picture?: string | null;
  /** The picture's height, as a share of its width. */
  ratio?: number;
  /** Lies on the picture. */
  overlay?: ReactNode;
  terms: TermKind;
  children: ReactNode;
  /** Stays below the page. */
  footer: ReactNode;
}

/** An offer under its picture, with the terms of its kind at the end. */
export function OfferPage({ picture, ratio, overlay, terms, children, footer }: Props) {
  return (
    <View className="flex-1 bg-background">
      <ScrollView>
        <CoverPicture uri={picture} ratio={ratio}>
          {overlay}
        </CoverPicture>
        <View className="gap-4 p-4">{children}</View>
        <TermNConditionFooter type={terms} />
      </ScrollView>
      {footer}
    </View>
  );
}
