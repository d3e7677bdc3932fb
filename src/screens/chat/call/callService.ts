/*
 * Wraps the two server requests of a call as mutations: one fetches the token that opens the room,
 * the other makes the driver's phone ring. Both describe the person through `toCaller` and share
 * the retry settings in `attempts`.
 */
import { useMutation } from "@tanstack/react-query";
import { nonempty, string, type } from "superstruct";

import { parse } from "@/core/api/answers";
import AuthApi, { type CallParty } from "@/core/api/AuthApi";
import { INCOMING_CALL } from "@/core/AppConstants";
import type { UserInfo } from "@/core/store/user";
import { useUserInfo } from "@/core/user/useUserInfo";
import type { Id } from "@/core/utils/sameId";

import type { CallParams } from "../shared/params";

/**
 * Fields beyond the token are let through, but an empty token doesn't match.
 */
const Token = type({ token: nonempty(string()) });

const sound = "incoming_call";
/**
 * Retries come after the first try: a request that keeps failing runs four times, with nine
 * seconds of waiting in all.
 */
const attempts = { retry: 3, retryDelay: 3000 };

/**
 * Without a user, the gaps are filled with empty texts and the id 0.
 */
const toCaller = (user?: UserInfo): CallParty => ({
  type: "customer",
  name: user?.fullname ?? "",
  id: user?.id ?? 0,
  phone: user?.phone_display ?? "",
});

/** Lets the person into the room of an order's call. */
export function useGenerateToken() {
  const user = useUserInfo();
  return useMutation({
    mutationFn: async (order_no: Id) =>
      parse(
        Token,
        await AuthApi.generateTokenCall({ order_no: String(order_no), user: toCaller(user) }),
      ).token,
    ...attempts,
  });
}

interface Ring {
  order_no: Id;
  driverInfo: CallParams["driver_info"];
  socket_channel?: string;
  /** Whoever has hung up rings no more. */
  signal: AbortSignal;
}

/** Rings the driver. Each attempt tells its own time, by which old ones are ignored. */
export function useTriggerCallAction() {
  const user = useUserInfo();
  return useMutation({
    mutationFn: async ({ order_no, driverInfo, socket_channel, signal }: Ring) => {
      // A retry runs this function again, so a hang-up between two attempts is noticed here.
      // Returning counts as success, which also stops further retries.
      if (signal.aborted) return;
      const caller = toCaller(user);
      const message = `Get calling from #${caller.name}`;
      await AuthApi.triggerCall({
        order_no: String(order_no),
        socket_channel,
        caller: { ...caller, timestamp: Date.now() },
        sound,
        receiver: driverInfo,
        action: INCOMING_CALL,
        payload: {
          title: "Incoming Call",
          message,
          description: message,
          data: { order_no: String(order_no), action: INCOMING_CALL, sound },
        },
      });
    },
    ...attempts,
  });
}
