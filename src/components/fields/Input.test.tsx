/*
 * Checks two rules of the text field: what stands at its right end, and which props win when a
 * value is given twice. The field is rendered inside the store's provider with the locale set to
 * English, since the clear button is found by its translated name.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { type ReactElement, useState } from "react";
import { Text } from "react-native";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { Input } from "./Input";

const show = (element: ReactElement) => render(<Provider store={AppStore}>{element}</Provider>);

beforeEach(() => void AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" }));

test("the clear button stands in for the right icon while there is text", () => {
  // The field keeps no text of its own, so this wrapper holds it; otherwise pressing the cross
  // would change nothing on screen.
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
  // Being found as "Phone" already shows that the placeholder in `inputProps` beat "Name", as no
  // `FormField` names the field here.
  const field = screen.getByLabelText("Phone");
  fireEvent(field, "focus");
  expect(onFocus).toHaveBeenCalledTimes(1);
  expect(field).toHaveProp("maxLength", 7);
});
