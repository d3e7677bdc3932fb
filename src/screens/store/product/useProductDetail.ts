/*
 * Holds the state behind adding an item to the cart or changing a line that is already there, and
 * hands it to the product screen as one object. The cart is looked up with the screen's
 * parameters, and a line found there switches the hook to editing, which also seeds quantity,
 * note, alternate and choices. Limits are checked against the total the cart would end up with.
 * The add step dispatches to the store and then closes the screen, once.
 */
import { useRef, useState } from "react";

import { DefaultAlternateItemOption } from "@/core/AppConstants";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { AllParams } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { addItemToCard, modifyItemInCard, setDeliveryMethod } from "@/core/store/CartActions";
import type { AlternateItem } from "@/core/store/variantId";

import { calculateVariantPrice } from "../shared/cart/cartPrices";
import { hasRoomFor, mayOverride } from "../shared/cart/cartQuestions";
import { lookInCart, useCartForItem } from "../shared/cart/useCartForItem";
import { type Choices, lineAddOns, missingChoices, type Offer, startingChoices } from "./choices";

/** 0 and nothing stand for no limit. */
const isWithin = (quantity: number, limit?: number | null) => !limit || quantity <= limit;

/** What the person makes of an item, until it is in the cart. */
export function useProductDetail(params: AllParams["ProductDetailModalScreen"], offer?: Offer) {
  const { item, store, serviceId, cloud, deliveryMethod, variantId } = params;
  const close = useCloseScreen();
  const question = { cloud, store, serviceId, item, variantId, deliveryMethod };
  const { cart, cartItem, variant: line } = useCartForItem(question);

  // A line being edited counts before the item's other presence in the cart, and nothing found
  // counts as 0.
  const inCart = (line ?? cartItem)?.quantity ?? 0;
  const least = item.min_order || 1;
  // The minimum applies to the first addition: with min_order 3 and an empty cart this is 3, but
  // with 2 in the cart it is 1. Having no setter, it stays put when the cart changes, and so does
  // the lower bound derived from it.
  const [start] = useState(line?.quantity ?? (inCart ? 1 : least));
  const [quantity, setQuantity] = useState(start);
  // Editing replaces the line's quantity while adding increases it: 2 in the cart and 3 chosen
  // give 5, whereas a line of 2 edited to 3 gives 3.
  const resulting = line ? quantity : inCart + quantity;
  const isAllowed = (amount: number) =>
    isWithin(amount, item.max_order) && (!item.enabled_stock || amount <= (item.stock ?? 0));

  // Stays undefined until the person chooses, so starting choices can still appear when the offer
  // arrives after the first render.
  const [changed, setChoices] = useState<Choices>();
  const choices = changed ?? (offer ? startingChoices(offer, line) : { addOns: {} });
  const attributes = lineAddOns(choices);
  const [specialInstruction, setInstruction] = useState(
    params.specialInstruction ?? line?.specialInstruction ?? "",
  );
  const [alternateItem, setAlternateItem] = useState<AlternateItem | undefined>(
    line?.alternateItem ?? DefaultAlternateItemOption.defaultOption,
  );
  const { submit, isBusy } = useSubmit();
  // A ref changes at once, without waiting for a render. It is left false when a question is
  // refused, so the person can press again.
  const isDone = useRef(false);

  const add = () =>
    submit(async () => {
      // A second press may come while the screen is closing.
      if (!offer || !isAllowed(resulting) || isDone.current) return;
      const { option } = choices;
      const added = { serviceId, store, item, quantity, attributes, option, alternateItem };
      if (line && variantId !== undefined) {
        // A changed line stays in its order, however that one is received.
        const edited = { ...added, specialInstruction, cloud: cloud ?? cart.cloud };
        dispatch(
          modifyItemInCard({
            ...edited,
            previousVariantId: variantId,
            previousQuantity: line.quantity,
          }),
        );
      } else {
        // Read at the moment of the press, not from the last render. Both questions must pass
        // before anything is dispatched, so a refusal leaves the cart and its delivery method as
        // they were.
        const standing = lookInCart(AppStore.getState().cart, question);
        if (!(await hasRoomFor(store, cloud, standing)) || !(await mayOverride(standing))) return;
        dispatch(setDeliveryMethod(deliveryMethod));
        dispatch(addItemToCard({ ...added, specialInstruction, cloud }));
      }
      isDone.current = true;
      close();
    });

  return {
    isEditing: !!line,
    inCart,
    quantity,
    setQuantity,
    lowest: line ? least : start,
    canAdd: isAllowed(resulting),
    canIncrement: isAllowed(resulting + 1),
    choices,
    setChoices,
    missing: offer ? missingChoices(offer, choices) : [],
    price: calculateVariantPrice({ item, quantity, option: choices.option, attributes }),
    specialInstruction,
    setInstruction,
    alternateItem,
    setAlternateItem,
    add,
    isBusy,
  };
}
