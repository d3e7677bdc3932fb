import { useMutation } from "@tanstack/react-query";
import axios from "axios";

import { segment } from "@/core/api/encode";
import AppConfig from "@/core/AppConfig";
import { deviceInfo } from "@/platform/deviceInfo";

interface Report {
  event: "downloaded" | "installed";
  data: { deploymentId: string };
}

async function send({ event, data: { deploymentId } }: Report) {
  const { baseUrl, appId, projectId } = AppConfig.Relvo;
  const body = { app_id: appId, deployment_id: deploymentId };
  const device = event === "installed" && { device_id: await deviceInfo.uniqueId() };
  // Not through the app's own client: the update service mustn't learn who the user is.
  return axios.post(`${baseUrl}/api/updates/${segment(projectId)}/events/${event}`, {
    ...body,
    ...device,
  });
}

/** Tells the update service what became of a deployment. */
export const useRelvoEventLogger = () => useMutation({ mutationFn: send });
