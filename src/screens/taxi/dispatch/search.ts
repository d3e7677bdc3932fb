import type { Id } from "@/core/utils/sameId";

import type { BookedRide } from "../routes";
import type { DispatchAnswer } from "../shared/dispatch";

/** Where the search for a driver stands. Each entry into a state is a new object. */
export type Search =
  /** There is nothing to book. */
  | { state: "Idle" }
  | { state: "RequestingTripId" }
  /** `auto` is false when the person asks for the next driver. */
  | { state: "Dispatching"; requestId: Id; auto: boolean }
  | { state: "OfferOpen" | "AwaitingDriver"; requestId: Id; answer: DispatchAnswer }
  | { state: "DispatchFailed"; error: unknown }
  /** A driver has accepted, by what a message says. */
  | { state: "HandingOver"; before: Search }
  | { state: "Gone" };

export type SearchEvent =
  | { type: "asks"; requestId: Id; auto: boolean }
  | { type: "answered"; answer: DispatchAnswer }
  | { type: "failed"; error: unknown }
  | { type: "accepted" }
  /** The message was about something else. */
  | { type: "mistaken" }
  | { type: "left" };

/** After the app's restart the search goes on. */
export function firstSearch({ request, vehicleGroup, requestParam }: BookedRide): Search {
  if (request) return { state: "Dispatching", requestId: request.request_id, auto: true };
  return { state: vehicleGroup && requestParam ? "RequestingTripId" : "Idle" };
}

export function nextSearch(search: Search, event: SearchEvent): Search {
  if (search.state === "Gone") return search;
  if (event.type === "left") return { state: "Gone" };
  if (search.state === "HandingOver") return event.type === "mistaken" ? search.before : search;
  switch (event.type) {
    case "asks":
      return { state: "Dispatching", requestId: event.requestId, auto: event.auto };
    case "answered": {
      if (search.state !== "Dispatching") return search;
      const { answer } = event;
      const state = answer.driver_info ? "OfferOpen" : "AwaitingDriver";
      return { state, requestId: answer.request_id ?? search.requestId, answer };
    }
    case "failed":
      return { state: "DispatchFailed", error: event.error };
    case "accepted":
      return { state: "HandingOver", before: search };
    case "mistaken":
      return search;
  }
}
