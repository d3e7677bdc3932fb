import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

export type FitTextProps = TextProximaSoftProps & { fontSize: number };

/** One line, which shrinks where its place is too narrow. */
export const FitText = (props: FitTextProps) => (
  <TextProximaSoft numberOfLines={1} adjustsFontSizeToFit {...props} />
);
