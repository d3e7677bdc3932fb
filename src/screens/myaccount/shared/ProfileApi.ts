import { recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";
import { deviceInfo } from "@/platform/deviceInfo";

/** A content page of the server, such as the terms. */
export interface Page {
  link?: string | null;
  image?: string | null;
}

interface Answer {
  action: "accept" | "decline" | "dismiss";
  utm_source?: string;
  consent_type: string;
}

export const ProfileApi = {
  async getPageById(id: Id, signal?: AbortSignal) {
    const path = `/api/v1/pages/detail/${segment(id)}`;
    const { data } = await request.get<{ data: Page }>(path, { signal });
    return recordOf<Page>(data);
  },

  /** Says what the person thinks of sharing their data with the partner. */
  agreeTerms: async (answer: Answer) =>
    request.post("/api/v1/agreement", { ...answer, device_uuid: await deviceInfo.uniqueId() }),
};
