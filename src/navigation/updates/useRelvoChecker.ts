/*
 * Checks for an update on mount and after an absence of more than three hours, downloads what it
 * finds, and reports downloads and installations. The ref lastCheck carries the time between the
 * mount, background and resume handlers. Failures end up in the debug log, so none of this
 * disturbs the app.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { useEffect, useEffectEvent, useRef } from "react";

import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { hour } from "@/core/utils/durations";
import { updates } from "@/platform/updates";

import { useRelvoEventLogger } from "./useRelvoEventLogger";

/**
 * Holds the deployment last reported as installed, so that later starts don't report it again.
 */
const installedKey = "@relvo:event:installed";

/** Looks for updates at the start and after long absences, and reports them. Use it once. */
export function useRelvoChecker() {
  const { running, downloaded } = updates.useUpdates();
  const { mutateAsync: report } = useRelvoEventLogger();
  const lastCheck = useRef(0);

  async function download() {
    const { deploymentId } = await updates.download();
    if (deploymentId) await report({ event: "downloaded", data: { deploymentId } });
  }

  async function checkUpdateAndDownload() {
    try {
      // The download isn't awaited and catches its own failure, so a caller's then runs once the
      // check is over.
      if (await updates.check()) download().catch(console.debug);
    } catch (failure) {
      console.debug(failure);
    }
  }

  const start = useEffectEvent(() => {
    lastCheck.current = Date.now();
    void checkUpdateAndDownload();
  });
  useEffect(() => start(), []);

  // Leaving counts like a check: the three hours run from the later of the two.
  const mark = () => void (lastCheck.current = Date.now());
  useAppStateChange({
    onResumeFromBackground() {
      if (Date.now() - lastCheck.current > 3 * hour) void checkUpdateAndDownload().then(mark);
    },
    onAppBackground: mark,
  });

  const logInstalledEvent = useEffectEvent(async () => {
    const { deploymentId } = running.metadata;
    if (!deploymentId || (await AsyncStorage.getItem(installedKey)) === deploymentId) return;
    await report({ event: "installed", data: { deploymentId } });
    // Stored after the report has succeeded; if that fails, a later run tries again.
    await AsyncStorage.setItem(installedKey, deploymentId);
  });
  useEffect(() => {
    logInstalledEvent().catch(console.debug);
  }, [running.id, running.channel, running.runtimeVersion]);

  return { handleRestartApp: updates.restart, running, downloaded };
}
