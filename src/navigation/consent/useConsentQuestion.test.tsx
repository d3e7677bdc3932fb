/*
 * Checks that the consent screen opens over the home tab once and stays away when the settings are
 * fetched again.
 */
import { act, waitFor } from "@testing-library/react-native";

import { currentPage, navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";

import settings from "../../../backend/home/settings";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import { useConsentQuestion } from "./useConsentQuestion";

const platform = withBackend();

function Home() {
  useConsentQuestion();
  return null;
}

test("people are asked for their consent once, however often the settings come", async () => {
  // Set before the sign-in, so that the first settings to arrive already lack the consent.
  Object.assign(platform.backend.state(settings).agreement, { consent: false });
  await platform.signIn();
  renderScreen("HomeTabScreen", Home, undefined);
  await waitFor(() => expect(currentPage()).toBe("ConsentTermsScreen"));
  act(() => navigationRef.goBack());
  await act(() => queryClient.refetchQueries({ queryKey: ["get-app-setting"] }));
  // Outlasts the hook's own delay of 1000 ms; with a shorter wait, a second question would come
  // after the check and go unnoticed.
  await act(() => new Promise((done) => setTimeout(done, 1200)));
  expect(currentPage()).toBe("HomeTabScreen");
});
