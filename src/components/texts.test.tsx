/*
 * Covers the text components together: style props, changes of language, missing translations and
 * links. The tests share one AppStore, so its locale is set back to English before each of them,
 * and show puts the elements below a Provider of that store.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { StyleSheet } from "react-native";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { openLink } from "@/platform/openLink";

import { TextI18n } from "./TextI18n";
import { TextProximaSoft } from "./TextProximaSoft";
import { TextSmartBold } from "./TextSmartBold";
import { TextTranslator } from "./TextTranslator";

// A press on a link without a handler of its own ends in this mock, which records the address.
jest.mock("@/platform/openLink", () => ({ openLink: jest.fn() }));

const speak = (locale: "en" | "km") => AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale });
const show = (element: ReactElement) => render(<Provider store={AppStore}>{element}</Provider>);

beforeEach(() => void speak("en"));

test("a text's props give way to its style, and 0 is no size", () => {
  show(
    <>
      <TextProximaSoft fontSize="big" color="red" style={{ color: "blue" }}>
        styled
      </TextProximaSoft>
      <TextProximaSoft fontSize={0}>plain</TextProximaSoft>
    </>,
  );
  // Flattening resolves the style array as React Native does: later entries win, key by key.
  const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  // "big" becomes 16 through fontSizes, and the blue of the style replaces the red of the prop.
  expect(styleOf("styled")).toEqual({ fontSize: 16, color: "blue" });
  expect(styleOf("plain")).toEqual({});
});

test("texts follow the language at once", () => {
  const store = { name_en: "Riverside", name_kh: "មាត់ទន្លេ" };
  show(
    <>
      <TextI18n code="cancel" />
      <TextTranslator item={store} prefix="name" />
    </>,
  );
  expect(screen.getByText("Cancel")).toBeOnTheScreen();
  expect(screen.getByText("Riverside")).toBeOnTheScreen();

  // act lets React finish rendering the texts again before the next lines look for them.
  act(() => void speak("km"));
  expect(screen.queryByText("Cancel")).toBeNull();
  expect(screen.getByText("មាត់ទន្លេ")).toBeOnTheScreen();
});

test("a missing translation shows its key, an empty one the fallback", () => {
  // With the wider type, a key outside the table can be passed as well.
  const key: string = "Pay with Riel";
  show(
    <>
      <TextI18n code={key} />
      <TextI18n code="" fallback="Nothing yet" />
    </>,
  );
  expect(screen.getByText(key)).toBeOnTheScreen();
  expect(screen.getByText("Nothing yet")).toBeOnTheScreen();
});

test("a text's links open, or go to whoever asks for them", () => {
  const text = "**Free** today.My rides (see www.example.com), more at https://example.com/a?b=1.";
  const onLinkPress = jest.fn();
  show(<TextSmartBold text={text} />);
  expect(screen.getByText(text.replaceAll("**", ""))).toBeOnTheScreen();
  expect(screen.getAllByRole("link")).toHaveLength(2);
  fireEvent.press(screen.getByRole("link", { name: "www.example.com" }));
  expect(openLink).toHaveBeenCalledWith("http://www.example.com");

  show(<TextSmartBold text={text} onLinkPress={onLinkPress} />);
  fireEvent.press(screen.getByRole("link", { name: "https://example.com/a?b=1" }));
  expect(onLinkPress).toHaveBeenCalledWith("https://example.com/a?b=1");
});
