/*
 * Feeds the error readers with failures shaped like an HTTP client's, where the server's answer
 * lies under `response`, and with values that have no such shape. The first tests look at the full
 * list of errors and the status, the later ones at the single message meant for the screen and at
 * the running trip.
 */
import { translateSync } from "@/core/i18n/I18n";

import { firstMessage, parseErrorActiveTaxiState, parseErrorSync } from "./ErrorUtils";

const answered = (data: unknown, status = 422) => ({
  message: "Failed",
  response: { status, data },
});

// In a mixed list, empty texts and numbers are dropped and a record gives only its last value, so
// "Three" stays and "Two" doesn't. The failure's own "Failed" is the last resort.
test.each([
  ["a message alone", { message: "Closed" }, ["Closed"]],
  [
    "a text",
    { errors: "Phone number is required", message: "Invalid" },
    ["Phone number is required"],
  ],
  ["fields", { errors: { phone: ["Short", "Odd"], email: "Taken" } }, [["Short", "Odd"], "Taken"]],
  ["a mixed list", { errors: ["One", "", { a: "Two", b: "Three" }, 4] }, ["One", "Three"]],
  ["a list of fields", { errors: [{ phone: ["Short", "Odd"] }, {}] }, [["Short", "Odd"]]],
  ["nothing", { errors: null }, ["Failed"]],
  ["a page", "<html>", ["Failed"]],
])("an answer that holds %s", (_, body, errors) => {
  expect(parseErrorSync(answered(body))).toEqual({ status: 422, errors });
});

test.each([
  [new Error("No connection"), ["No connection"]],
  ["thrown text", []],
  [undefined, []],
])("a failure without an answer: %s", (failure, errors) => {
  expect(parseErrorSync(failure)).toEqual({ status: 0, errors });
});

test("a failure that can't be read is still a failure", () => {
  jest.spyOn(console, "error").mockImplementation(() => {});
  // The getter throws as soon as the answer is looked up, which takes the parser into its catch
  // branch.
  const unreadable = Object.defineProperty({}, "response", {
    get() {
      throw new Error("broken");
    },
  });
  expect(parseErrorSync(unreadable)).toEqual({ status: 0, errors: ["Unhandled exception"] });
});

test("the first message is a text, also when it belongs to a field", () => {
  // The empty `email` list vanishes when the entries are flattened, so the first text is the
  // phone's.
  expect(firstMessage(answered({ errors: { email: [], phone: ["Short", "Odd"] } }))).toBe("Short");
  expect(firstMessage(undefined)).toBeUndefined();
});

test.each([[[]], [{}], [{ phone: [] }], [null]])(
  "with the errors %j, the message counts",
  (errors) => {
    // With no text among the errors, the body's message comes next, and after it the failure's
    // own.
    expect(firstMessage(answered({ errors, message: "Your account is locked." }))).toBe(
      "Your account is locked.",
    );
    expect(firstMessage(answered({ errors }))).toBe("Failed");
  },
);

test("nobody reads an exception's own words", () => {
  const slip = new TypeError("Cannot read properties of undefined");
  expect(firstMessage(slip)).toBe(translateSync("msg_estimate_unknown_error"));
  expect(firstMessage(new Error("Email is not correct."))).toBe("Email is not correct.");
});

test("a server's log doesn't cover the screen", () => {
  // The log has 10,000 characters; 300 of them and an ellipsis remain.
  expect(firstMessage(answered({ message: "at line 1\n".repeat(1000) }, 500))!.length).toBeLessThan(
    500,
  );
});

test("a running trip is told from other refusals", () => {
  const trip = { id: 7 };
  expect(parseErrorActiveTaxiState(answered({ errors: { active_trip: trip } }))).toBe(trip);
  expect(parseErrorActiveTaxiState(answered({ errors: "Busy" }))).toBe(false);
});
