import { isValidElement, type ReactElement } from "react";

import { Icon, type IconName } from "./Icon";

/** The name of an icon, or an element that stands in its place. */
export type PictogramSource = IconName<"Ionicons"> | ReactElement;

interface Props {
  source: PictogramSource;
  size?: number;
  className?: string;
}

/** The small picture that a control is given. */
export const Pictogram = ({ source, size = 18, className }: Props) =>
  isValidElement(source) ? (
    source
  ) : (
    <Icon set="Ionicons" name={source} size={size} className={className} />
  );
