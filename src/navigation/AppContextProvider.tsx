import { StatusBar } from "expo-status-bar";
import type { PropsWithChildren } from "react";

import { useTheme } from "@/components/theme/ThemeProvider";
import { ServiceMaintenanceContextProvider } from "@/core/ServiceMaintenance";

/** What the navigator's screens share. The in-app banners' provider goes around all of it. */
export function AppContextProvider({ children }: PropsWithChildren) {
  const { color } = useTheme();
  const contentColor = { light: "dark", dark: "light" } as const;
  return (
    <>
      <StatusBar style={color === "light" || color === "dark" ? contentColor[color] : "auto"} />
      <ServiceMaintenanceContextProvider>{children}</ServiceMaintenanceContextProvider>
    </>
  );
}
