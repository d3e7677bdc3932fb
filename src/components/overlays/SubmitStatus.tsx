import type { useSubmit } from "@/core/hooks/useSubmit";

import { LoadingModal } from "./LoadingModal";
import { Toast, type ToastProps } from "./Toast";

type Submission = ReturnType<typeof useSubmit>;
type Props = Pick<Submission, "isBusy" | "error"> &
  Partial<Pick<Submission, "clearError">> &
  Pick<ToastProps, "position" | "duration" | "hideSafeView">;

/** Blocks the screen while a form is sent, and says what went wrong. */
export const SubmitStatus = ({ isBusy, error, clearError, ...toast }: Props) => (
  <>
    <LoadingModal visible={isBusy} />
    {error && (
      <Toast
        position="TOP"
        {...toast}
        text={error}
        type="error"
        onDismiss={clearError}
        onPress={clearError}
      />
    )}
  </>
);
