import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { pointsLabel } from "./pointsLabel";

/** What something costs. */
export const PointsPill = ({ point }: { point?: number | string | null }) => (
  <Tag
    tone="brand"
    text={
      <>
        {point} <TextProximaSoft code={pointsLabel(point)} />
      </>
    }
  />
);
