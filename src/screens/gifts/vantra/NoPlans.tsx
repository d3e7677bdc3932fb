/*
 * Shows the shared empty state with a fixed picture, set after the spread so that no caller's
 * props can replace it.
 */
import type { ComponentProps } from "react";

import { EmptyState } from "@/components/lists/EmptyState";
import { Icon } from "@/components/pictures/Icon";

type Props = Pick<ComponentProps<typeof EmptyState>, "text" | "action">;

export const NoPlans = (props: Props) => (
  <EmptyState
    {...props}
    picture={
      <Icon
        set="MaterialCommunityIcons"
        name="brightness-percent"
        size={50}
        className="text-muted-foreground"
      />
    }
  />
);
