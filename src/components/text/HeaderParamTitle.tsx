import { HeaderText } from "./HeaderText";

/** A title that comes from the server or the caller, for `headerTitle`. */
export const HeaderParamTitle = (text?: string) => (
  <HeaderText textTransform="uppercase">{text}</HeaderText>
);
