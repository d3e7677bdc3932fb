/*
 * Wraps a screen in an error boundary and a spinner for loading, with or without a content column
 * and an entrance. The other layouts are all built around `tabLayout`.
 */
import { type ReactElement, Suspense } from "react";
import { View } from "react-native";

import { ContentColumn } from "@/components/layout/ContentColumn";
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

export const tabColumnLayout = ({ children }: Props) => (
  <ContentColumn>{tabLayout({ children })}</ContentColumn>
);

/**
 * A component of its own, because `useEntrance` is a hook. It lies outside the suspense boundary,
 * so its view is already there while the spinner shows.
 */
function Page({ children }: Props) {
  const ref = useEntrance();
  return (
    <View ref={ref} className="flex-1">
      {children}
    </View>
  );
}

export const pageLayout = ({ children }: Props) => <Page>{tabLayout({ children })}</Page>;

export const pageColumnLayout = ({ children }: Props) => (
  <Page>{tabColumnLayout({ children })}</Page>
);
