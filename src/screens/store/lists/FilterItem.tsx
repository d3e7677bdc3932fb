import type { ReactElement } from "react";

import { Chip } from "@/components/choices/Chip";
import type { PictogramSource } from "@/components/pictures/Pictogram";

interface Props {
  /** A translation key or a text. */
  title: string | ReactElement;
  icon?: PictogramSource;
  /** A filter that is only taken away is neither on nor off. */
  selected?: boolean;
  onPress(): void;
}

/** A filter above a list. */
export const FilterItem = ({ title, selected, ...props }: Props) => (
  <Chip {...props} label={title} isSelected={selected} />
);
