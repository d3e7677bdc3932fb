import type { ReactNode } from "react";

import { TextProximaSoft } from "./TextProximaSoft";

/** Above a block of the home screen. */
export const SectionTitle = ({ children }: { children: ReactNode }) => (
  <TextProximaSoft role="heading" className="shrink text-base font-bold">
    {children}
  </TextProximaSoft>
);
