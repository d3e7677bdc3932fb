/*
 * Runs the language list against the app's store and checks what a press changes: the checked row,
 * a translated text beside the list, and the locale kept in AsyncStorage.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";

import { dispatchLocaleChange } from "@/core/i18n/dispatchLocaleChange";
import { AppStore, dispatch } from "@/core/store";

import { TextI18n } from "../text/TextI18n";
import { LanguageList } from "./LanguageList";

const language = (name: string) => screen.getByRole("radio", { name });

test("a tap on a language changes the app's at once, also to the same", async () => {
  // AppStore is shared by the whole module, so the start language is set outright; otherwise the
  // first check would rest on the store's default.
  dispatch(dispatchLocaleChange("en"));
  const onSheetClose = jest.fn();
  render(
    <Provider store={AppStore}>
      <TextI18n code="yes" />
      <LanguageList onSheetClose={onSheetClose} />
    </Provider>,
  );
  expect(language("English")).toBeChecked();

  fireEvent.press(language("Français"));
  expect(language("Français")).toBeChecked();
  expect(language("English")).not.toBeChecked();
  expect(screen.getByText("Oui")).toBeVisible();
  expect(await AsyncStorage.getItem("locale")).toBe("fr");

  // French is already chosen here, so the second close call shows that a repeated choice isn't
  // skipped.
  fireEvent.press(language("Français"));
  expect(onSheetClose).toHaveBeenCalledTimes(2);
  expect(onSheetClose).toHaveBeenCalledWith();
});
