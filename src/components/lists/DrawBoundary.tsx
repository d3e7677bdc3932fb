import { Component, type PropsWithChildren, type ReactNode } from "react";

import { CrashReporter } from "@/core/analytics/CrashReporter";
import { askAnew } from "@/core/queryClient";
import { replaceMissingPart } from "@/platform/loadParts";

interface Failure {
  /** Asks the server anew, since its answer may be to blame, and draws again. */
  retry(): void;
  isRetrying: boolean;
}

type Props = PropsWithChildren<{ fallback(failure: Failure): ReactNode }>;

/** An error boundary: where something in it fails to draw, the rest of the app goes on. */
export class DrawBoundary extends Component<Props> {
  static getDerivedStateFromError = (error: unknown) => ({ hasFailed: true, error });
  override state = { hasFailed: false, isRetrying: false, error: undefined as unknown };

  override componentDidCatch(error: unknown) {
    CrashReporter.recordError("Something failed to draw", error);
  }

  retry = async () => {
    this.setState({ isRetrying: true });
    await replaceMissingPart(this.state.error);
    await askAnew();
    this.setState({ hasFailed: false, isRetrying: false });
  };

  override render() {
    const { hasFailed, isRetrying } = this.state;
    if (!hasFailed) return this.props.children;
    return this.props.fallback({ retry: () => void this.retry(), isRetrying });
  }
}
