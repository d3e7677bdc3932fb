/*
 * Renders the two translating texts below a Provider of AppStore and switches the locale by
 * dispatch, to see that mounted texts change by themselves.
 */
import { act, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { TextI18n } from "./TextI18n";
import { TextTranslator } from "./TextTranslator";

const speak = (locale: "en" | "km") => AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale });
const show = (element: ReactElement) => render(<Provider store={AppStore}>{element}</Provider>);

// The tests share one store, so each must start from English again; void keeps the hook from
// returning the dispatch's result.
beforeEach(() => void speak("en"));

test("texts follow the language at once", () => {
  // The field for the locale "km" ends in "kh".
  const store = { name_en: "Riverside", name_kh: "មាត់ទន្លេ" };
  show(
    <>
      <TextI18n code="cancel" />
      <TextTranslator item={store} prefix="name" />
    </>,
  );
  expect(screen.getByText("Cancel")).toBeOnTheScreen();
  expect(screen.getByText("Riverside")).toBeOnTheScreen();

  act(() => void speak("km"));
  expect(screen.queryByText("Cancel")).toBeNull();
  expect(screen.getByText("មាត់ទន្លេ")).toBeOnTheScreen();
});

test("a missing translation shows its key, an empty one the fallback", () => {
  // Annotated as string, so that Key isn't inferred as this one literal.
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
