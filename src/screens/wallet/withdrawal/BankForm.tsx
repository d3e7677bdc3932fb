/*
 * Draws a bank as a card whose header row is always visible and whose account field exists only
 * while `isOpen` is true. The parent owns that flag, whereas the typed number lives in the field
 * and is lost when the card closes. Saving hands the changed bank to the parent, which has to
 * store it.
 */
import { useState } from "react";
import { View } from "react-native";
import Animated, { FadeIn, LinearTransition } from "react-native-reanimated";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { UserBank } from "./BankApis";

interface Props {
  bank: UserBank;
  isOpen: boolean;
  /**
   * Runs on each press of the header, also when the card is open already, so the parent decides
   * whether a second press closes it.
   */
  onOpen(): void;
  /**
   * Gets a copy of the whole bank in which only `account_number` differs, so its other properties
   * aren't lost on the way to the server.
   */
  onSave(bank: UserBank): void;
}

/** One bank, which opens to show and change the account number. */
export const BankForm = ({ bank, isOpen, onOpen, onSave }: Props) => (
  <Animated.View layout={LinearTransition.duration(300)}>
    <View className="rounded-xl border border-border bg-card">
      <TouchableOpacity
        role="button"
        aria-expanded={isOpen}
        className="min-h-14 flex-row items-center justify-between gap-3 px-4"
        onPress={onOpen}
      >
        <TextProximaSoft fontSize={16} className="flex-1 font-bold">
          {bank.name}
        </TextProximaSoft>
        <Icon
          set="Ionicons"
          name={isOpen ? "chevron-up-circle-outline" : "chevron-down-circle-outline"}
          size={24}
          className={bank.account_number ? "text-brand" : "text-muted-foreground"}
        />
      </TouchableOpacity>
      {isOpen && <AccountField bank={bank} onSave={onSave} />}
    </View>
  </Animated.View>
);

/** Begins with the stored number each time that it opens. */
function AccountField({ bank, onSave }: Pick<Props, "bank" | "onSave">) {
  const translate = useTranslate();
  const stored = bank.account_number ?? "";
  // `stored` is read only on mounting, so a bank that is refreshed meanwhile doesn't overwrite the
  // typing. The save button does compare with the current `stored`: with "123" stored, typing
  // "124" enables it, and once the bank comes back with "124" it is disabled again. An emptied
  // field can't be saved.
  const [number, setNumber] = useState(stored);
  return (
    <Animated.View entering={FadeIn.delay(100)}>
      <View className="gap-4 px-4 pb-4">
        <FormField label="bank_account">
          <Input
            value={number}
            onChangeText={setNumber}
            placeholder={translate("bank_account")}
            wrapperStyle={{ margin: 0 }}
            inputProps={{ keyboardType: "number-pad" }}
          />
        </FormField>
        <Button
          title="save"
          tone="brand"
          disabled={!number || number === stored}
          onPress={() => onSave({ ...bank, account_number: number })}
        />
      </View>
    </Animated.View>
  );
}
