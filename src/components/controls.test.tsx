/*
 * Checks buttons, a text field and a check box through what a person meets: roles, names, shown
 * text and the calls that follow a press. Each test renders through `show`, which supplies the
 * store, after the locale is set to English, because keys such as "confirm" are looked up by their
 * English words.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { type ReactElement, useState } from "react";
import { Text } from "react-native";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { Button } from "./Button";
import { CheckBox } from "./CheckBox";
import { Input } from "./Input";
import { PrimaryButton } from "./PrimaryButton";

const show = (element: ReactElement) => render(<Provider store={AppStore}>{element}</Provider>);

// `void` drops what `dispatch` returns, since Jest expects a hook to return a promise or nothing.
beforeEach(() => void AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" }));

// Each row holds a name for the test's title, a function that builds the button around the mock,
// and the number of calls one press must cause. The two kinds differ while loading: `Button` takes
// no press, `PrimaryButton` still takes it.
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
  // Finding the button by its name also proves that disabling or loading doesn't remove its label.
  fireEvent.press(screen.getByRole("button", { name: "Confirm" }));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test("the clear button stands in for the right icon while there is text", () => {
  // Holds the value, so that the empty text from the clear button comes back to the input.
  function Field() {
    const [value, setValue] = useState("Riverside");
    return (
      <Input label="Store" value={value} onChangeText={setValue} iconRight={<Text>icon</Text>} />
    );
  }
  show(<Field />);
  expect(screen.queryByText("icon")).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "Clear All" }));
  expect(screen.getByLabelText("Store")).toHaveDisplayValue("");
  expect(screen.getByText("icon")).toBeOnTheScreen();
  // The clear button was the only button, so none may be left once the text is gone.
  expect(screen.queryByRole("button")).toBeNull();
});

test("inputProps win over the field's own, and their handlers are called", () => {
  const onFocus = jest.fn();
  show(
    <Input
      value=""
      placeholder="Name"
      maxLenght={9}
      inputProps={{ placeholder: "Phone", maxLength: 7, onFocus }}
    />,
  );
  // There is no label here, so the field is found by the placeholder that won.
  const field = screen.getByLabelText("Phone");
  fireEvent(field, "focus");
  expect(onFocus).toHaveBeenCalledTimes(1);
  // The 7 from `inputProps` beats the 9 from `maxLenght`.
  expect(field).toHaveProp("maxLength", 7);
});

test("a check box asks for the opposite, and leaves the change to its screen", () => {
  const onChange = jest.fn();
  show(<CheckBox checked label="I agree" onChange={onChange} />);
  fireEvent.press(screen.getByRole("checkbox", { name: "I agree" }));
  expect(onChange).toHaveBeenCalledWith(false);
  // `checked` is fixed at true, so the box stays checked even after asking for false.
  expect(screen.getByRole("checkbox")).toBeChecked();
});
