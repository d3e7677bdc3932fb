import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import { segment } from "@/core/api/encode";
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
  getPageById: async (id: Id) =>
    ApiClient.get<{ data: Page }>(`/api/v1/pages/detail/${segment(id)}`, await withAuthorization()),

  /** Says what the person thinks of sharing their data with the partner. */
  async agreeTerms(answer: Answer) {
    const device_uuid = await deviceInfo.uniqueId();
    return ApiClient.post(
      "/api/v1/agreement",
      { ...answer, device_uuid },
      await withAuthorization(),
    );
  },
};
