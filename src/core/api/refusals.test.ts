/*
 * Checks how failures, and answers with status 200, are sorted into yes, no and unknown.
 */
import { accepted, isNo, isRefusal } from "./refusals";

/**
 * Without a status `response` is undefined too, as when no answer came back.
 */
const answer = (status?: number) => ({ response: status && { status, data: {} } });

test.each([
  ["a rule", 422, true, true],
  ["a sign-in that has ended", 401, true, false],
  ["too many requests", 429, true, false],
  ["a server that gave up waiting", 408, false, false],
  ["a server that is down", 503, false, false],
  ["a lost answer", undefined, false, false],
])("what %s says of a deed and of a question", (_, status, isDeedRefused, isAnsweredNo) => {
  expect([isRefusal(answer(status)), isNo(answer(status))]).toEqual([isDeedRefused, isAnsweredNo]);
});

test("an answer of 200 can be a no, and an empty one is a yes", () => {
  const refuse = () => accepted({ success: false, message: "Not enough money" });
  expect(refuse).toThrow("Not enough money");
  let failure: unknown;
  try {
    refuse();
  } catch (error) {
    failure = error;
  }
  // A `Refusal` has no status, so its class alone must mark it.
  expect(isRefusal(failure)).toBe(true);
  for (const success of [0, "0", "false"])
    expect(() => accepted({ success, message: "No" })).toThrow("No");
  // An empty `success` passes before `readFlag` is asked, and `toBe` demands the very same object
  // back.
  for (const yes of [{}, { success: 1 }, { success: "" }]) expect(accepted(yes)).toBe(yes);
});
