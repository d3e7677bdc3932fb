/*
 * Puts a form's fields in a scroll view and lays two things over them: a modal while busy is true
 * and a toast at the top while error is set. It holds no state of its own, so the form decides
 * when each of them comes and goes.
 */
import type { PropsWithChildren } from "react";
import { ScrollView } from "react-native";

import { LoadingModal } from "@/components/LoadingModal";
import { Toast } from "@/components/Toast";

type Props = PropsWithChildren<{
  /** Blocks the page. */
  busy: boolean;
  error?: string;
  /** Milliseconds. */
  errorDuration?: number;
  /**
   * Should clear error in the caller, because the toast stays mounted for as long as error is set.
   * It runs both on a press and when the toast is dismissed.
   */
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
    <ScrollView
      className="flex-1 bg-background"
      contentContainerClassName="mx-auto w-full max-w-lg gap-y-5 px-5 pt-6 pb-10"
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      {children}
    </ScrollView>
    <LoadingModal visible={busy} />
    {error && (
      <Toast
        text={error}
        type="error"
        position="TOP"
        duration={errorDuration}
        hideSafeView
        onDismiss={onErrorDismiss}
        onPress={onErrorDismiss}
      />
    )}
  </>
);
