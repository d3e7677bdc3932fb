/*
 * Checks the announcement strip against the local backend: its texts appear, and a press opens the
 * detail only where a description exists.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";

import { setDeliveryAddress } from "@/core/store/CartActions";
import { AppStore } from "@/core/store/index";

import homeContent from "../../../backend/home/homeContent";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import { AnnouncementMarque } from "./AnnouncementMarque";

const platform = withBackend();

/**
 * Signs in and sets a delivery address before the first render, so that the element starts with
 * both in place.
 */
async function show(element: ReactElement) {
  await platform.signIn();
  AppStore.dispatch(setDeliveryAddress({ latitude: 11.55, longitude: 104.92, address: "" }));
  renderScreen("HomeTabScreen", () => element, undefined);
}

// Replaces all announcements in the backend's state before anything loads them. Sun has no
// description, so pressing it first must open nothing; Rain then shows its English one, as the
// Khmer is empty.
test("announcements pass by, also untranslated, and open when there is more to say", async () => {
  platform.backend.state(homeContent).announcements.splice(
    0,
    Infinity,
    {
      screen: "home",
      title_km: "…",
      title_en: "Rain",
      description_en: "Take a coat",
      description_km: "",
    },
    { screen: "home", title_km: "…", title_en: "Sun" },
  );
  await show(<AnnouncementMarque screen="home" />);
  const [rain] = await screen.findAllByText(/Rain/);
  fireEvent.press(screen.getAllByText(/^Sun/)[0]!);
  expect(screen.queryByText("Take a coat")).toBeNull();
  fireEvent.press(rain!);
  screen.getByText("Take a coat");
});
