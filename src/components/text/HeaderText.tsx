import { useContentWidth } from "../layout/useContentWidth";
import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

type Props<Key extends string> = TextProximaSoftProps<Key> & {
  /** How many stand behind it, which a long title would cover. */
  buttons?: number;
};

/** The title in a screen's header, for a `headerTitle` that is more than a translation key. */
export function HeaderText<Key extends string>({ buttons, style, ...props }: Props<Key>) {
  const width = useContentWidth();
  return (
    <TextProximaSoft
      role="heading"
      fontSize={16}
      fontWeight="600"
      numberOfLines={1}
      {...(props as TextProximaSoftProps)}
      style={[buttons !== undefined && { maxWidth: width - 72 - 40 * buttons }, style]}
    />
  );
}
