import { waitFor } from "@testing-library/react-native";

import { withBackend } from "../../../jest/withBackend";
import { openPusher } from "./openPusher";

const platform = withBackend();

test("a private channel opens only for those signed in", async () => {
  const [onMoved, onRefused] = [jest.fn(), jest.fn()];
  const stranger = await openPusher();
  stranger.subscribe("private-ride").bind("pusher:subscription_error", onRefused);
  const { pusher } = platform.backend;
  await platform.signIn();
  const owner = await openPusher();
  owner.subscribe("private-ride").bind("moved", onMoved);

  await waitFor(() => expect(onRefused).toHaveBeenCalled());
  await waitFor(() => expect(pusher.channels.members("private-ride").size).toBe(1));
  pusher.trigger("private-ride", "moved", { id: 1 });
  await waitFor(() => expect(onMoved).toHaveBeenCalledWith({ id: 1 }, expect.anything()));
  owner.disconnect();
  stranger.disconnect();
});
