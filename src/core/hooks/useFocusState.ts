import { useIsFocused } from "@react-navigation/native";
import { useState } from "react";

/** The value as it was when its screen was last in sight, so that nothing works for a hidden one. */
export function useFocusState<Value>({ value }: { value: Value }) {
  const isFocused = useIsFocused();
  const [copy, setCopy] = useState(value);
  if (isFocused && JSON.stringify(copy) !== JSON.stringify(value)) setCopy(value);
  return copy;
}
