import { type Dispatch, useEffect, useEffectEvent } from "react";

import { MessageError } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import { firstMessage, parseErrorActiveTaxiState, parseErrorSync } from "@/core/utils/ErrorUtils";

import { TaxiApi } from "../shared/TaxiApi";
import type { Search, SearchEvent } from "./search";

/** The request has ended at the server, so that only a new one helps. */
const endings: (string | undefined)[] = [
  MessageError["Request timeout! please retry with a new one"],
  MessageError["Request has already Cancelled"],
];

/** Seconds that an offer stands where the server doesn't say. */
const defaultTimeout = 20;

/**
 * Has the request offered to a driver whenever the search says so, and to the next one when the offer's
 * time is over. Whatever else happens first ends the question or the time.
 * @param findTrip Tells whether a driver has accepted meanwhile.
 */
export function useDriverOffer(
  search: Search,
  send: Dispatch<SearchEvent>,
  findTrip: () => Promise<boolean>,
) {
  const translate = useTranslate();

  const ask = useEffectEvent(
    async ({
      requestId,
      auto,
    }: Extract<Search, { state: "Dispatching" }>): Promise<SearchEvent> => {
      try {
        const answer = await TaxiApi.taxiRedispatchDriver({ requestId, auto });
        return { type: "answered", answer };
      } catch (error) {
        // A trip that isn't found is a failure like any other.
        const isTaken = parseErrorActiveTaxiState(error) && (await findTrip());
        return isTaken ? { type: "accepted" } : { type: "failed", error };
      }
    },
  );
  useEffect(() => {
    if (search.state !== "Dispatching") return;
    let isCurrent = true;
    void ask(search).then((event) => isCurrent && send(event));
    return () => void (isCurrent = false);
  }, [search, send]);

  useEffect(() => {
    if (search.state !== "OfferOpen") return;
    const { requestId, answer } = search;
    const seconds = Number(answer.timeout ?? defaultTimeout) || defaultTimeout;
    const askNext = () => send({ type: "asks", requestId, auto: true });
    const timer = setTimeout(askNext, seconds * 1000);
    return () => clearTimeout(timer);
  }, [search, send]);

  const failure = search.state === "DispatchFailed" ? search.error : undefined;
  const isUnreachable = Boolean(failure) && parseErrorSync(failure).status === 0;
  const error = isUnreachable ? translate("network_unstable") : firstMessage(failure);
  return {
    answer: "answer" in search ? search.answer : undefined,
    /** Why no driver is asked. */
    error,
    isKnownError: Boolean(error && error in MessageError),
    isOver: endings.includes(error),
  };
}
