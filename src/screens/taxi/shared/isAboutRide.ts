import { EType, TaxiStatus } from "@/core/AppConstants";
import { fieldsOf } from "@/core/push/pushFields";
import type { PushMessageData } from "@/core/store/application";

const events: unknown[] = Object.values(TaxiStatus);

/** Whether a push message tells of something that has happened to a ride. */
export const isAboutRide = ({ eType, event, message }: PushMessageData) =>
  eType === EType.RIDE || events.includes(event) || events.includes(fieldsOf(message)?.event);
