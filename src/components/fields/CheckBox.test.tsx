/*
 * Presses a checked box whose parent never updates it, which shows that the box keeps no state:
 * `onChange` gets false while the box stays checked.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { type ReactElement } from "react";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { CheckBox } from "./CheckBox";

const show = (element: ReactElement) => render(<Provider store={AppStore}>{element}</Provider>);

// The store is shared between tests, so the locale is set again before each.
beforeEach(() => void AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" }));

test("a check box asks for the opposite, and leaves the change to its screen", () => {
  const onChange = jest.fn();
  show(<CheckBox checked label="I agree" onChange={onChange} />);
  fireEvent.press(screen.getByRole("checkbox", { name: "I agree" }));
  expect(onChange).toHaveBeenCalledWith(false);
  expect(screen.getByRole("checkbox")).toBeChecked();
});
