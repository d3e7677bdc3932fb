/*
 * Shows the stores, menus and description of one coupon in a sheet. The coupon itself decides
 * whether the sheet is open, so the parent opens it by passing one and closes it by clearing it.
 * Parts that the coupon lacks are left out together with their headings.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { Sheet } from "@/components/overlays/Sheet";
import { Paragraph } from "@/components/text/Paragraph";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { CapsuleBox } from "./CapsuleBox";
import type { MyCouponRecord } from "./MyCouponApi";

interface Props {
  /**
   * Undefined means closed. The sheet's contents are still evaluated then, so each read of the
   * coupon allows for its absence.
   */
  coupon?: MyCouponRecord;
  onClose(): void;
}

/** Where a coupon is good. */
export const CouponDescriptionModal = ({ coupon, onClose }: Props) => (
  <Sheet open={!!coupon} onClose={onClose} label={coupon?.code}>
    <SheetTitle title={coupon?.code ?? ""} />
    <View className="gap-5 px-4">
      <Names title="stores" names={coupon?.stores} />
      <Names title="menus" names={coupon?.menus} />
      {coupon?.description && (
        <Section title="details">
          <Paragraph>{coupon.description}</Paragraph>
        </Section>
      )}
    </View>
  </Sheet>
);

interface SectionProps {
  /**
   * Serves as the translation code of the heading.
   */
  title: "stores" | "menus" | "details";
  children: ReactNode;
}

const Section = ({ title, children }: SectionProps) => (
  <View className="gap-3">
    <TextProximaSoft
      role="heading"
      code={title}
      fontSize={16}
      className="border-b border-border pb-2 font-bold"
    />
    {children}
  </View>
);

/**
 * The double negation matters for an empty list: its length of 0 would otherwise be returned and
 * rendered as a bare number outside a text, which React Native rejects.
 */
const Names = ({ title, names }: Pick<SectionProps, "title"> & { names?: string[] | null }) =>
  !!names?.length && (
    <Section title={title}>
      <View className="flex-row flex-wrap gap-1.5">
        {names.map((name, index) => (
          <CapsuleBox key={index} text={name} />
        ))}
      </View>
    </Section>
  );
