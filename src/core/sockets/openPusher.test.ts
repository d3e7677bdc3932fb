/*
 * Subscribes to a private channel once before and once after signing in, against a simulated
 * Pusher server. The first is refused, the second gets its events, and a dropped channel is joined
 * again with a newly read token.
 */
import { waitFor } from "@testing-library/react-native";

import { withBackend } from "../../../jest/withBackend";
import { openPusher } from "./openPusher";

const platform = withBackend();

test("a private channel opens only for those signed in, by the token that they have then", async () => {
  const [onMoved, onRefused] = [jest.fn(), jest.fn()];
  const stranger = openPusher();
  stranger.subscribe("private-ride").bind("pusher:subscription_error", onRefused);
  const { pusher, received } = platform.backend;
  await waitFor(() => expect(onRefused).toHaveBeenCalled());
  await platform.signIn();
  const owner = openPusher();
  owner.subscribe("private-ride").bind("moved", onMoved);

  await waitFor(() => expect(pusher.channels.members("private-ride").size).toBe(1));
  pusher.trigger("private-ride", "moved", { id: 1 });
  await waitFor(() => expect(onMoved).toHaveBeenCalledWith({ id: 1 }, expect.anything()));

  // The token may have changed by the time the connection comes back.
  await platform.signIn();
  pusher.channels.drop("private-ride");
  // The wait for 0 has to come first, or the old membership would already satisfy the wait for 1.
  await waitFor(() => expect(pusher.channels.members("private-ride").size).toBe(0));
  await waitFor(() => expect(pusher.channels.members("private-ride").size).toBe(1));
  const tokens = received.filter(({ route }) => route.endsWith("/auth")).map(({ token }) => token);
  // One value from the stranger's refused request, one from the owner's first subscription and one
  // from its return after the second sign-in.
  expect(new Set(tokens).size).toBe(3);
  owner.disconnect();
  stranger.disconnect();
});
