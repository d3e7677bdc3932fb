import { Tag } from "@/components/text/Tag";

/** Marks an order that the customer collects. */
export const PickupBadge = () => <Tag tone="brand" text="self_pick_up" />;
