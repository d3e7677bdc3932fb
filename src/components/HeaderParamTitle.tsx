import { TextProximaSoft } from "./TextProximaSoft";

/** A title that comes from the server or the caller, for `headerTitle`. */
export const HeaderParamTitle = (text: string) => (
  <TextProximaSoft
    role="heading"
    fontSize={16}
    fontWeight="600"
    textTransform="uppercase"
    numberOfLines={1}
  >
    {text}
  </TextProximaSoft>
);
