/*
 * Checks how TextProximaSoft combines its style props with its style, by reading the style of the
 * rendered texts.
 */
import { render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { StyleSheet } from "react-native";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { TextProximaSoft } from "./TextProximaSoft";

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
  // The rendered style is an array, the props' values before the caller's style; flatten lets the
  // later one win.
  const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  expect(styleOf("styled")).toEqual({ fontSize: 16, color: "blue" });
  // Zero is falsy, so it is filtered out and no fontSize key remains.
  expect(styleOf("plain")).toEqual({});
});
