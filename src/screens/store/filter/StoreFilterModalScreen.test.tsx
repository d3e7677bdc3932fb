/*
 * Opens the filter sheet against the test backend, presses its rows as a user would and checks the
 * params that reach the result screen. Both tests go through open, press and apply in that order,
 * so they cover the sheet, its choices and the navigation together.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import StoreFilterModalScreen from "./StoreFilterModalScreen";

const platform = withBackend();

const sortOptions = [
  { field: "-rating", title: "Top rated" },
  { field: "name", title: "A to Z" },
];

/**
 * The sheet opens on delivery with pickup on offer, which is what makes the delivery section
 * appear.
 */
async function open(initialData?: object, methods = { pickup: true }) {
  await platform.signIn();
  renderScreen("StoreFilterModalScreen", StoreFilterModalScreen, {
    serviceId: 1,
    deliveryMethod: "delivery",
    allow_delivery_method_by_service: methods,
    sortOptions,
    initialData,
  });
  // Cuisines and the service's own filters come from separate requests, so one row of each is
  // awaited before a test presses anything.
  await screen.findByRole("checkbox", { name: "Pizza" });
  await screen.findByRole("checkbox", { name: "Open late" });
}

const press = (role: "radio" | "checkbox", name: string) =>
  fireEvent.press(screen.getByRole(role, { name }));

/**
 * The async act lets the updates caused by the press settle before the current route is read.
 */
async function apply() {
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Apply" })));
  const { name, params } = navigationRef.getCurrentRoute()!;
  expect(name).toBe("StoreFilterResultScreen");
  return params;
}

test("what is chosen is applied, and a second press takes a choice back", async () => {
  // "Top rated" is chosen from the start, so pressing it once clears the sort.
  await open({ sort: sortOptions[0], specialOffer: true });
  press("radio", "Top rated");
  press("checkbox", "Pizza");
  press("checkbox", "Noodles");
  // Two presses on "Grill" cancel out, which leaves the two cuisines with ids 1 and 4.
  press("checkbox", "Grill");
  press("checkbox", "Grill");
  press("checkbox", "Open late");
  expect(await apply()).toMatchObject({
    serviceId: 1,
    sort: undefined,
    filterCuisineOptions: [{ cuisine_id: 1 }, { cuisine_id: 4 }],
    filterParam: { id: 1 },
    specialOffer: true,
    freeDelivery: false,
    deliveryMethod: "delivery",
  });
});

test("whoever picks up has no delivery that could be free", async () => {
  // Free delivery starts switched on, so this shows that choosing pickup both hides the row and
  // drops the value.
  await open({ freeDelivery: true });
  press("radio", "Pickup");
  expect(screen.queryByText("Free Delivery")).toBeNull();
  expect(await apply()).toMatchObject({ deliveryMethod: "pickup", freeDelivery: false });
});
