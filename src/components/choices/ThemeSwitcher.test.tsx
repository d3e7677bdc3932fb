import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { Provider } from "react-redux";
import { Uniwind } from "uniwind";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { ThemeProvider } from "../theme/ThemeProvider";
import { ThemeSwitcher } from "./ThemeSwitcher";

test("each choice on the theme sheet leaves the other as it is", async () => {
  jest.spyOn(Uniwind, "setTheme").mockImplementation(); // Tests have no palettes.
  // Dark and dimmed are the opposite of what is picked later, so each change shows in the stored
  // text.
  await AsyncStorage.setItem("@theme", '{"color":"dark","dim":true}');
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  render(
    <Provider store={AppStore}>
      <ThemeProvider>
        <GestureHandlerRootView>
          <BottomSheetModalProvider>
            <ThemeSwitcher />
          </BottomSheetModalProvider>
        </GestureHandlerRootView>
      </ThemeProvider>
    </Provider>,
  );
  const stored = () => AsyncStorage.getItem("@theme");

  // The find queries wait, because AsyncStorage answers later than the first render.
  fireEvent.press(await screen.findByRole("button", { name: "Theme Color" }));
  expect(await screen.findByRole("radio", { name: "Dark mode" })).toBeChecked();
  // The async `act` lets promise work started by the press run before the checks.
  await act(async () => fireEvent.press(screen.getByRole("radio", { name: "Light mode" })));
  expect(screen.getByRole("radio", { name: "Light mode" })).toBeChecked();
  // This compares text, so the order of the keys counts too.
  expect(await stored()).toBe('{"color":"light","dim":true}');

  // The event carries the new value itself, which a plain press would not.
  await act(async () => fireEvent(screen.getByLabelText("Dim display"), "valueChange", false));
  expect(screen.getByLabelText("Dim display")).toHaveProp("on", false);
  expect(await stored()).toBe('{"color":"light","dim":false}');
});
