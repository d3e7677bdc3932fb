import type { ComponentProps } from "react";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Says at the top of a sign-in step what to do. */
export const Instruction = (props: ComponentProps<typeof TextProximaSoft>) => (
  <TextProximaSoft fontSize={20} fontWeight="600" {...props} />
);
