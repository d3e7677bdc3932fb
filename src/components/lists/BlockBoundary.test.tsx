/*
 * Feeds a block first an answer that React cannot draw and then a good one, and follows it from
 * the error through the retry to the text. The text outside the boundary must outlast all of it.
 */
import { useQuery } from "@tanstack/react-query";
import { fireEvent, render, screen } from "@testing-library/react-native";

import { dispatch } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { Providers } from "@/navigation/Providers";

import { TextProximaSoft } from "../text/TextProximaSoft";
import { BlockBoundary } from "./BlockBoundary";

test("a block that an odd answer has broken asks anew, and the others stay", async () => {
  jest.spyOn(console, "error").mockImplementation();
  dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  // Each query takes the next answer: the object makes React throw as a child of a text, and the
  // retry's new request gets the string.
  const answers: (string | object)[] = [{ odd: true }, "Soup of the day"];
  const Offer = () => {
    const { data } = useQuery({ queryKey: ["offer"], queryFn: () => answers.shift() });
    return <TextProximaSoft>{data as string}</TextProximaSoft>;
  };
  render(
    <Providers>
      <TextProximaSoft>Weather</TextProximaSoft>
      <BlockBoundary>
        <Offer />
      </BlockBoundary>
    </Providers>,
  );
  fireEvent.press(await screen.findByRole("button", { name: "Retry" }));
  expect(await screen.findByText("Soup of the day")).toBeDefined();
  screen.getByText("Weather");
});
