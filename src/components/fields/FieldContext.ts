import { createContext, use } from "react";

interface Field {
  label: string;
  error?: string;
  /** Of the error's text. */
  errorId: string;
}

export const FieldContext = createContext<Field | undefined>(undefined);

/**
 * What a text field takes from the `FormField` around it: its name, and what is wrong with it, for
 * people who listen.
 */
export function useField() {
  const field = use(FieldContext);
  const isWrong = !!field?.error;
  return {
    label: field?.label,
    isWrong,
    errorProps: isWrong && {
      accessibilityHint: field.error,
      "aria-invalid": true,
      "aria-describedby": field.errorId,
    },
  };
}
