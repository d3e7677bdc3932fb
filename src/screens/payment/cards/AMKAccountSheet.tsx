/*
 * Lets the person pick one account from a list and confirm it. The sheet itself holds no choice:
 * the inner list does, and it is mounted anew when the tokens of the accounts change. What goes
 * back to the caller is the token of the chosen account, and only on the button, not on the tap in
 * the list. Closing the sheet is left to the caller, also after a confirmation.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Sheet } from "@/components/overlays/Sheet";
import { useSheetState } from "@/components/overlays/useSheetState";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

export interface AMKAccount {
  accountType?: string | null;
  /**
   * Serves as the React key of its row, so it has to be unique within one list.
   */
  accountNumber: string;
  /**
   * Identifies the account in the choice and in the confirmation. It isn't shown.
   */
  accountToken: string;
  cardNumber?: string | null;
}

interface Props {
  open: boolean;
  accounts: AMKAccount[];
  onConfirm(accountToken: string): void;
  onClose(): void;
}

/** Chooses among the accounts that a code has unlocked. */
export function AMKAccountSheet({ open, accounts, onConfirm, onClose }: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={open} label={translate("select_account")} onClose={onClose}>
      <SheetTitle title="select_account" />
      {/* Another card brings other accounts: the choice begins anew. */}
      <Accounts
        key={accounts.map(({ accountToken }) => accountToken).join()}
        accounts={accounts}
        onConfirm={onConfirm}
      />
    </Sheet>
  );
}

function Accounts({ accounts, onConfirm }: Pick<Props, "accounts" | "onConfirm">) {
  // Holds a token. The empty string stands for no choice yet and keeps the button disabled, so
  // onConfirm doesn't get an empty token.
  const [chosen, setChosen] = useSheetState("account", "");
  return (
    <View className="gap-3 px-4" role="radiogroup">
      {accounts.map(({ accountType, accountNumber, accountToken, cardNumber }) => (
        <TouchableOpacity
          key={accountNumber}
          role="radio"
          aria-checked={accountToken === chosen}
          className={cn(
            "gap-0.5 rounded-xl border p-3",
            accountToken === chosen ? "border-brand" : "border-border",
          )}
          onPress={() => setChosen(accountToken)}
        >
          <TextProximaSoft className="font-bold">{accountType}</TextProximaSoft>
          <TextProximaSoft>{cardNumber}</TextProximaSoft>
          <TextProximaSoft>{accountNumber}</TextProximaSoft>
        </TouchableOpacity>
      ))}
      <Button title="ok" tone="brand" disabled={!chosen} onPress={() => onConfirm(chosen)} />
    </View>
  );
}
