import type { Participant } from "livekit-client";

/** Where a call stands. The phone is in the call's room, or on its way there, while `joining`, `alone` or `talking`. */
export interface CallState {
  step: "outside" | "joining" | "alone" | "talking" | "over";
  /** The way into the room, once it is known. */
  token?: string;
  isAnswered?: boolean;
  /** Who has been talked to. */
  other?: Participant;
  /** Why it is over, if the person has to be told. Both texts may be translation keys. */
  message?: { title: string; text: string };
}

type CallEvent =
  /** Whoever calls goes in at once, whoever is called when they answer. */
  | { type: "admit"; token: string; isIncoming: boolean }
  | { type: "answer" }
  | { type: "enter" }
  | { type: "meet"; other: Participant }
  /** The connection has ended for good, or the person has left the app. */
  | { type: "drop" }
  | { type: "end"; message?: CallState["message"] }
  /** Ends it unless somebody has answered meanwhile. */
  | { type: "giveUp" };

export const isInside = ({ step }: CallState) =>
  step === "joining" || step === "alone" || step === "talking";

/** Events that come too late, such as an answer after the end, change nothing. */
export function nextCallState(call: CallState, event: CallEvent): CallState {
  if (call.step === "over") return call;
  switch (event.type) {
    case "admit":
      if (call.step !== "outside") return call;
      return { ...call, step: event.isIncoming ? "outside" : "joining", token: event.token };
    case "answer":
      return call.step === "outside" && call.token
        ? { ...call, step: "joining", isAnswered: true }
        : call;
    case "enter":
      return call.step === "joining" ? { ...call, step: "alone" } : call;
    case "meet":
      return isInside(call) ? { ...call, step: "talking", other: event.other } : call;
    case "drop":
      return { ...call, step: "outside", other: undefined };
    case "end":
      return { ...call, step: "over", message: event.message };
    case "giveUp":
      return call.step === "talking" ? call : { ...call, step: "over" };
  }
}
