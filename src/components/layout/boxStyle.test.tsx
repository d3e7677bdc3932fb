/*
 * Pins down which style each box component makes of its props: what a 0 does, how `flex` is
 * converted and who wins over whom. Each case renders one element, flattens its style list into
 * one object and compares that as a whole, so a property too many fails as well.
 */
import { render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { StyleSheet } from "react-native";

import { ButtonContainer } from "../buttons/ButtonContainer";
import { Center } from "./Center";
import { Container } from "./Container";
import { Row } from "./Row";

/**
 * Flattening lets later entries win, as on the screen: a padding of 4 from the prop and 8 from
 * `style` come out as 8.
 */
function styleOf(box: ReactElement) {
  render(box);
  return StyleSheet.flatten(screen.root.props.style);
}

const centred = { justifyContent: "center", alignItems: "center" };
const row = { flexDirection: "row" };

// The boxes are functions, so each element is created within its own test. `Center` and
// `Container` skip a 0, `Row` keeps it, and `ButtonContainer` does one for sizes and the other for
// margins.
test.each<[string, () => ReactElement, object]>([
  ["Container drops 0", () => <Container marginTop={0} padding={0} flex={0} />, {}],
  [
    "Center keeps what is given",
    () => <Center width="80%" flex />,
    { ...centred, width: "80%", flex: 1 },
  ],
  ["Row keeps 0", () => <Row marginTop={0} />, { ...row, marginTop: 0 }],
  ["Row rounds", () => <Row borderRadius={10} flex={2} />, { ...row, borderRadius: 10, flex: 2 }],
  ["a false middle still centres", () => <Row middle={false} />, { ...row, alignItems: "center" }],
  [
    "middle is vertical in a column",
    () => <Container align="middle" />,
    { justifyContent: "center" },
  ],
  [
    "style wins",
    () => <Center padding={4} style={{ padding: 8, alignItems: "flex-end" }} />,
    { justifyContent: "center", alignItems: "flex-end", padding: 8 },
  ],
  [
    "ButtonContainer drops a size of 0 but no margin of 0",
    () => <ButtonContainer height={0} margin={0} />,
    { ...row, ...centred, height: 40, borderRadius: 5, margin: 0 },
  ],
])("%s", (_name, box, expected) => {
  expect(styleOf(box())).toEqual(expected);
});
