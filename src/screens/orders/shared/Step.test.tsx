/*
 * Renders a step for 18:30 local time and expects "06:30" from milliseconds, digits in text and
 * ISO text alike.
 */
import { render, screen } from "@testing-library/react-native";

import { Step } from "./Step";

const at = new Date(2027, 0, 2, 18, 30);

test.each([at.getTime(), String(at.getTime()), at.toISOString()])(
  "a step shows its time, written as %p",
  (timestamp) => {
    render(<Step log={{ timestamp }} icon={null} title="Order placed" />);
    expect(screen.getByText("06:30")).toBeOnTheScreen();
  },
);
