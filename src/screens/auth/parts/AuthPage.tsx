import type { PropsWithChildren } from "react";

import { FormPage } from "@/components/layout/FormPage";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";

type Props = PropsWithChildren<{
  /** Blocks the page. */
  busy: boolean;
  error?: string;
  /** Milliseconds. */
  errorDuration?: number;
  onErrorDismiss?(): void;
}>;

/** The page of a sign-in form, with its wait and its error. */
export const AuthPage = ({
  busy,
  error,
  errorDuration = 7000,
  onErrorDismiss,
  children,
}: Props) => (
  <>
    <FormPage
      className="flex-1 bg-background"
      contentContainerClassName="mx-auto w-full max-w-lg gap-y-5 px-5 pt-6 pb-10"
    >
      {children}
    </FormPage>
    <SubmitStatus
      isBusy={busy}
      error={error}
      clearError={onErrorDismiss}
      duration={errorDuration}
    />
  </>
);
