/*
 * Draws one trip as a card that keeps no state of its own and reports presses through callbacks.
 * `TripCard` puts the head, the two ends of the way and the foot into one touchable area, using
 * `Stop` for each end. The children and the `Help` bar come after that area, so pressing them
 * doesn't open the trip. Props that `TripCard` doesn't take out itself travel on to `Help`.
 */
import type { ReactElement, ReactNode } from "react";
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

interface HelpProps {
  /**
   * While false, both support buttons are hidden, even if `onMessageSupport` is given.
   */
  hasSupport: boolean;
  onCallSupport(): void;
  /** Absent where support is only called. */
  onMessageSupport?(): void;
  /** What can be done about its rating. */
  rating?: "rate" | "rated";
  onRate(): void;
}

interface Props extends HelpProps {
  /** Above the way. */
  head: ReactNode;
  /** Below it. */
  foot: ReactNode;
  /** Marks where the way begins. */
  fromIcon: ReactElement;
  from?: string | null;
  /** Marks its end. */
  toIcon: ReactElement;
  /**
   * In the order of travel, because the last entry is drawn as the end of the way.
   */
  drops: { address?: string | null }[];
  /** A translation key for an address that is still to come. */
  missing?: string;
  /**
   * While true, the touchable area is disabled and marked busy, so a second tap can't call
   * `onPress` again. The children and the help bar still react.
   */
  isOpening?: boolean;
  onPress(): void;
  /** More to do than to open it. */
  children?: ReactNode;
}

/** A ride or a delivery among others, with its way and whom to ask about it. */
export function TripCard({
  head,
  foot,
  fromIcon,
  from,
  toIcon,
  drops,
  missing = "",
  isOpening = false,
  onPress,
  children,
  ...help
}: Props) {
  // Stops in between are only hinted at: for drops A, B and C the card shows the start, a line of
  // dots and C. A single drop has no dots, and an empty list leaves just the start.
  const last = drops.at(-1);
  return (
    <View className="rounded-xl border border-border bg-card">
      <TouchableOpacity
        role="button"
        aria-busy={isOpening}
        disabled={isOpening}
        className="gap-2 p-3"
        onPress={onPress}
      >
        {head}
        <Stop icon={fromIcon} address={from} missing={missing} />
        {drops.length > 1 && (
          <TextProximaSoft className="-my-1 pl-2 text-muted-foreground">.....</TextProximaSoft>
        )}
        {last && <Stop icon={toIcon} address={last.address} missing={missing} />}
        {foot}
      </TouchableOpacity>
      {children}
      <Help {...help} />
    </View>
  );
}

interface StopProps {
  icon: ReactElement;
  address?: string | null;
  missing: string;
}

/**
 * Null, undefined and empty text all count as no address, and give the muted `missing` text
 * instead.
 */
const Stop = ({ icon, address, missing }: StopProps) => (
  <View className="flex-row items-center gap-2">
    <View className="w-7 items-center">{icon}</View>
    <TextProximaSoft
      numberOfLines={2}
      className={cn("min-w-0 flex-1", !address && "text-muted-foreground")}
    >
      {address || <TextI18n code={missing} />}
    </TextProximaSoft>
  </View>
);

/**
 * Without support and rating there is no bar at all, so no stray border closes the card. The
 * rating's value is also its translation key, and "rated" stays pressable. Its `ml-auto` keeps it
 * on the right when the support buttons are absent.
 */
const Help = ({ hasSupport, onCallSupport, onMessageSupport, rating, onRate }: HelpProps) =>
  (hasSupport || rating) && (
    <View className="min-h-12 flex-row items-center justify-between border-t border-border px-3">
      {hasSupport && (
        <View className="flex-row items-center gap-1">
          <TextProximaSoft className="text-muted-foreground" code="support" />
          <IconButton
            set="MaterialCommunityIcons"
            icon="phone-in-talk"
            label="call_support"
            look="round"
            onPress={onCallSupport}
          />
          {onMessageSupport && (
            <IconButton
              set="MaterialCommunityIcons"
              icon="message-text"
              label="message"
              look="round"
              onPress={onMessageSupport}
            />
          )}
        </View>
      )}
      {rating && (
        <TouchableOpacity
          role="button"
          hitSlop={8}
          className="ml-auto rounded-full bg-accent px-3 py-1.5"
          onPress={onRate}
        >
          <TextProximaSoft className={cn(rating === "rated" && "text-brand")}>
            {"★ "}
            <TextI18n code={rating} />
          </TextProximaSoft>
        </TouchableOpacity>
      )}
    </View>
  );
