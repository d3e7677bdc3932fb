/*
 * Checks the rules for choosing options and add-ons as plain functions, without a screen. A small
 * offer of two options and one group is built for each case with its own limits. The choices then
 * pass from call to call, since each function returns the next state, and the ids that would be
 * sold are compared.
 */
import {
  type Choices,
  dropAddOn,
  isFull,
  lineAddOns,
  missingChoices,
  shownAddOns,
  startingChoices,
  takeAddOn,
  takeOption,
} from "./choices";

/**
 * Ids are numbers in some records and strings in others, so the tests pass only if 2 and "2" count
 * as the same. The first option is the default.
 */
const [a, b] = [{ option_id: 1, default: "Yes" }, { option_id: "2" }];
/**
 * One add-on for either option, and one for each of the two.
 */
const [any, ofA, ofB] = [{ id: 1 }, { id: 2, option_id: "1" }, { id: 3, option_id: 2 }];
const group = (more: object) => ({ title: "Extras", items: [any, ofA, ofB], ...more });
const offer = (more: object) => ({ options: [a, b], attributes: [group(more)] });
/**
 * Reads the ids through lineAddOns, so add-ons waiting for another option are left out.
 */
const idsOf = (choices: Choices) => lineAddOns(choices).map(({ id }) => id);

test("add-ons belong to their option: those of another are neither shown, counted nor sold", () => {
  const [extras] = offer({ max: 1 }).attributes;
  let choices = startingChoices(offer({ max: 1 }));
  expect(shownAddOns(extras!, choices)).toEqual([any, ofA]);
  choices = takeAddOn(choices, extras!, ofA);
  choices = takeOption(choices, b, offer({ max: 1 }));
  expect(idsOf(choices)).toEqual([]);
  choices = takeAddOn(choices, extras!, any);
  // Back at the first option, ofA counts again beside any. That makes two in a group of one, so
  // the earlier one, ofA, is dropped.
  choices = takeOption(choices, a, offer({ max: 1 }));
  expect(idsOf(choices)).toHaveLength(1);
});

// A max of 0 works like 1: the second choice replaces the first, and the group is never full. With
// 2 both stay and it is full; without a max it never fills.
test.each([
  [{ max: 0 }, [2], false],
  [{ max: 1 }, [2], false],
  [{ max: 2 }, [1, 2], true],
  [{}, [1, 2], false],
])("of a group with %j, two choices leave %j", (limits, expected, full) => {
  const [extras] = offer(limits).attributes;
  const choices = [any, ofA].reduce(
    (all, addOn) => takeAddOn(all, extras!, addOn),
    startingChoices(offer(limits)),
  );
  expect(idsOf(choices)).toEqual(expected);
  expect(isFull(extras!, choices)).toBe(full);
  expect(idsOf(dropAddOn(choices, extras!, ofA))).toEqual(expected.filter((id) => id !== 2));
});

test("what is needed is asked for, as far as the option offers it", () => {
  const needs = (more: object, choices: Choices = { option: b, addOns: {} }) =>
    missingChoices(offer(more), choices);
  // No option is chosen, so "" comes first, and the group is asked for because any is offered even
  // then.
  expect(needs({ min: 1 }, { addOns: {} })).toEqual(["", "Extras"]);
  expect([needs({ required: true }), needs({ min: 0 })]).toEqual([["Extras"], []]);
  // One chosen of two needed is still missing.
  expect(needs({ min: 2 }, { option: b, addOns: { Extras: [ofB] } })).toEqual(["Extras"]);
  // The group offers nothing for the second option, so its minimum doesn't count.
  expect(needs({ min: 1, items: [ofA] })).toEqual([]);
});

test("an edited line starts with its own choices, even if it has none", () => {
  const withDefault = offer({ items: [{ ...any, default: "Yes" }, ofB] });
  // Without a line the defaults apply.
  const starts = (line?: object) => {
    const choices = startingChoices(withDefault, line && { quantity: 1, ...line });
    return [choices.option?.option_id, idsOf(choices)];
  };
  expect(starts()).toEqual([1, [1]]);
  // The line's string "3" finds the offer's add-on 3, and the result holds the offer's records,
  // not the line's.
  expect(starts({ option: { option_id: 2 }, attributes: [{ id: "3" }] })).toEqual(["2", [3]]);
  // An empty list is still the line's own choice, so the default add-on stays out.
  expect(starts({ option: a, attributes: [] })).toEqual([1, []]);
});
