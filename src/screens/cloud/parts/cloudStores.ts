import type { StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

/** A store as its Cloud lists it. */
export interface CloudStore extends StoreRecord {
  /** The service under which it sells there. */
  cloud_service_id?: Id | null;
}

export const serviceOf = ({ cloud_service_id, service_id }: CloudStore) =>
  cloud_service_id ?? service_id ?? "";
