import type { useSubmit } from "@/core/hooks/useSubmit";

import { LoadingModal } from "./LoadingModal";
import { Toast } from "./Toast";

type Props = Pick<ReturnType<typeof useSubmit>, "isBusy" | "error" | "clearError"> & {
  hideSafeView?: boolean;
};

/** Blocks the screen while a form is sent, and says what went wrong. */
export const SubmitStatus = ({ isBusy, error, clearError, hideSafeView }: Props) => (
  <>
    <LoadingModal visible={isBusy} />
    {error && (
      <Toast
        text={error}
        type="error"
        position="TOP"
        hideSafeView={hideSafeView}
        onDismiss={clearError}
      />
    )}
  </>
);
