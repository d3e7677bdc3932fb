/*
 * Runs the ticket screen against a fake backend whose answer changes halfway, to show that closing
 * a ticket loads the order again.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import ETicketDetailScreen from "./ETicketDetailScreen";

const platform = withBackend();
const route = "GET /customer/order/history/detail/7";

test("a ticket opens until it is used, and the store may have taken it by then", async () => {
  await platform.signIn();
  // Replaces the answer for the order; `used` is the one thing that differs between calls.
  const answerWith = (used: string) => {
    const ticket = { ticket_no: 1, used, expired: "0" };
    const data = { order_id: 7, orderDetail: [{ iMenuItemId: 1, etickets: [ticket] }] };
    platform.backend.inject(route, { status: 200, body: { data } });
  };
  answerWith("0");
  renderScreen("ETicketDetailScreen", ETicketDetailScreen, { orderId: 7 });
  fireEvent.press(await screen.findByRole("button", { name: "Show Ticket" }));
  // Set before the press, because closing is what sends the next request.
  answerWith("1");
  fireEvent.press(await screen.findByRole("button", { name: "Close" }));
  await waitFor(() => expect(screen.getByRole("button", { name: "Used" })).toBeDisabled());
});
