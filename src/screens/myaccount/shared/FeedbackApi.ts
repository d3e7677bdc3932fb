import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export interface FeedbackForm {
  title: string;
  description: string;
  /** Empty, or a picture as a data address. */
  image: string;
  service_id: Id | null;
}

export const FeedbackApi = {
  sendFeedback: (feedback: FeedbackForm) =>
    request.post("/api/v1/feedback", feedback, { isUnread: true }),
};
