import { Component, type PropsWithChildren } from "react";
import { View } from "react-native";

import { Button } from "@/components/Button";
import { ErrorIllustration } from "@/components/ErrorIllustration";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { CrashReporter } from "@/core/analytics/CrashReporter";
import { navigationRef } from "@/core/navigation";

/** Where something in it fails to draw, the rest of the app goes on, and the person can try again. */
export class ErrorBoundary extends Component<PropsWithChildren> {
  static getDerivedStateFromError = () => ({ hasFailed: true });
  override state = { hasFailed: false };

  override componentDidCatch(error: unknown) {
    CrashReporter.recordError("Screen failed to draw", error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <Failure onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

function Failure({ onRetry }: { onRetry(): void }) {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  return (
    <View className="flex-1 items-center justify-center gap-6 bg-background p-8">
      <ErrorIllustration width={220} height={178} />
      <TextProximaSoft role="alert" fontSize={16} textAlign="center">
        <TextI18n code="msg_estimate_unknown_error" />
      </TextProximaSoft>
      <View className="flex-row gap-3">
        {canGoBack && (
          <Button
            title="back"
            className="min-w-32 rounded-full bg-secondary"
            labelClassName="text-secondary-foreground"
            onPress={navigationRef.goBack}
          />
        )}
        <Button
          title="retry"
          className="min-w-32 rounded-full bg-brand"
          labelClassName="text-brand-foreground"
          onPress={onRetry}
        />
      </View>
    </View>
  );
}
