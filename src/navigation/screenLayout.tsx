import { type ReactElement, Suspense } from "react";
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { useEntrance } from "@/platform/useEntrance";

import { ErrorBoundary } from "./ErrorBoundary";

interface Props {
  children: ReactElement;
}

/** Shows a spinner while a screen's code loads. */
export const tabLayout = ({ children }: Props) => (
  <ErrorBoundary>
    <Suspense fallback={<Spinner className="flex-1 text-brand" />}>{children}</Suspense>
  </ErrorBoundary>
);

function Page({ children }: Props) {
  const ref = useEntrance();
  return (
    <View ref={ref} className="flex-1">
      {tabLayout({ children })}
    </View>
  );
}

export const pageLayout = ({ children }: Props) => <Page>{children}</Page>;
