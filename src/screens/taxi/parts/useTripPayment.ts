import { useEffect, useEffectEvent, useState } from "react";

import { showToast } from "@/components/overlays/feedback";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { PaymentMethod } from "@/core/AppConstants";
import { useDelay } from "@/core/hooks/useDelay";
import { useSubmit } from "@/core/hooks/useSubmit";
import { delay } from "@/core/utils/CoreUtils";
import { sameId } from "@/core/utils/sameId";
import type { PaymentOutcome } from "@/screens/payment/shared/run/PaymentPlan";
import { usePayment } from "@/screens/payment/shared/usePayment";
import { useCardListApi } from "@/screens/payment/shared/ways/useCardListApi";
import { useTaxiPaymentMethod } from "@/screens/payment/shared/ways/useTaxiPaymentMethod";

import { type ChangedPayment, TaxiApi } from "../shared/TaxiApi";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { determineIfIsCard } from "./determineIfIsCard";
import { showTripFailure } from "./showTripFailure";
import { useChangePayment } from "./tripChanges";

/** After a payment the server needs a moment until the ride says that it is paid. */
const settling = 10_000;
const checkPause = 2000;

const toChange = (choice: "Cash" | PaymentCard | PaymentProvider): ChangedPayment => {
  if (choice === "Cash") return { payment: "Cash" };
  if (!determineIfIsCard(choice)) return { payment: "Card", payment_gateway: choice.value };
  const { card_type = "", id } = choice;
  return { payment: "Card", payment_gateway: card_type.toLowerCase(), payment_card_id: String(id) };
};

const isPaidBy = (trip: TaxiTrip, { payment, payment_gateway, payment_card_id }: ChangedPayment) =>
  trip.pay_by === payment &&
  (payment_card_id
    ? sameId(trip.payment_card_id, payment_card_id)
    : !trip.payment_card_id && (payment === "Cash" || trip.payment_gateway === payment_gateway));

/** Whether anything may have been paid. What was refused can be tried again at once. */
const wasOpened = ({ status }: PaymentOutcome<unknown>) =>
  status === "paid" || status === "unknown" || status === "unconfirmed";

/**
 * Pays a running or a past ride, and changes how it is paid.
 * @param reload Asks the server for the ride. Gives null when it no longer runs, and nothing when
 * that fails.
 */
export function useTripPayment(
  trip: TaxiTrip | undefined,
  reload: () => Promise<TaxiTrip | null | undefined>,
) {
  const { pay } = usePayment();
  const wait = useDelay();
  const { mutateAsync: change } = useChangePayment();
  const paying = useSubmit();
  const changing = useSubmit();
  const [isSettling, setIsSettling] = useState(false);
  const hasCard = trip?.pay_by === PaymentMethod.Card && trip.payment_card_id != null;
  const cards = useCardListApi({ service: "taxi" }, { enabled: hasCard });
  const isOpen = !trip?.is_paid && Boolean(trip?.can_change_payment || trip?.allow_pay);
  const methods = useTaxiPaymentMethod({ enabled: isOpen });

  // What can be paid with may have changed since the ride was booked.
  const allowsPay = Boolean(trip?.allow_pay);
  const reloadMethods = () => {
    void methods.refetch();
    if (hasCard) void cards.refetch();
  };
  const prepare = useEffectEvent(reloadMethods);
  useEffect(() => {
    if (allowsPay) prepare();
  }, [allowsPay]);

  const findCard = (list: PaymentCard[] | undefined, id = trip?.payment_card_id) =>
    list?.find((card) => sameId(card.id, id));

  /** Whoever pays with a card must not get past its PIN because the list is late, or fails. */
  async function methodOf({ payment_card_id: id, payment_gateway }: TaxiTrip) {
    if (!id) {
      const value = payment_gateway ?? "";
      const known = methods.data?.online_payment_list.find((one) => one.value === value);
      return { type: "online", provider: known ?? { value } } as const;
    }
    const card = findCard(cards.data?.data, id);
    if (card) return { type: "card", card } as const;
    const { data } = await cards.refetch({ throwOnError: true });
    return { type: "card", card: findCard(data?.data, id) ?? { id } } as const;
  }

  /** A ride may end while it is being paid. Its bill knows the rest. */
  async function ask() {
    const fresh = await reload();
    if (fresh !== null || !trip?.trip_id) return fresh;
    return TaxiApi.getTaxiHistoryDetail(trip.trip_id).catch(() => undefined);
  }

  async function isPaid() {
    for (const pause of [0, checkPause]) {
      await delay(pause);
      const fresh = await ask();
      if (fresh && !fresh.allow_pay) return true;
      if (!fresh) return undefined;
    }
    return false;
  }

  async function payNow() {
    // It may have been paid elsewhere, or by a payment of which nobody has heard.
    const fresh = await ask();
    if (!fresh) return showTripFailure(undefined);
    if (!fresh.allow_pay || !fresh.request_id) return;
    const { request_id } = fresh;
    const method = await methodOf(fresh).catch(showTripFailure);
    if (!method) return;
    const outcome = await pay({
      form: `taxi:${request_id}`,
      name: "Taxi",
      price: fresh.total ?? fresh.total_fare,
      draft: request_id,
      isDebt: true,
      method,
      create: ({ key }) => TaxiApi.taxiRequestPaymentId(request_id, key),
      idOf: ({ taxi_payment_id }) => taxi_payment_id,
      purpose: "taxi",
      takesCardsToGateway: true,
      // The ride itself tells whether it is paid.
      transactionOf: () => undefined,
      isPaid,
      onPaid: () => showToast({ text: "paid", type: "success" }),
    });
    if (!wasOpened(outcome)) return;
    setIsSettling(true);
    void wait(settling).then(() => setIsSettling(false));
    void reload();
  }

  async function changeTo(choice: "Cash" | PaymentCard | PaymentProvider) {
    if (!trip?.request_id) return;
    const wanted = { requestId: trip.request_id, params: toChange(choice) };
    const task = async () => {
      await change(wanted);
      await reload();
      return true;
    };
    await changing.submit(task, {
      async find() {
        const fresh = await reload();
        return (fresh && isPaidBy(fresh, wanted.params)) || undefined;
      },
      onFailure: showTripFailure,
    });
  }

  return {
    selectedCard: findCard(cards.data?.data),
    methods: methods.data,
    methodsError: methods.data ? null : methods.error,
    reloadMethods,
    isChanging: changing.isBusy,
    changeTo: (choice: "Cash" | PaymentCard | PaymentProvider) => void changeTo(choice),
    /** From the press until the person is back. */
    isPaying: paying.isBusy,
    isBusy: paying.isBusy || isSettling || changing.isBusy,
    payNow: () => void paying.submit(payNow),
  };
}

export type TripPaymentActions = ReturnType<typeof useTripPayment>;
