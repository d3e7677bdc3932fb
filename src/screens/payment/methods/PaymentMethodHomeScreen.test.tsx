/*
 * Tries to remove a saved card twice against a faked backend. A 503 has to raise an error toast,
 * while a connection that is cut has to end with one card fewer and no toast.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { toastStore } from "@/components/overlays/feedback";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import PaymentMethodHomeScreen from "./PaymentMethodHomeScreen";

const platform = withBackend();

test("a card is gone once it is removed, also without an answer, and else it is told", async () => {
  // Presses the last button of an alert at once, which here agrees to the removal.
  jest.spyOn(Alert, "alert").mockImplementation((_, __, buttons) => buttons?.at(-1)?.onPress?.());
  await platform.signIn();
  renderScreen("PaymentMethodHomeScreen", PaymentMethodHomeScreen, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Edit" }));
  const remove = () => fireEvent.press(screen.getAllByRole("button", { name: "Delete" })[0]!);
  // Counted before both tries, as the refused one must not take a card away.
  const count = screen.getAllByRole("button", { name: "Delete" }).length;

  platform.backend.inject("POST /payment-gateways/card/remove", { status: 503 });
  remove();
  await waitFor(() => expect(toastStore.get()?.type).toBe("error"));
  // Left in place, the first toast would fail the last expectation.
  toastStore.remove();

  platform.backend.inject("POST /payment-gateways/card/remove", { hangUp: true });
  remove();
  await waitFor(() =>
    expect(screen.queryAllByRole("button", { name: "Delete" })).toHaveLength(count - 1),
  );
  expect(toastStore.get()).toBeUndefined();
});
