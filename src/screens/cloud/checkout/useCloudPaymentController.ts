/*
 * Prices a Cloud's order for the chosen way of paying and sends it off. The payment choice flows
 * into the estimate, whose result decides which payments and tips are offered and supplies the
 * reference key for the order. Free items and wishes arrive as route params from the first step,
 * while stores and delivery time are read from the cart. An order can be placed only when a
 * finished estimate without an error is at hand.
 */
import { useEffect, useState } from "react";

import { formatWireTime } from "@/core/i18n/dates";
import type { ScreenProps } from "@/core/navigation";
import { pointOf } from "@/core/utils/LocationUtils";
import { cashFields, paymentFields } from "@/screens/checkout/shared/payment/paymentChoice";
import {
  useOfferedPayment,
  usePaymentChoice,
} from "@/screens/checkout/shared/payment/usePaymentChoice";
import { usePlaceOrder } from "@/screens/checkout/shared/payment/usePlaceOrder";
import { showOrderFailure } from "@/screens/checkout/shared/price/estimateFailure";
import { useCart } from "@/screens/store/shared/cart/useCart";

import { type CloudCheckoutRequest, CloudGroupApi } from "../parts/CloudGroupApi";
import { cloudOrders, useCartEstimationByCloud } from "./useCartEstimationByCloud";

/** What the second step of a Cloud's checkout knows and does. */
export function useCloudPaymentController({
  route: { params },
}: ScreenProps<"CloudCheckoutPaymentScreen">) {
  const { freeItems, tempStoreFreeItems } = params;
  const { cart } = useCart();
  const { cloud, cloudServiceId, deliveryTime } = cart;
  // Where the checkout has said that it goes, whatever the cart's place is by now.
  const [deliveryAddress] = useState(cart.deliveryAddress);
  const payment = usePaymentChoice();
  const { choice } = payment;
  const order = usePlaceOrder();

  // The card's mask is left out and the other payment fields become part of the estimate's input,
  // so another choice of payment leads to another estimate.
  const { card_mask: _, ...chosen } = paymentFields(choice);
  const estimate = useCartEstimationByCloud({
    ...chosen,
    address: deliveryAddress,
    is_verify_age: true,
    fetchKey: "checkout-payment",
    freeItems,
    tempFreeItems: tempStoreFreeItems,
  });
  const { estimation, errors, isLoading, reload } = estimate;
  const tips = useOfferedPayment(payment, estimation);

  // Depends on the error itself, so one failure is shown once and not again with each render.
  useEffect(() => {
    if (errors.http) showOrderFailure(errors.http);
  }, [errors.http]);

  // Does nothing while the estimate is missing, loading or failed, or without an address, so an
  // order can't go out on a price that is still being worked out.
  async function placeOrder() {
    if (!estimation || isLoading || errors.http || !deliveryAddress) return;
    const { card_mask: __, ...paid } = paymentFields(choice);
    // When the estimate adds free items by itself, no ids are sent along. Otherwise each store
    // sends its own: freeItems of { 7: [{ item: { id: 31 } }] } gives [31] for store 7 and
    // undefined for a store without an entry.
    const isAutomatic = !!estimation.auto_add_free_item;
    // Holds what is ordered, without payment fields or reference key. It is handed to order.place
    // beside the body, so that the order can be recognised when only those differ.
    const wanted = {
      group_id: cloud?.id,
      service_id: cloudServiceId,
      delivery_address_id: deliveryAddress.user_addr_id,
      latitude: pointOf(deliveryAddress)?.latitude ?? 0,
      longitude: pointOf(deliveryAddress)?.longitude ?? 0,
      orders: cloudOrders(cart, (id) =>
        isAutomatic ? undefined : freeItems?.[id]?.map(({ item }) => item.id),
      ),
      delivery_instruction: params.deliveryInstruction ?? "",
      delivery_option_id: params.deliveryOption?.id,
      include_utensil: params.utensil ?? true,
      scheduled_at: deliveryTime ? formatWireTime(deliveryTime) : undefined,
    };
    // Each estimate has another key. An order that waits for its payment is still the same.
    const reference_key = String(estimation.reference_key ?? "");
    // The reference key is spread in last, so none of the payment or cash fields can replace it.
    const body: CloudCheckoutRequest = { ...wanted, ...paid, ...cashFields(choice), reference_key };
    await order.place({
      form: "cloud-checkout",
      name: cloud?.title ?? "order",
      time: deliveryTime,
      estimation,
      choice,
      wanted,
      // The key comes from order.place with each call, while the body is fixed beforehand: sending
      // again repeats the same order.
      send: async (key) => (await CloudGroupApi.checkout(body, key)).data,
      reload,
    });
  }

  return {
    cart,
    deliveryAddress,
    estimate,
    payment,
    tips,
    order,
    placeOrder,
  };
}
