import { fireEvent, screen } from "@testing-library/react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import CloudGroupDetailScreen from "./CloudGroupDetailScreen";

const platform = withBackend();

test("nothing can be added before it is known to which Cloud it belongs", async () => {
  await platform.signIn();
  const route = "GET /customer/store/cloud/group/1";
  const mend = platform.backend.inject(route, { status: 200, body: { data: {} }, lasts: true });
  renderScreen("CloudGroupDetailScreen", CloudGroupDetailScreen, { cloud_id: 1 });
  const again = await screen.findByRole("button", { name: "Retry" });
  expect(screen.queryByText("Sreymom Noodle House")).toBeNull();
  mend();
  fireEvent.press(again);
  expect(await screen.findByText("Sreymom Noodle House")).toBeVisible();
});
