/*
 * Presses the links in a text with bold marks and checks which handler gets the address.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { openLink } from "@/platform/openLink";

import { TextSmartBold } from "./TextSmartBold";

// Replaced, so that a press is only recorded.
jest.mock("@/platform/openLink", () => ({ openLink: jest.fn() }));

const speak = (locale: "en" | "km") => AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale });
const show = (element: ReactElement) => render(<Provider store={AppStore}>{element}</Provider>);

beforeEach(() => void speak("en"));

test("a text's links open, or go to whoever asks for them", () => {
  // "today.My" looks like an address but must stay plain, and the closing bracket and the last
  // full stop must stay outside the links.
  const text = "**Free** today.My rides (see www.example.com), more at https://example.com/a?b=1.";
  const onLinkPress = jest.fn();
  show(<TextSmartBold text={text} />);
  expect(screen.getByText(text.replaceAll("**", ""))).toBeOnTheScreen();
  expect(screen.getAllByRole("link")).toHaveLength(2);
  fireEvent.press(screen.getByRole("link", { name: "www.example.com" }));
  expect(openLink).toHaveBeenCalledWith("http://www.example.com");

  // From here on, screen refers to this second render, where the given handler takes the place of
  // openLink.
  show(<TextSmartBold text={text} onLinkPress={onLinkPress} />);
  fireEvent.press(screen.getByRole("link", { name: "https://example.com/a?b=1" }));
  expect(onLinkPress).toHaveBeenCalledWith("https://example.com/a?b=1");
});
