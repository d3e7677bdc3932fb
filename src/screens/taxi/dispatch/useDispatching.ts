import AsyncStorage from "@react-native-async-storage/async-storage";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { inform } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { MessageError, StorageKeys, TaxiStatus, TaxiTripStatus } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import { dispatch } from "@/core/store";
import { taxiUpdateTripStatus } from "@/core/store/taxi";
import { createRace } from "@/core/utils/createRace";
import { firstMessage, parseErrorActiveTaxiState, parseErrorSync } from "@/core/utils/ErrorUtils";
import { type Id, sameId } from "@/core/utils/sameId";
import { within } from "@/core/utils/within";

import { showTripFailure } from "../parts/showTripFailure";
import { useCancelTaxiRequest, useRequestTripId } from "../parts/tripChanges";
import { type TaxiEventMessage, useTaxiRealtime } from "../parts/useTaxiRealtime";
import type { BookedRide } from "../routes";
import type { DispatchAnswer } from "../shared/dispatch";
import { TaxiApi } from "../shared/TaxiApi";
import { useGetActiveTaxiTrip } from "../shared/useGetActiveTaxiTrip";

/** Seconds that an offer stands where the server doesn't say. */
const defaultTimeout = 20;

/** Milliseconds that an accepted ride is waited for. The live trip also finds it by itself. */
const patience = 5000;

interface Offer {
  isBusy?: boolean;
  answer?: DispatchAnswer;
  error?: unknown;
}

/**
 * Books a ride and offers it to one driver after the other, until someone accepts or the person
 * cancels. Whichever is first ends everything else: timers, declines and late answers.
 */
export function useDispatching(ride: BookedRide) {
  const { vehicleGroup, vehicle, requestParam } = ride;
  const translate = useTranslate();
  const screen = useOwnScreen();
  const isGone = useIsGone();
  const booking = useRequestTripId();
  const trip = useGetActiveTaxiTrip();
  const cancel = useCancelTaxiRequest();
  const [race] = useState(createRace);
  const [offer, setOffer] = useState<Offer>({});
  const [isAccepted, setIsAccepted] = useState(false);
  const [isCancelOpen, setIsCancelOpen] = useState(false);
  const isOver = useRef(false);
  /** Counts at once: `cancel.isPending` only after the next render, too late for a second press. */
  const isCancelling = useRef(false);
  /** A driver has accepted while the person's cancellation was on its way. */
  const isAcceptedMeanwhile = useRef(false);

  const dispatchId = booking.data?.request_id;
  const vehicleId = vehicleGroup?.random ? undefined : vehicle?.id;
  const group_id = vehicleGroup?.id;
  const params = { payment_method: requestParam?.payment, vehicle_id: vehicleId, group_id };

  const leave = () => {
    isOver.current = true;
    screen.close();
  };

  async function askDriver(requestId: Id, auto: boolean) {
    if (isOver.current || isGone()) return;
    const isLatest = race.enter();
    setOffer({ isBusy: true });
    const next: Offer = await TaxiApi.taxiRedispatchDriver({ requestId, auto }).then(
      (answer) => ({ answer }),
      (error: unknown) => ({ error }),
    );
    if (!isLatest() || isOver.current || isGone()) return;
    // A driver may have accepted. A trip that isn't found is a failure like any other.
    if (parseErrorActiveTaxiState(next.error)) await findTrip(requestId);
    if (isLatest() && !isOver.current && !isGone()) setOffer(next);
  }

  async function onRefused(error: unknown) {
    await inform({ title: "Oops", text: parseErrorSync(error).errors.flat().join(",") });
    // The reason may be a trip that runs already.
    dispatch(taxiUpdateTripStatus(TaxiTripStatus.REQUIRE_CHECK));
    leave();
  }

  // Once. None of the answers is heard when the screen has closed.
  const start = useEffectEvent(() => {
    if (!vehicleGroup || !requestParam) return;
    booking.mutate(
      { vehicleId, group_id, params: requestParam },
      {
        onSuccess: ({ request_id }) => void askDriver(request_id, true),
        onError: (error) => void onRefused(error),
      },
    );
  });
  useEffect(() => start(), []);

  /** Goes on to the live trip, once. */
  async function handOver(requestId = dispatchId) {
    if (isOver.current) return;
    isOver.current = true;
    setIsAccepted(true);
    const found = await within(patience, trip.refetch(), undefined);
    if (isGone()) return;
    screen.replace("TaxiOnTripScreen", ride);
    if (found?.isSuccess && sameId(found.data?.request_id, requestId)) {
      void AsyncStorage.setItem(StorageKeys.OUTSTANDING, "1").catch(() => {});
      Analytics.logTaxiBookingSuccess({ params });
    } else {
      // The home asks for it again.
      dispatch(taxiUpdateTripStatus(TaxiTripStatus.REQUIRE_CHECK));
      Analytics.logTaxiBookingFail({ params });
    }
  }

  /** Looks for an acceptance of which nobody has told. */
  async function findTrip(requestId: Id) {
    const { data, isSuccess } = await trip.refetch();
    if (isSuccess && data?.driver && sameId(data.request_id, requestId)) accept(requestId);
  }

  function accept(requestId?: Id) {
    if (isCancelling.current) isAcceptedMeanwhile.current = true;
    else void handOver(requestId);
  }

  function onEvent({ event, driver_id, request_id: eventOf }: TaxiEventMessage) {
    // A late push message may be about an earlier ride. Nobody can accept one without an id.
    if (eventOf && !sameId(eventOf, dispatchId)) return;
    if (event === TaxiStatus.TAXI_ACCEPT || event === TaxiStatus.TAXI_DRIVER_ACTIVE) accept();
    if (event !== TaxiStatus.TAXI_DECLINE) return;
    Analytics.logTaxiBookingFail({ params });
    const { driver_info, request_id } = offer.answer ?? {};
    if (sameId(driver_id, driver_info?.id)) void askDriver(request_id ?? dispatchId!, true);
  }
  useTaxiRealtime(booking.data?.notification_channel, onEvent);
  useAppStateChange({
    onResumeFromBackground() {
      if (dispatchId && !isOver.current) void findTrip(dispatchId);
    },
  });

  const { answer } = offer;
  const onTimeout = useEffectEvent(() => {
    const requestId = answer?.request_id ?? dispatchId;
    if (requestId) void askDriver(requestId, true);
  });
  useEffect(() => {
    if (!answer?.driver_info || isAccepted) return;
    const seconds = Number(answer.timeout ?? defaultTimeout) || defaultTimeout;
    const timer = setTimeout(() => onTimeout(), seconds * 1000);
    return () => clearTimeout(timer);
  }, [answer, isAccepted]);

  const isUnreachable = Boolean(offer.error) && parseErrorSync(offer.error).status === 0;
  const message = isUnreachable ? translate("network_unstable") : firstMessage(offer.error);
  const isRequestTimeout = message === MessageError["Request timeout! please retry with a new one"];

  async function onCancelDispatch(reason: string) {
    if (!dispatchId || isOver.current || isCancelling.current) return;
    isCancelling.current = true;
    try {
      await cancel.mutateAsync({ dispatchId, reason });
    } catch (error) {
      isCancelling.current = false;
      showTripFailure(error);
      if (firstMessage(error) === MessageError["Request has already Cancelled"]) return leave();
      if (isAcceptedMeanwhile.current) void handOver();
      return;
    }
    dispatch(taxiUpdateTripStatus(TaxiTripStatus.NO_TRIP));
    leave();
    Analytics.logTaxiBookingPressCancel({ dispatch_id: dispatchId, cancel_reason: reason });
  }

  return {
    dispatchId,
    answer: isAccepted ? undefined : answer,
    /** Nobody knows yet who is asked. */
    isAsking: Boolean(offer.isBusy) || booking.isPending,
    isAccepted,
    error: message,
    isKnownError: Boolean(message && message in MessageError),
    isRequestTimeout,
    onRetryDispatch: () => dispatchId && void askDriver(dispatchId, false),
    onCancelJob: () => {
      if (isAccepted) return;
      if (!dispatchId || isRequestTimeout) leave();
      else setIsCancelOpen(true);
    },
    isCancelOpen,
    closeCancel: () => setIsCancelOpen(false),
    isCancelling: cancel.isPending,
    onCancelDispatch: (reason: string) => void onCancelDispatch(reason),
  };
}
