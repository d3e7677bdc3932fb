/*
 * Sends a letter to support through the modal, first without a text, then against a failing
 * backend, and then successfully.
 */
import { fireEvent, screen } from "@testing-library/react-native";

import supportMessages from "../../../../backend/chat/supportMessages";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { MessagingSupportModal } from "./MessagingSupportModal";

const platform = withBackend();

test("a letter to support needs a subject and a text, and can be sent again", async () => {
  await platform.signIn();
  renderScreen(
    "InboxScreen",
    () => <MessagingSupportModal visible orderId={1001} onRequestClose={() => {}} />,
    undefined,
  );
  const send = () => fireEvent.press(screen.getByRole("button", { name: "Send Now" }));
  fireEvent.changeText(await screen.findByLabelText("Subject"), "Cold soup");
  // The message is still empty here, so the form answers with its own hint.
  send();
  expect(screen.getByText("Subject and message are required")).toBeOnTheScreen();

  fireEvent.changeText(screen.getByLabelText("Message"), "It came cold.");
  platform.backend.inject("POST /telegram/support", { status: 500, body: { message: "Not now" } });
  send();
  await screen.findByText("Not now");
  // Nothing is typed again, so this only works if both fields survive the failure.
  send();
  await screen.findByText("We have your message, and answer within the hour.");
  // Compares the whole list: the failed attempt must not have left a letter, and the orderId prop
  // must arrive as order_id.
  expect(platform.backend.state(supportMessages).letters).toEqual([
    { subject: "Cold soup", message: "It came cold.", order_id: 1001 },
  ]);
});
