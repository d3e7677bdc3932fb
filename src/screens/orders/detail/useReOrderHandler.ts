/*
 * Turns a past order into a cart within one submission. A press fetches the store and looks up the
 * old delivery address side by side, waits until the screen is on top, and then rewrites the cart
 * in a run of dispatches. The checkout opens after the last of them, so it finds the cart
 * complete. If the store can't be fetched, the cart stays as it was, because nothing has been
 * dispatched by then.
 */
import { Analytics } from "@/core/analytics/Analytics";
import { entriesOf } from "@/core/api/answers";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { queryClient } from "@/core/queryClient";
import { AppStore, dispatch } from "@/core/store";
import {
  clearCart,
  reOrder,
  setCloudServiceId,
  setDeliveryAddress,
  setDeliveryMethod,
} from "@/core/store/CartActions";
import { useUserInfo } from "@/core/user/useUserInfo";
import { minute } from "@/core/utils/durations";
import { toNumber } from "@/core/utils/money";
import { sameId } from "@/core/utils/sameId";
import { within } from "@/core/utils/within";
import { checkoutAddressesQuery, ownAddresses } from "@/screens/address/shared/checkoutAddresses";
import { usePrefetchCheckoutAddress } from "@/screens/address/shared/usePrefetchCheckoutAddress";
import { openCheckout } from "@/screens/store/shared/cart/openCheckout";
import { readAddOn, readOption } from "@/screens/store/shared/readItem";
import { StoreApi } from "@/screens/store/shared/StoreApi";

import type { OrderDetail, OrderDetailLine } from "../shared/OrderDetail";

/** The cart adds these up. */
const withNumbers = (line: OrderDetailLine) => ({
  ...line,
  fPrice: toNumber(line.fPrice) ?? 0,
  iQty: toNumber(line.iQty) ?? 1,
  options: entriesOf(line.options).map(readOption),
  attributes: entriesOf(line.attributes).map(readAddOn),
});

/**
 * Makes a past order the cart, and opens the checkout, where the server prices it anew. What was in
 * the cart is gone then, but not before the store has answered.
 */
export function useReOrderHandler(order: OrderDetail) {
  const screen = useOwnScreen();
  const { submit, ...submission } = useSubmit();
  const userId = useUserInfo()?.id;
  const { company, customerAddress } = order;
  const serviceId = order.serive_id ?? "";
  const origin = { service_id: serviceId, store_id: company?.id };
  usePrefetchCheckoutAddress(!!company, origin);

  /** Where the order went, if that is still among the person's addresses. */
  async function findAddress() {
    // An address book fetched less than a minute ago comes from the cache, without a request.
    const query = { ...checkoutAddressesQuery(userId, origin), staleTime: minute };
    // A failure counts as no address found. Otherwise it would reject the Promise.all below and
    // end the reorder, though the store may have answered.
    const book = await within(3000, queryClient.fetchQuery(query)).catch(() => undefined);
    return (
      book &&
      ownAddresses(book).find((one) => sameId(one.user_addr_id, customerAddress?.iUserAddressId))
    );
  }

  const handleReorder = () =>
    submit(async () => {
      const [store, address] = await Promise.all([
        StoreApi.getStoreDetail({
          storeId: company?.id ?? "",
          serviceId,
          latitude: customerAddress?.vLatitude ?? undefined,
          longitude: customerAddress?.vLongitude ?? undefined,
        }),
        findAddress(),
      ]);
      // A call may have come in between.
      if (!(await screen.untilOnTop())) return;

      // A Cloud that is open below is still ordered from under its service.
      const { cloudServiceId } = AppStore.getState().cart;
      // The Cloud's id is read before the cart is cleared and put back right after.
      dispatch(clearCart());
      dispatch(setCloudServiceId({ cloudServiceId }));
      dispatch(setDeliveryMethod(order.delivery_method ?? undefined));
      // Free items don't carry over: two paid lines and one free line make a cart of two.
      const lines = entriesOf(order.orderDetail).filter(({ is_free_item }) => !is_free_item);
      // A line without a readable price goes in at 0, and one without a readable quantity as a
      // single piece.
      dispatch(
        reOrder({ store, order: { serive_id: serviceId, orderDetail: lines.map(withNumbers) } }),
      );
      // Without a match no address is set here, and the checkout opens all the same.
      if (address) dispatch(setDeliveryAddress(address));

      openCheckout("StoreCheckoutScreen", {
        serviceId,
        originOrderId: order.order_id,
        delivery_instruction: order.delivery_instruction ?? undefined,
      });
      Analytics.logReorder({
        origin_order_id: order.order_id,
        service_id: serviceId,
        store_id: company?.id,
      });
    });

  return { ...submission, handleReorder };
}
