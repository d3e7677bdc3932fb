/*
 * Puts a border around a card's or a gateway's texts, and falls back to a placeholder line when it
 * has neither. The caller decides through `isChosen` and `onPress` how the box looks and whether
 * it reacts.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { cn } from "@/core/cn";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

import { CardTexts, ProviderTexts } from "./MethodTexts";

interface Props {
  card?: PaymentCard | null;
  provider?: PaymentProvider | null;
  /** Stands there while neither is known. */
  placeholder?: TranslationKey;
  isChosen?: boolean;
  right?: ReactNode;
  /** Without it the box only shows. */
  onPress?(): void;
}

/** A card, an account or a gateway in a box of its own. */
export function PaymentBox({ card, provider, placeholder, isChosen, right, onPress }: Props) {
  const frame = cn("rounded-xl border p-3", isChosen ? "border-brand" : "border-border");
  // The card wins if both are given. `right` is handed on in all three cases, so it shows beside
  // the placeholder too.
  const content = card ? (
    <CardTexts card={card} right={right} />
  ) : provider ? (
    <ProviderTexts provider={provider} right={right} />
  ) : (
    <View className="min-h-8 flex-row items-center gap-3">
      <TextProximaSoft code={placeholder} className="flex-1 text-muted-foreground" />
      {right}
    </View>
  );
  // A plain view, so that a box without a handler isn't announced as a button.
  if (!onPress) return <View className={frame}>{content}</View>;
  return (
    <TouchableOpacity role="button" className={frame} onPress={onPress}>
      {content}
    </TouchableOpacity>
  );
}
