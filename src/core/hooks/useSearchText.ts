import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard, type TextInput } from "react-native";

interface Options {
  initial?: string;
  /** Also called for the initial text. */
  onCommit?(text: string): void;
  /** An emptied field ends the search at once, not when it is left. */
  clearsAtOnce?: boolean;
}

/** What is searched for is the text with which the field was left, not each letter on the way. */
export function useSearchText({ initial = "", onCommit, clearsAtOnce = false }: Options = {}) {
  const input = useRef<TextInput>(null);
  /** The field is left before a new text has been drawn. */
  const typed = useRef(initial);
  const [text, setText] = useState(initial);
  const [committed, setCommitted] = useState(initial);
  const [isFocused, setIsFocused] = useState(false);

  useEffect(() => {
    // Android's back key takes the keyboard away, but leaves the focus.
    const hiding = Keyboard.addListener("keyboardDidHide", () => input.current?.blur());
    return () => hiding.remove();
  }, []);

  const onOpen = useEffectEvent(() => initial && onCommit?.(initial));
  useEffect(() => void onOpen(), []);

  const commit = () => {
    setCommitted(typed.current);
    if (typed.current) onCommit?.(typed.current);
  };
  const type = (next: string) => {
    typed.current = next;
    setText(next);
    if (!next && clearsAtOnce) commit();
  };

  return {
    text,
    committed,
    /** The person is typing. */
    isFocused,
    /** Searches for a text that was offered, whatever has been typed. */
    choose(term: string) {
      type(term);
      if (input.current?.isFocused()) input.current.blur();
      else commit();
    },
    field: {
      inputRef: input,
      value: text,
      onChangeText: type,
      onFocus: () => setIsFocused(true),
      onBlur: () => {
        setIsFocused(false);
        commit();
      },
    },
  };
}
