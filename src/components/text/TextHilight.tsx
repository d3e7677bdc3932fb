/*
 * Splits a text at its keywords and renders each piece as a nested text, styled where a keyword
 * equals it.
 */
import type { StyleProp, TextStyle } from "react-native";

import { TextProximaSoft } from "./TextProximaSoft";

interface Keyword {
  keyword: string;
  style?: StyleProp<TextStyle>;
  className?: string;
}

const escape = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, "\\$&");

/** A text in which some words have a look of their own, however they are capitalised. */
export function TextHilight({ text, keywords = [] }: { text: string; keywords?: Keyword[] }) {
  // An empty keyword would match at every position and cut the text into single letters.
  const words = keywords.filter(({ keyword }) => keyword);
  // The capturing group makes split keep the matches: "axb and A.B" with "a.b" gives "axb and ",
  // "A.B" and "".
  const pattern = new RegExp(`(${words.map(({ keyword }) => escape(keyword)).join("|")})`, "i");
  const pieces = words.length ? text.split(pattern) : [text];
  return (
    <TextProximaSoft>
      {pieces.map((piece, index) => {
        const word = words.find(({ keyword }) => keyword.toLowerCase() === piece.toLowerCase());
        return (
          <TextProximaSoft key={index} style={word?.style} className={word?.className}>
            {piece}
          </TextProximaSoft>
        );
      })}
    </TextProximaSoft>
  );
}
