/*
 * Fetches the terms of one kind and shows them in a web view, with a stylesheet built from the
 * current theme. The early returns settle in turn what stands there: a spinner, an error, nothing,
 * or the page.
 */
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useThemeVars } from "@/components/theme/ThemeProvider";
import { cn } from "@/core/cn";
import { AppUtils } from "@/core/utils/AppUtils";
import { WebView } from "@/platform/WebView";

import { type TermKind, useLoyaltyTerm } from "./useLoyaltyTerm";

/** The terms of one kind of redemption, in the theme's colours. */
export function TermNConditionFooter({ type, className }: { type: TermKind; className?: string }) {
  const { data: page, error, isPending, refetch } = useLoyaltyTerm(type);
  const vars = useThemeVars();
  if (isPending) return <Spinner className="p-6" />;
  // The error shows only without a page, so one that is already loaded outlasts a failed refetch.
  if (!page && error) return <LoadError isInline error={error} onRetry={() => void refetch()} />;
  // `page` is null when the server's list has none of this name; the footer then leaves out its
  // heading too.
  if (!page?.link || !vars) return null;
  // Both go inside `hsl(...)`, so they must be bare components such as "0 0% 100%" and not
  // finished colours.
  const [text, ground] = [vars["--foreground"], vars["--background"]];
  // The last font is the page's own, for computers without Khmer letters.
  const css = `* {
      color: hsl(${text}) !important;
      font-size: 14px;
      font-family: ui-sans-serif, system-ui, sans-serif, Apple Color Emoji, Segoe UI Emoji, Segoe UI Symbol, Khmer !important;
    }
    html, body { background: hsl(${ground}) !important }`;
  return (
    <View className={cn("gap-2 border-t-8 border-card pb-8 pt-4", className)}>
      <TextProximaSoft role="heading" numberOfLines={1} className="px-4 font-bold text-info">
        {AppUtils.getLocaleField(page, "title", null, page.title)}
      </TextProximaSoft>
      <WebView
        // Loads the page again in the colours of another theme.
        key={css}
        url={page.link}
        css={css}
        fixedScale
        fitsContent
        bounces={false}
        scrollEnabled={false}
      />
    </View>
  );
}
