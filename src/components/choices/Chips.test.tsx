/*
 * Feeds Chips made-up layout sizes, as the test renderer measures nothing, and checks where it
 * scrolls.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";

import { Chips } from "./Chips";

/**
 * The values are the indexes, so the first choice is 0 and must still count as chosen.
 */
const options = ["Food", "Grocery", "Shop", "Pharmacy"].map((label, value) => ({ value, label }));

const layout = (x: number, width: number) => ({
  nativeEvent: { layout: { x, y: 0, width, height: 44 } },
});

test("brings the chosen chip to the middle, as far as the row goes", () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, "scrollTo").mockImplementation(() => {});
  const onSelect = jest.fn();
  const row = (selected: number) => (
    <Provider store={AppStore}>
      <Chips options={options} selected={selected} onSelect={onSelect} />
    </Provider>
  );
  const { rerender } = render(row(0));
  const chips = screen.getAllByRole("radio");
  expect(chips[0]).toBeChecked();
  // Four chips of 100 make a row of 400, seen through a window of 200.
  chips.forEach((chip, index) => fireEvent(chip, "layout", layout(index * 100, 100)));
  const scroller = screen.UNSAFE_getByType(ScrollView);
  fireEvent(scroller, "layout", layout(0, 200));
  fireEvent(scroller, "contentSizeChange", 400, 44);

  fireEvent.press(chips[1]!);
  expect(onSelect).toHaveBeenCalledWith(1);
  // A press only reports the value; the choice moves once the owner renders it.
  rerender(row(1));
  // The chip's middle is 150, less half the window: 150 - 100 = 50.
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 50, animated: true });
  rerender(row(3));
  // The middle would need 350 - 100 = 250, but the row ends at 400 - 200 = 200.
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 200, animated: true });
});
