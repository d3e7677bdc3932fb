/*
 * Presses the stepper's buttons by their English names, inside a small parent that holds the
 * value, and checks both ends of the range.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { Stepper } from "./Stepper";

test("stays between its limits, and offers removal at the lowest", () => {
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  const onRemove = jest.fn();
  function Counter() {
    const [value, setValue] = useState(2);
    return <Stepper value={value} min={2} max={3} onChange={setValue} onRemove={onRemove} />;
  }
  render(
    <Provider store={AppStore}>
      <Counter />
    </Provider>,
  );
  const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
  // From 2, the first press reaches the maximum of 3 and the second finds the button disabled, so
  // 3 stays.
  press("Increase");
  press("Increase");
  expect(screen.getByText("3")).toBeOnTheScreen();
  press("Decrease");
  // Back at the minimum of 2, the bin has replaced the minus, and pressing it leaves the value
  // alone.
  press("Remove");
  expect(onRemove).toHaveBeenCalledTimes(1);
  expect(screen.getByText("2")).toBeOnTheScreen();
});
