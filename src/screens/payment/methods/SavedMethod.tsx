/*
 * Draws one saved card with a toggle for the default and, if `onRemove` is given, a delete button.
 * It holds no state: presses go to the caller, and the look changes only with the props.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { Toggle } from "@/components/fields/Toggle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentCard } from "@/core/api/payments";

import { CardTexts } from "../shared/ways/MethodTexts";

interface Props {
  card: PaymentCard;
  isDefault: boolean;
  /**
   * False means that this card stops being the default, not that another takes over.
   */
  onDefault(isDefault: boolean): void;
  /** While the list is edited. */
  onRemove?(): void;
}

/**
 * The card is copied to override `disabled`, so the object in the caller's list keeps its own
 * value.
 */
export function SavedMethod({ card, isDefault, onDefault, onRemove }: Props) {
  return (
    <View className="gap-2 rounded-2xl border border-border bg-card p-3">
      <CardTexts
        // `disabled` says that nothing can be paid with it now. It can still be kept.
        card={{ ...card, disabled: false }}
        right={
          onRemove && (
            <IconButton
              set="Ionicons"
              icon="trash-outline"
              label="delete"
              iconClassName="text-destructive"
              onPress={onRemove}
            />
          )
        }
      />
      <View className="flex-row items-center gap-3">
        <Toggle label="make_as_default" isOn={isDefault} onChange={onDefault} />
        <TextProximaSoft code="make_as_default" />
      </View>
    </View>
  );
}
