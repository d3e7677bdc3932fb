/*
 * Reads the maintenance flag on each render and draws an alert strip above the children while it
 * is set.
 */
import type { PropsWithChildren } from "react";

import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";

import { Container } from "../layout/Container";
import { TextProximaSoft } from "../text/TextProximaSoft";

/** A strip that shows, with what is in it, while the server is under maintenance. */
export function AppMaintenanceModeView({ children }: PropsWithChildren) {
  const { apiMaintenanceMode } = useAppMaintenanceMode();
  // The children go along with the strip, so they unmount when maintenance ends and lose whatever
  // state they held.
  if (!apiMaintenanceMode) return null;
  return (
    <>
      <Container role="alert" className="bg-destructive px-4 py-2">
        <TextProximaSoft
          fontSize="normal"
          fontWeight="600"
          textAlign="center"
          className="text-white"
        >
          Service is under maintenance
        </TextProximaSoft>
      </Container>
      {children}
    </>
  );
}
