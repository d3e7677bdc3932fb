/*
 * Renders ThemeProvider around a small component that prints the context, and checks what a stored
 * setting and the phone's scheme yield together. Both must be set before rendering, because the
 * provider reads the storage once, as it mounts.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text, useColorScheme } from "react-native";
import { Uniwind } from "uniwind";

import { ThemeProvider, type ThemeSetting, useTheme, useThemeVars } from "./ThemeProvider";

// Replaced at its module inside React Native, so that the provider gets the mock too.
jest.mock("react-native/Libraries/Utilities/useColorScheme", () => ({
  __esModule: true,
  default: jest.fn(),
}));

const device = jest.mocked(useColorScheme);

/**
 * Prints the whole context as one string; a press calls setTheme with next, if there is one.
 */
function Shown({ next }: { next?: ThemeSetting }) {
  const { theme, color, dim, setTheme } = useTheme();
  const background = useThemeVars()?.["--background"];
  return (
    <Text onPress={() => next && setTheme(next)}>
      {`${theme} from ${color} ${dim}, on ${background}`}
    </Text>
  );
}

const app = (next?: ThemeSetting) => (
  <ThemeProvider>
    <Shown next={next} />
  </ThemeProvider>
);

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(Uniwind, "setTheme").mockImplementation(); // Tests have no palettes.
  await AsyncStorage.clear();
});

// Each row has the stored text, the phone's scheme and the result. dim changes only what would be
// dark, and broken JSON or JSON that is no object gives the default setting.
test.each([
  [null, "light", "light from system false"],
  [null, "dark", "dark from system false"],
  ['{"color":"dark","dim":true}', "light", "dim from dark true"],
  ['{"color":"light","dim":true}', "dark", "light from light true"],
  ['{"color":"system","dim":true}', "dark", "dim from system true"],
  ["{broken", "dark", "dark from system false"],
  ['"dark"', "light", "light from system false"],
] as const)("a stored %s on a %s phone gives: %s", async (stored, scheme, expected) => {
  if (stored) await AsyncStorage.setItem("@theme", stored);
  device.mockReturnValue(scheme);
  render(app());
  // The storage answers later, so the first render is still empty.
  expect(screen.toJSON()).toBeNull();
  expect(await screen.findByText(expected, { exact: false })).toBeOnTheScreen();
});

test("a first start stores its choice, and follows the phone from then on", async () => {
  device.mockReturnValue("light");
  render(app());
  await screen.findByText(/^light/);
  expect(await AsyncStorage.getItem("@theme")).toBe('{"color":"system","dim":false}');

  // The mock tells nobody of its new value; only another render makes the provider read it.
  device.mockReturnValue("dark");
  screen.rerender(app());
  expect(screen.getByText("dark from system false, on 0 0% 10.2%")).toBeOnTheScreen();
  // Anything else would fix the phone's own scheme, which the app then couldn't follow.
  expect(jest.mocked(Uniwind.setTheme).mock.calls).toEqual([["system"]]);
});

test("a choice shows at once, also when it can't be stored", async () => {
  device.mockReturnValue("light");
  render(app({ color: "dark", dim: true }));
  const shown = await screen.findByText(/^light/);
  jest.spyOn(AsyncStorage, "setItem").mockRejectedValueOnce(new Error("full"));
  // The failed write is swallowed by the provider's catch, and the setting changes regardless.
  await act(async () => fireEvent.press(shown));
  expect(screen.getByText("dim from dark true, on 220 13.3% 17.6%")).toBeOnTheScreen();
});
