import { CommonActions } from "@react-navigation/native";

import { type AllParams, navigate, navigationRef, push } from "@/core/navigation";
import { isEngaged } from "@/core/user/engaged";

const steps = [
  "StoreCheckoutScreen",
  "StoreCheckoutPaymentScreen",
  "CloudCheckoutScreen",
  "CloudCheckoutPaymentScreen",
];

/**
 * Opens the cart's checkout, of which there is one: if it lies below, under a menu that a link has
 * opened, it comes up with what was filled in. Back leads to where it was asked for.
 */
export function openCheckout<Name extends "StoreCheckoutScreen" | "CloudCheckoutScreen">(
  name: Name,
  params: AllParams[Name],
) {
  const stack = navigationRef.getRootState();
  const others = stack?.routes.filter((route) => !steps.includes(route.name)) ?? [];
  if (!stack || others.length === stack.routes.length) return navigate(name, params);
  // What is being paid stays where it is, and says how that ended.
  if (isEngaged("purchase")) return push(name, params);
  const open = stack.routes.find((route) => route.name === name);
  const routes = [...others, { ...open, name, params }];
  navigationRef.dispatch(CommonActions.reset({ ...stack, index: others.length, routes }));
}
