/*
 * Shows one form per bank and lets at most one of them be open at a time. The bank list comes from
 * a shared query, and a save goes through the submit hook, whose remaining state feeds the status
 * overlay below the forms.
 */
import { useState } from "react";
import { View } from "react-native";

import { FormPage } from "@/components/layout/FormPage";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useSubmit } from "@/core/hooks/useSubmit";

import type { UserBank } from "./BankApis";
import { BankForm } from "./BankForm";
import { saveBank, useBankListQuery } from "./useBankListQuery";

/** Keeps the person's account number at each bank. */
export default function SetBankInfoScreen() {
  return (
    <View className="flex-1 bg-background">
      <QueryView query={useBankListQuery()}>{(banks) => <ScreenContent banks={banks} />}</QueryView>
    </View>
  );
}

function ScreenContent({ banks }: { banks: UserBank[] }) {
  const { submit, ...status } = useSubmit();
  // The initializer runs on mount alone, so a refreshed list doesn't move the open form. With
  // numbers at banks A and C but not B, B starts open; with numbers at all, none does.
  const [open, setOpen] = useState(() => banks.find(({ account_number }) => !account_number)?.slug);

  const save = (bank: UserBank) =>
    submit(async () => {
      // Closing comes after the await, so a failed save leaves the form open.
      await saveBank(bank);
      setOpen(undefined);
    });

  return (
    <>
      <FormPage contentContainerClassName="gap-4 p-4">
        {banks.map((bank) => (
          <BankForm
            key={bank.slug}
            bank={bank}
            isOpen={bank.slug === open}
            onOpen={() => setOpen(bank.slug)}
            onSave={(changed) => void save(changed)}
          />
        ))}
        {!banks.length && <EmptyState text="no_data" />}
      </FormPage>
      <SubmitStatus {...status} />
    </>
  );
}
