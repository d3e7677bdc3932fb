/*
 * Ties an item's card to the cart: it selects the quantity to show and gives the handlers for
 * opening, adding and removing. Adding passes through several checks, some of which wait for an
 * answer or a request, and ends in the cart, in the item's detail or in nothing. The cart is read
 * from the store at each of these steps, not from the last render, because it may have changed
 * during a wait.
 */
import { useNavigation } from "@react-navigation/native";

import { showFailure } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { DefaultAlternateItemOption } from "@/core/AppConstants";
import { AppStore, dispatch, useTypedSelector } from "@/core/store";
import { addItemToCard, removeItemVariantByID, setDeliveryMethod } from "@/core/store/CartActions";
import type { ItemOption, ItemRecord } from "@/core/store/records";

import { hasRoomFor, mayOverride } from "../cart/cartQuestions";
import { canAddOne, lookInCart } from "../cart/useCartForItem";
import type { MenuOrigin } from "./MenuOrigin";
import { useItemOptions } from "./useItemOptions";

/** What an item's card shows of the cart, and what its buttons do. */
export function useProduct(item: ItemRecord, origin: MenuOrigin, variantId?: string) {
  const navigation = useNavigation();
  const { cloud, store, serviceId, deliveryMethod, analyticBanner, analyticSpotlight } = origin;
  const question = { cloud, store, serviceId, deliveryMethod, item, variantId };
  // A function, not a value, so that each call sees the cart as it is at that moment.
  const standing = () => lookInCart(AppStore.getState().cart, question);
  // Selects only the quantity, so that other cards don't render when it changes.
  const quantity = useTypedSelector(({ cart }) => lookInCart(cart, question).quantity);
  // Reckoned from the selected quantity at each render; it both disables the plus and guards
  // onPressAdd.
  const canIncrement = canAddOne(item, quantity);
  // Passing false keeps a list of cards from asking for options on sight. They load only through
  // load(), which reuses an answer less than a minute old, and isFetching follows that request
  // because both share one query key.
  const { isFetching: loadingOptions, load } = useItemOptions(item, false);

  const openDetail = () =>
    navigation.navigate("ProductDetailModalScreen", {
      item,
      store,
      serviceId,
      cloud,
      deliveryMethod,
    });

  function add(option?: ItemOption) {
    const { enabled, defaultOption } = DefaultAlternateItemOption;
    // The default alternate is sent only while the constant enables it.
    const alternateItem = enabled ? defaultOption : undefined;
    // One piece per press; larger amounts are chosen in the detail.
    dispatch(addItemToCard({ cloud, serviceId, store, item, quantity: 1, option, alternateItem }));
    if (analyticBanner || analyticSpotlight)
      Analytics.logAddToCardByCampaign({
        store_id: store.store_id,
        store_name: store.company_name,
        item_id: item.id,
        item_category: String(item.category_id),
        item_name: item.name_en,
        quantity: 1,
        spotlight_id: analyticBanner?.spotlight_id,
        banner_id: analyticBanner?.id,
        banner_position: analyticBanner?.position,
      });
    // Follows each addition, so the cart takes over the delivery method of the menu that the item
    // came from.
    dispatch(setDeliveryMethod(deliveryMethod));
  }

  // The order counts: the cheap checks come first, then the question about room, and the options
  // are requested last. Every early return leaves the cart as it was.
  async function onPressAdd() {
    // The detail starts with as many as must be bought.
    if (item.min_order && !quantity) return openDetail();
    if (!canIncrement) return undefined;
    if (!(await hasRoomFor(store, cloud, standing()))) return undefined;
    if (!item.item_option_url) return add();
    try {
      const { options: choices, attributes } = await load();
      // The person has gone on meanwhile.
      if (!navigation.isFocused()) return undefined;
      // Without attributes and with exactly one option there is nothing to choose, so that option
      // is added at once. No option, two options or any attribute opens the detail instead.
      const [only] = choices;
      if (attributes.length || choices.length !== 1) return openDetail();
      if (await mayOverride(standing())) add(only);
    } catch (error) {
      // A failure is told only while this screen is in front; elsewhere the message would have no
      // visible cause.
      if (navigation.isFocused()) showFailure(error);
    }
    return undefined;
  }

  function onPressRemove() {
    // A card without a line of its own lowers the first variant in the cart. With nothing in the
    // cart there is no line, and the press does nothing.
    const line = variantId ?? Object.keys(standing().cartItem?.variant ?? {})[0];
    if (line === undefined) return;
    // A quantity may not stay between 0 and the least. With a least of 3, a press at 5 takes 1 and
    // leaves 4, while a press at 3 takes all 3.
    const least = item.min_order || 1;
    dispatch(
      removeItemVariantByID({
        cloud,
        store,
        itemId: item.id,
        variantId: line,
        quantity: quantity <= least ? least : 1,
      }),
    );
    const { id: item_id, category_id: item_category, name_en, price: value } = item;
    const items = [{ item_id, item_category, item_name: String(name_en), quantity: 1 }];
    Analytics.logRemoveFromCart({ currency: "USD", items, value });
  }

  return {
    quantity,
    disableIncrement: !canIncrement,
    loadingOptions,
    onPress: openDetail,
    // Drops the promise, since the button expects a handler that returns nothing.
    onPressAdd: () => void onPressAdd(),
    onPressRemove,
  };
}
