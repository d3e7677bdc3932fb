/*
 * Prices and places a store's order with the chosen payment, coupon and membership. Those choices
 * feed the estimate, so changing the coupon or membership changes its request; `placeOrder` goes
 * on only with a finished estimate without a failure. Place, wishes and free items come from the
 * route's params, while items, method and delivery time come from the cart. Once an order is made,
 * its outcome is logged for analytics.
 */
import { useEffect, useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import { formatWireTime } from "@/core/i18n/dates";
import type { ScreenProps } from "@/core/navigation";
import type { CartStoreEntry } from "@/core/store/cart";
import type { Id } from "@/core/utils/sameId";
import { convertCartItemsToCheckoutItems } from "@/screens/store/shared/cart/cartPrices";
import { useCart } from "@/screens/store/shared/cart/useCart";
import type { Coupon, MembershipPlan } from "@/screens/store/shared/estimation";
import { type CheckoutOrderRequest, StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import { orderLines } from "./shared/lines/orderLines";
import { cashFields, paymentFields } from "./shared/payment/paymentChoice";
import { usePaymentChoice, useOfferedPayment } from "./shared/payment/usePaymentChoice";
import { usePlaceOrder } from "./shared/payment/usePlaceOrder";
import { isAboutCoupon, showOrderFailure } from "./shared/price/estimateFailure";
import { useCartEstimationByStoreApi } from "./shared/price/useCartEstimationByStoreApi";

/** What the second step of a store's checkout knows and does. */
export function useStorePaymentController({
  route: { params },
}: ScreenProps<"StoreCheckoutPaymentScreen">) {
  const { store, serviceId = "", deliveryAddress, taken_free_items, isSchedule = false } = params;
  const { cart } = useCart();
  const method = cart.deliveryMethod ?? "delivery";
  const isTicket = !!store.using_eticket;
  const payment = usePaymentChoice();
  const { choice } = payment;
  const [coupon, setCoupon] = useState<Coupon>();
  const [vantra, setVantra] = useState<MembershipPlan>();
  const order = usePlaceOrder();

  // Shared by the estimate and the order, so that what is ordered has the same coupon, membership
  // and free items as what was priced.
  const common = {
    service_id: serviceId,
    coupon_code: coupon?.code,
    vantra_id: vantra?.id,
    delivery_method: method,
    is_verify_age: true,
    taken_free_items,
  } satisfies Partial<CheckoutOrderRequest>;
  const estimate = useCartEstimationByStoreApi({
    ...common,
    ...paymentFields(choice),
    store,
    // The order goes there too, whatever the cart's place is by now.
    address: deliveryAddress,
  });
  const { estimation, errors, isLoading, reload, storeCart } = estimate;
  const tips = useOfferedPayment(payment, estimation);

  // Without the coupon the next estimate succeeds, which would clear the refusal before it is told.
  const [couponRefusal, setCouponRefusal] = useState<unknown>();
  // Sets state while rendering, which React allows for a component's own state. It can't loop: the
  // next render has no coupon, so the condition is false.
  if (coupon && errors.http && isAboutCoupon(errors.http, coupon.code)) {
    setCoupon(undefined);
    setCouponRefusal(errors.http);
  }
  // Runs once for each new error value, so a render that leaves the error alone doesn't tell it
  // again.
  useEffect(() => {
    if (errors.http) showOrderFailure(errors.http);
  }, [errors.http]);
  useEffect(() => {
    if (couponRefusal) showOrderFailure(couponRefusal);
  }, [couponRefusal]);

  async function placeOrder() {
    if (!estimation || isLoading || errors.http) return;
    // A time left in the cart is ignored unless this checkout was opened as a scheduled one.
    const time = isSchedule ? cart.deliveryTime : undefined;
    // Holds the order without its payment fields, and is given to `order.place` apart from
    // `choice`. The address id goes along only for a delivery, the coordinates whatever the method
    // is. Without a time `scheduled_at` stays undefined.
    const wanted = {
      ...common,
      items: orderLines(storeCart?.items),
      include_utensil: params.utensil ?? true,
      company_id: store.store_id,
      latitude: deliveryAddress?.latitude,
      longitude: deliveryAddress?.longitude,
      delivery_address_id: method === "delivery" ? deliveryAddress?.user_addr_id : undefined,
      scheduled_at: time ? formatWireTime(time) : undefined,
      delivery_instruction: params.deliveryInstruction ?? "",
      delivery_option_id: params.deliveryOption?.id,
      eticket: store.using_eticket ?? undefined,
    };
    // Later spreads win, so a payment field would replace one of the same name in `wanted`.
    const body: CheckoutOrderRequest = {
      ...wanted,
      ...paymentFields(choice),
      ...cashFields(choice),
    };
    const outcome = await order.place({
      form: "store-checkout",
      name: store.company_name ?? "order",
      time,
      estimation,
      choice,
      wanted,
      // The key comes from `order.place`, so `send` must pass on the one it gets and not make its
      // own.
      send: async (key) => (await StoreOrderApi.checkout(body, key)).data,
      retriesCheck: true,
      isTicket,
      reload,
    });
    // Only an outcome that carries an order has an id to log, and one with the status "earlier"
    // isn't logged. Any status but "paid" is logged with `success` false.
    if ("made" in outcome && outcome.status !== "earlier")
      logOutcome(outcome.made.id, outcome.status === "paid");
  }

  /** @param success False also while nobody knows. */
  function logOutcome(orderId: Id, success: boolean) {
    const { analyticBanner: banner, analyticSpotlight: spotlight, originOrderId } = params;
    const { gateway, saved, flags } = choice;
    // Used only without a gateway and without a saved account. The gateway comes first: with both
    // present the method is "online", with just a saved one "card".
    const offline = flags.wallet ? "wallet_cash" : "cash";
    Analytics.logOrderCheckout({
      order_id: orderId,
      amount: estimation?.total,
      payment_provider: gateway?.label,
      cartItems: linesOf(storeCart),
      payment_method: gateway ? "online" : saved ? "card" : offline,
      success,
      service_id: String(serviceId),
      ...(banner && { banner: true, banner_id: banner.id, banner_position: banner.position }),
      ...(spotlight && { spotlight: true, spotlight_id: spotlight.id }),
      ...(originOrderId !== undefined && { reorder: true, reorder_order_id: originOrderId }),
    });
  }

  return {
    store,
    serviceId,
    cart,
    method,
    isSchedule,
    deliveryAddress,
    estimate,
    payment,
    tips,
    coupon,
    setCoupon,
    vantra,
    setVantra,
    itemIds: linesOf(storeCart).map(({ id }) => id),
    order,
    placeOrder,
  };
}

/**
 * Cuts the checkout items down to the three fields that analytics gets; `itemIds` is read from the
 * same lines.
 */
const linesOf = (entry?: CartStoreEntry) =>
  convertCartItemsToCheckoutItems(entry?.items).map(({ id, qty, options }) => ({
    id,
    qty,
    options,
  }));
