import { ExpressStatus } from "@/core/AppConstants";
import { idOf, fieldsOf, textOf } from "@/core/push/pushFields";
import type { PushMessageData } from "@/core/store/application";
import { type Id, sameId } from "@/core/utils/sameId";

/** Whether a message tells how far a delivery has got. It may do so one level deeper. */
export function isProgress({ message }: PushMessageData) {
  const told = fieldsOf(message);
  const event = textOf(told?.event) ?? textOf(fieldsOf(told?.message)?.event);
  return !!event && Object.hasOwn(ExpressStatus, event);
}

/** Whether somebody has given an address of this delivery. */
export const isAddressOf = ({ event, request_id }: PushMessageData, requestId: Id) =>
  (event === "PickupHasUpdated" || event === "DropsHasUpdated") &&
  sameId(idOf(request_id), requestId);
