/*
 * Draws a heading and a sideways row of membership cards, and brings the applied one to the
 * middle. It keeps no selection of its own: a press hands the plan to the parent through onToggle,
 * and the new `applied` prop that comes back marks the card and moves the row. Each card has two
 * separate press areas, so opening the details doesn't toggle the plan.
 */
import { useEffect, useRef } from "react";
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { sameId } from "@/core/utils/sameId";
import type { MembershipPlan } from "@/screens/store/shared/estimation";

interface Props {
  plans: MembershipPlan[];
  applied?: MembershipPlan;
  /**
   * Called for the applied plan as well, so it is up to the parent to tell applying from removing.
   */
  onToggle(plan: MembershipPlan): void;
  onDetail?(plan: MembershipPlan): void;
}

/**
 * Used both for the row's style and for the scroll distance, which have to agree or the scroll
 * misses the card.
 */
const gap = 10;

/** The memberships that can lower an order's price, of which one is applied. */
export function VantraChooser({ plans, applied, onToggle, onDetail }: Props) {
  const translate = useTranslate();
  const content = useContentWidth();
  // At least 100 points stay free beside a card, so that the next one peeks in: a content width of
  // 360 gives 260, and from 380 on it stays at 280.
  const width = Math.min(content - 100, 280);
  const scroller = useRef<ScrollView>(null);
  // This is -1 while no listed plan matches the applied one.
  const index = plans.findIndex(({ id }) => sameId(id, applied?.id));

  useEffect(() => {
    // The cards must have been laid out.
    const timer = setTimeout(() => {
      // The row's 16 points of padding don't appear here, because the negative margin widens the
      // row by the same amount on both sides and the two cancel out. With a content width of 360
      // and cards of 260, the second card gives 1 * 270 - 50 = 220.
      const middle = index * (width + gap) - (content - width) / 2;
      // For the first card, or with none applied, the row stays where it is.
      if (index > 0) scroller.current?.scrollTo({ x: middle, animated: true });
    }, 100);
    // A change within the 100 ms drops the older scroll, and so does unmounting.
    return () => clearTimeout(timer);
  }, [index, width, content]);

  return (
    <View className="gap-2">
      <TextProximaSoft role="heading" code="apply_vantra" fontSize={16} className="font-bold" />
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        className="-mx-4"
        contentContainerStyle={{ gap, paddingHorizontal: 16 }}
      >
        {plans.map((plan) => {
          const isApplied = sameId(plan.id, applied?.id);
          return (
            <View
              key={plan.id}
              className={cn(
                "flex-row rounded-xl border",
                isApplied ? "border-brand bg-brand/10" : "border-border bg-card",
              )}
              style={{ width }}
            >
              <TouchableOpacity
                role="radio"
                aria-checked={isApplied}
                className="min-h-16 min-w-0 flex-1 justify-center p-3"
                onPress={() => onToggle(plan)}
              >
                <TextProximaSoft className={cn("font-bold", isApplied && "text-brand")}>
                  {plan.name}
                </TextProximaSoft>
                {!!plan.description && (
                  <TextProximaSoft fontSize="small" className="text-muted-foreground">
                    {plan.description}
                  </TextProximaSoft>
                )}
              </TouchableOpacity>
              <View className="items-end justify-between p-2">
                <View className="h-5">
                  {isApplied && (
                    <Icon set="Ionicons" name="checkmark-circle" size={20} className="text-brand" />
                  )}
                </View>
                <TouchableOpacity
                  role="button"
                  aria-label={`${translate("detail")} ${plan.name}`}
                  hitSlop={10}
                  className="rounded-full bg-secondary px-3 py-1"
                  onPress={() => onDetail?.(plan)}
                >
                  <TextProximaSoft
                    code="detail"
                    fontSize="small"
                    className="text-secondary-foreground"
                  />
                </TouchableOpacity>
              </View>
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}
