import { useState } from "react";

/** Each says what is wrong with its value, as a translation key or a text, or nothing. */
type Rules<Values> = {
  [Field in keyof Values]?: (value: Values[Field], values: Values) => string | false | undefined;
};

/** The values of a form, which are held to their rules at every change. */
export function useForm<Values extends object>(start: Values, rules: Rules<Values> = {}) {
  const [values, setValues] = useState(start);
  const [isChanged, setIsChanged] = useState(false);

  const errors: { [Field in keyof Values]?: string } = {};
  for (const field in rules) {
    const error = rules[field]?.(values[field], values);
    if (error) errors[field] = error;
  }

  /** For a field's `onChange` or its like: `onChangeText={form.set("email")}`. */
  const set =
    <Field extends keyof Values>(field: Field) =>
    (value: Values[Field]) => {
      setIsChanged(true);
      setValues((current) => ({ ...current, [field]: value }));
    };

  return { values, errors, isValid: !Object.keys(errors).length, isChanged, set };
}
