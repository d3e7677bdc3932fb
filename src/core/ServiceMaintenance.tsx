import { isAxiosError } from "axios";
import {
  createContext,
  type PropsWithChildren,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from "react";

import ApiClient from "./api/ApiClient";
import { request } from "./api/request";
import { useAppStateChange } from "./hooks/useAppStateChange";
import { askUnanswered } from "./queryClient";
import { minute } from "./utils/durations";

const probeDelay = 10_000;

interface ServiceMaintenance {
  apiMaintenanceMode: boolean;
  /** Looks whether the server is back. */
  retry(): void;
}

export const ServiceMaintenanceContext = createContext<ServiceMaintenance>({
  apiMaintenanceMode: false,
  retry() {},
});

export const useAppMaintenanceMode = () => use(ServiceMaintenanceContext);

export const isMaintenanceStatus = (status?: number) => status === 503;

const isMaintenanceError = (error: unknown) =>
  isAxiosError(error) && isMaintenanceStatus(error.response?.status);

/** Tells the screens when the server takes no orders. */
export function ServiceMaintenanceContextProvider({ children }: PropsWithChildren) {
  const [apiMaintenanceMode, setApiMaintenanceMode] = useState(false);

  useEffect(() => {
    const { response } = ApiClient.interceptors;
    const observer = response.use(undefined, (error) => {
      if (isMaintenanceError(error)) setApiMaintenanceMode(true);
      return Promise.reject(error);
    });
    return () => response.eject(observer);
  }, []);

  const lastAsked = useRef(0);

  /** Fills the screens again. A part of the server that stays away must not bring the mode back for ever. */
  const askAgain = () => {
    if (Date.now() - lastAsked.current < minute) return;
    lastAsked.current = Date.now();
    void askUnanswered();
  };

  const checkServerStatus = async () => {
    try {
      await request.get("/api/v1/contact");
      setApiMaintenanceMode(false);
      askAgain();
    } catch (error) {
      setApiMaintenanceMode(isMaintenanceError(error));
    }
  };

  // Only once: while the server goes on answering 503, the person asks again, by `retry` or a return.
  const probe = useEffectEvent(checkServerStatus);
  useEffect(() => {
    if (!apiMaintenanceMode) return;
    const timer = setTimeout(() => void probe(), probeDelay);
    return () => clearTimeout(timer);
  }, [apiMaintenanceMode]);

  const retry = () => {
    if (apiMaintenanceMode) void checkServerStatus();
  };
  useAppStateChange({ onResumeFromBackground: retry });

  return (
    <ServiceMaintenanceContext value={{ apiMaintenanceMode, retry }}>
      {children}
    </ServiceMaintenanceContext>
  );
}
