/*
 * Shows the empty state for a list of plans, with a fixed picture and the caller's text.
 */
import { EmptyState } from "@/components/lists/EmptyState";
import { Icon } from "@/components/pictures/Icon";

export const NoPlans = ({ text }: { text: string }) => (
  <EmptyState
    text={text}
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
