import { ListRow } from "@/components/lists/ListRow";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { UserBank } from "./BankApis";

interface Props {
  open: boolean;
  /** Those with an account number. */
  banks: UserBank[];
  chosen?: UserBank;
  onSelect(bank: UserBank): void;
  onClose(): void;
  /** Leads to the banks that have none yet; absent when there are none of those. */
  onSetUp?(): void;
}

/** Chooses the account that the money goes to. */
export function SelectBankModal({ open, banks, chosen, onSelect, onClose, onSetUp }: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={open} label={translate("select_bank_name")} onClose={onClose}>
      <SheetTitle title="select_bank_name" />
      {banks.map((bank) => (
        <ListRow
          key={bank.slug}
          isChosen={bank.slug === chosen?.slug}
          icon="business-outline"
          title={bank.name ?? ""}
          description={bank.account_number ?? ""}
          onPress={() => {
            onClose();
            onSelect(bank);
          }}
        />
      ))}
      {onSetUp && (
        <ListRow
          icon="add"
          title="set_up_bank_info"
          right="chevron"
          onPress={() => {
            onClose();
            onSetUp();
          }}
        />
      )}
    </Sheet>
  );
}
