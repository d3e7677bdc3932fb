/*
 * Exercises the phone field together with its picker: typing and pasting, changing country, taking
 * a contact's number, searching, and recovering from a failed load. Each test renders the field
 * with the store and query client and watches three callbacks. What is shown and what is reported
 * are checked apart, because the field groups digits for display but reports them bare.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";

import { withBackend } from "@/../jest/withBackend";
import { type CountryCode, DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { queryClient } from "@/core/queryClient";
import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { pickPhoneNumber } from "@/platform/contacts";

import { PhoneInputWithCountryCode } from "./PhoneInputWithCountryCode";

// Contacts access is replaced, so that permission is granted at once and a test decides which
// contact is picked.
jest.mock("@/platform/contacts", () => ({
  requestContactsPermission: async () => "granted",
  pickPhoneNumber: jest.fn(),
}));

const platform = withBackend();

/**
 * Renders the field, starting in the default country unless told otherwise, and returns the spies
 * for the number, country and contact callbacks.
 */
function show(country: CountryCode = DefaulPhoneCode, phoneValue?: string) {
  const calls = { phone: jest.fn(), country: jest.fn(), contact: jest.fn() };
  render(
    <Provider store={AppStore}>
      <QueryClientProvider client={queryClient}>
        <PhoneInputWithCountryCode
          placeholder="Phone"
          defaultPhoneCode={country}
          phoneValue={phoneValue}
          onChangeText={calls.phone}
          onSelectCountryCode={calls.country}
          onSelectedContact={calls.contact}
          isAllowGetPhoneContact
        />
      </QueryClientProvider>
    </Provider>,
  );
  return calls;
}
// The buttons and texts looked up below, such as "Contact", "Retry" and "No data", are English
// translations.
beforeAll(() => AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" }));

/**
 * No `FormField` surrounds the field here, so its placeholder is its spoken name.
 */
const field = () => screen.getByLabelText("Phone");
/**
 * Reads the grouped text given to the native field, not the text kept in state.
 */
const shown = () => field().props.value as string;

test.each([
  // typed, shown, reported
  ["0", "", ""],
  ["012345678", "12 345 678", "12345678"],
  ["12 345 678", "12 345 678", "12345678"],
  ["+855 12 345 678", "12 345 678", "12345678"],
  ["+66812345678", "81 234 5678", "812345678"],
  ["1234567890123", "98 765 432", undefined], // longer than any number there
  ["012 345 678 or 679", "98 765 432", undefined],
  ["(012) 345-678", "12 345 678", "12345678"], // as iPhones write it in contacts
  ["+855 (0)12\u2011345\u2011678", "12 345 678", "12345678"],
  [" 012 345 678", "12 345 678", "12345678"],
  ["855 12 345 678", "12 345 678", "12345678"],
  ["012345678.", "12 345 678", "12345678"],
  ["\u202A+855 12 345 678\u202C", "12 345 678", "12345678"], // copied from a chat
  ["+12345678", "+1 2345678", ""], // of a country that can't be told yet
])("%s shows as %s and is reported as %s", (typed, display, reported) => {
  // Starting from a known number makes a refused edit visible: the display stays "98 765 432".
  const { phone } = show(DefaulPhoneCode, "98765432");
  fireEvent.changeText(field(), typed);
  expect(shown()).toBe(display);
  // Undefined in the table means that the callback must not run at all, unlike "", which must be
  // reported.
  expect(phone.mock.calls).toEqual(reported === undefined ? [] : [[reported]]);
});

test.each([
  "812345678",
  "+855812345678", // as it was pasted
])("another country keeps the digits of %s and groups them its own way", async (phone) => {
  // The second case holds the old country's dialling code. It has to be dropped under Cambodia,
  // leaving 812345678, before Thailand groups the digits.
  const calls = show(DefaulPhoneCode, phone);
  fireEvent.press(screen.getByRole("button", { name: "Cambodia +855" }));
  // Suggested first, then again among all.
  fireEvent.press((await screen.findAllByText("Thailand"))[0]!);
  expect(shown()).toBe("81 234 5678");
  expect(calls.country).toHaveBeenCalledWith(expect.objectContaining({ short: "TH", code: 66 }));
  // The national number is 812345678 before and after the change, so there is nothing new to
  // report.
  expect(calls.phone).not.toHaveBeenCalled();
});

test("digits that begin with the new country's own code are reported without it", async () => {
  // Under Cambodia these digits are a plain national number. Thailand, whose code is 66, reads the
  // first two as its dialling code.
  const calls = show(DefaulPhoneCode, "66812345678");
  fireEvent.press(screen.getByRole("button", { name: "Cambodia +855" }));
  fireEvent.press((await screen.findAllByText("Thailand"))[0]!);
  expect(shown()).toBe("81 234 5678");
  // The caller last knew the number with 66 in front, so here the shorter one must be reported,
  // once.
  expect(calls.phone.mock.calls).toEqual([["812345678"]]);
});

test("a pasted number brings its own country", () => {
  const calls = show();
  // The field starts in Cambodia, so this paste has to change the country as well as the number.
  fireEvent.changeText(field(), "+66 81 234 5678");
  expect(calls.country).toHaveBeenCalledWith(expect.objectContaining({ short: "TH", code: 66 }));
  expect(calls.phone.mock.calls).toEqual([["812345678"]]);
  expect(shown()).toBe("81 234 5678");
});

test("a contact's number is told even when the field can't take it", async () => {
  jest
    .mocked(pickPhoneNumber)
    .mockResolvedValueOnce({ name: "Dara", number: "012 office" })
    .mockResolvedValueOnce({ name: "Dara", number: "012 1" });
  // The first pick holds letters, which the field refuses; the second is short but accepted, as an
  // unfinished number would be.
  const { contact, phone } = show();
  fireEvent.press(screen.getByRole("button", { name: "Contact" }));
  // The contact callback gets the cleaned text, without the space and the leading zero, though the
  // field stays empty.
  await waitFor(() => expect(contact).toHaveBeenCalledWith("12office"));
  expect(shown()).toBe("");
  fireEvent.press(screen.getByRole("button", { name: "Contact" }));
  await waitFor(() => expect(contact).toHaveBeenCalledWith("121"));
  // A single report shows that the refused first pick never reached the number callback.
  expect(phone.mock.calls).toEqual([["121"]]);
});

test("the picker finds countries by words of their name and by dialling code", async () => {
  show();
  fireEvent.press(screen.getByRole("button", { name: "Cambodia +855" }));
  // Waiting for a row makes sure that the countries have loaded before any are counted.
  await screen.findByRole("button", { name: /Vietnam/ }); // a suggested one
  const search = (text: string) => {
    // The suggested rows are gone while there is a query, so a country that matches is counted
    // once.
    fireEvent.changeText(screen.getByLabelText("Search"), text);
    return screen.queryAllByTestId("countryCodesPickerCountryButton").length;
  };
  // Part of a word is enough, and neither the order of the words nor their case matters.
  expect(search("af SOUTH")).toBe(1);
  screen.getByText("South Africa");
  expect(search("855")).toBe(1);
  // Codes are matched without their plus sign, so this finds nothing and brings up the empty
  // message.
  expect(search("+855")).toBe(0);
  screen.getByText("No data");
});

test("countries that could not be loaded can be asked for again", async () => {
  // Makes the request for the countries fail, so that the opened picker offers a retry instead of
  // a list.
  platform.backend.inject("GET /phone/prefix", { status: 500 });
  show();
  fireEvent.press(screen.getByRole("button", { name: "Cambodia +855" }));
  fireEvent.press(await screen.findByRole("button", { name: "Retry" }));
  expect(await screen.findByText("Albania")).toBeVisible();
});
