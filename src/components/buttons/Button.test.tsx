/*
 * Checks that Button and PrimaryButton can be found by their translated name in each state, and
 * how many presses get through.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { type ReactElement } from "react";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { Button } from "./Button";
import { PrimaryButton } from "./PrimaryButton";

const show = (element: ReactElement) => render(<Provider store={AppStore}>{element}</Provider>);

// The lookup below expects the English "Confirm", so the locale is set before each render.
beforeEach(() => void AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" }));

// Each row has a name, a builder and the expected presses. Loading gives 0 for Button but 1 for
// PrimaryButton, which only `disabled` stops.
test.each<[string, (onPress: () => void) => ReactElement, number]>([
  ["an idle button", (onPress) => <Button title="confirm" onPress={onPress} />, 1],
  ["a disabled button", (onPress) => <Button title="confirm" disabled onPress={onPress} />, 0],
  ["a loading button", (onPress) => <Button title="confirm" loading onPress={onPress} />, 0],
  [
    "a disabled primary button",
    (onPress) => <PrimaryButton label="confirm" disabled onPress={onPress} />,
    0,
  ],
  [
    "a loading primary button",
    (onPress) => <PrimaryButton label="confirm" loading onPress={onPress} />,
    1,
  ],
])("%s keeps its name and takes its presses", (_name, button, presses) => {
  const onPress = jest.fn();
  show(button(onPress));
  // This throws when the name is missing, so the rows with 0 presses test something too.
  fireEvent.press(screen.getByRole("button", { name: "Confirm" }));
  expect(onPress).toHaveBeenCalledTimes(presses);
});
