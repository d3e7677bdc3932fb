import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

/** The title in a screen's header, for a `headerTitle` that is more than a translation key. */
export const HeaderText = <Key extends string>(props: TextProximaSoftProps<Key>) => (
  <TextProximaSoft
    role="heading"
    fontSize={16}
    fontWeight="600"
    numberOfLines={1}
    {...(props as TextProximaSoftProps)}
  />
);
