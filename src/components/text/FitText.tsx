import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

export type FitTextProps = TextProximaSoftProps & {
  fontSize: number;
  /** Names stay readable, and end with "…" where even that is too long. Prices and labels never do. */
  isName?: boolean;
};

/** How far a name shrinks. */
export const smallestName = 0.8;

/** One line, which shrinks where its place is too narrow. */
export const FitText = ({ isName = false, ...props }: FitTextProps) => (
  <TextProximaSoft
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={isName ? smallestName : undefined}
    {...props}
  />
);
