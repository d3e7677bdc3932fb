import { useEffect, useEffectEvent } from "react";

import type { useSubmit } from "@/core/hooks/useSubmit";

import { holdToast } from "./feedback";
import { LoadingModal } from "./LoadingModal";
import type { ToastProps } from "./Toast";

type Submission = ReturnType<typeof useSubmit>;
type Props = Pick<Submission, "isBusy" | "error"> &
  Partial<Pick<Submission, "clearError">> &
  Pick<ToastProps, "position" | "duration">;

/** Blocks the screen while a form is sent, and says what went wrong, until the form is sent again. */
export function SubmitStatus({ isBusy, error, clearError, ...look }: Props) {
  const show = useEffectEvent((text: string) =>
    holdToast({ ...look, text, type: "error", onEnd: clearError }),
  );
  useEffect(() => (error ? show(error) : undefined), [error]);

  return <LoadingModal visible={isBusy} />;
}
