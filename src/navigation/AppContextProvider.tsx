/*
 * Puts the in-app notification and service maintenance contexts around the screens and sets the
 * status bar's style by the theme.
 */
import { StatusBar } from "expo-status-bar";
import type { PropsWithChildren } from "react";

import { useTheme } from "@/components/theme/ThemeProvider";
import { ServiceMaintenanceContextProvider } from "@/core/ServiceMaintenance";

import { InAppNotificationContextProvider } from "./notifications/InAppNotificationContextProvider";

/** What the navigator's screens share. */
export function AppContextProvider({ children }: PropsWithChildren) {
  const { color } = useTheme();
  // The bar's content contrasts with the theme: dark on light, light on dark. Any other theme
  // value leaves the style at "auto".
  const contentColor = { light: "dark", dark: "light" } as const;
  return (
    <InAppNotificationContextProvider>
      <StatusBar style={color === "light" || color === "dark" ? contentColor[color] : "auto"} />
      <ServiceMaintenanceContextProvider>{children}</ServiceMaintenanceContextProvider>
    </InAppNotificationContextProvider>
  );
}
