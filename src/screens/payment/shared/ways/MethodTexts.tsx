/*
 * Draws a payment method as one row: its picture, its texts, and at the end whatever the caller
 * passes. The two exported components pick the fields of a card or a gateway and leave it to a
 * shared frame to show that the method is disabled.
 */
import type { PropsWithChildren, ReactNode } from "react";
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { cn } from "@/core/cn";
import { isSet } from "@/core/utils/flags";

interface FrameProps {
  icon?: string | null;
  isDisabled?: boolean;
  /**
   * Shown only together with `isDisabled`; a usable method's warning doesn't appear.
   */
  warning?: string | null;
  right?: ReactNode;
}

/**
 * The fading is put on the icon and the texts separately, so that the warning and `right` keep
 * their full strength. The icon's box is there even without an icon, which keeps the texts of
 * neighbouring rows in line.
 */
const Frame = ({ icon, isDisabled, warning, right, children }: PropsWithChildren<FrameProps>) => (
  <View className="flex-row items-center gap-3">
    <View className={cn("size-10", isDisabled && "opacity-40")}>
      {icon && (
        <NetworkFastImage
          source={{ uri: icon, width: 40 }}
          contentFit="contain"
          style={{ width: 40, height: 40 }}
        />
      )}
    </View>
    <View className="min-w-0 flex-1">
      <View className={cn(isDisabled && "opacity-40")}>{children}</View>
      {isDisabled && warning && (
        <TextProximaSoft className="text-sm font-bold text-warning">{warning}</TextProximaSoft>
      )}
    </View>
    {right}
  </View>
);

/** A saved card or account, as every list and box of payment methods shows it. */
export function CardTexts({ card, right }: { card: PaymentCard; right?: ReactNode }) {
  const { icon, title, sub_title, mask, expire_at, disabled, payment_warning } = card;
  // Without a title the subtitle and the mask are the main text, so they grow from 12 to 14.
  const size = title ? 12 : 14;
  return (
    <Frame icon={icon} isDisabled={isSet(disabled)} warning={payment_warning} right={right}>
      {title && (
        <FitText isName fontSize={16}>
          {title}
        </FitText>
      )}
      {sub_title && !isSet(disabled) && (
        <TextProximaSoft fontSize={size}>{sub_title}</TextProximaSoft>
      )}
      {mask && (
        <TextProximaSoft fontSize={size} style={{ letterSpacing: 2 }}>
          {mask}
        </TextProximaSoft>
      )}
      {expire_at && (
        <TextProximaSoft fontSize={12} className="text-muted-foreground">
          {expire_at}
        </TextProximaSoft>
      )}
    </Frame>
  );
}

/** A gateway, likewise. */
export function ProviderTexts({
  provider,
  right,
}: {
  provider: PaymentProvider;
  right?: ReactNode;
}) {
  // A disabled gateway loses its description, which leaves room for the warning; its picture line
  // stays, faded.
  const { icon, label, description, icon_description, disabled, payment_warning } = provider;
  return (
    <Frame icon={icon} isDisabled={isSet(disabled)} warning={payment_warning} right={right}>
      <TextProximaSoft fontSize={15}>{label}</TextProximaSoft>
      {icon_description && (
        <Image
          source={{ uri: icon_description }}
          contentFit="contain"
          contentPosition="left"
          style={{ height: 20, width: "100%" }}
        />
      )}
      {description && !isSet(disabled) && (
        <TextProximaSoft fontSize={12} className="text-muted-foreground">
          {description}
        </TextProximaSoft>
      )}
    </Frame>
  );
}
