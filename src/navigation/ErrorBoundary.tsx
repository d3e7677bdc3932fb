/*
 * Gives `DrawBoundary` a fallback with a picture, a message and a retry button, plus a back button
 * where there is a screen to go back to. The boundary hands `retry` and `isRetrying` to that
 * fallback, and the retry button shows the latter as its loading state.
 */
import { type PropsWithChildren, useEffect } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { DrawBoundary } from "@/components/lists/DrawBoundary";
import { ErrorIllustration } from "@/components/pictures/ErrorIllustration";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { navigationRef } from "@/core/navigation";
import { hideSplash } from "@/platform/splash";

/** Around each screen: one that fails to draw can be tried again, or left. */
export const ErrorBoundary = ({ children }: PropsWithChildren) => (
  <DrawBoundary fallback={(failure) => <Failure {...failure} />}>{children}</DrawBoundary>
);

function Failure({ retry, isRetrying }: { retry(): void; isRetrying: boolean }) {
  // The ref can answer only once a navigation container is ready. Until then the back button is
  // left out.
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  // Otherwise the splash could go on covering the message and its retry button. The empty list
  // runs this once, on mounting.
  useEffect(hideSplash, []); // Where the start itself has failed.
  return (
    <View className="flex-1 items-center justify-center gap-6 bg-background p-8">
      <ErrorIllustration width={220} height={178} />
      <TextProximaSoft
        code="msg_estimate_unknown_error"
        role="alert"
        fontSize={16}
        textAlign="center"
      />
      <View className="flex-row gap-3">
        {canGoBack && (
          <Button
            title="back"
            tone="secondary"
            className="min-w-32"
            onPress={navigationRef.goBack}
          />
        )}
        <Button
          title="retry"
          tone="brand"
          className="min-w-32"
          loading={isRetrying}
          onPress={retry}
        />
      </View>
    </View>
  );
}
