import { Tag } from "@/components/text/Tag";
import { cn } from "@/core/cn";

interface Props {
  isPaid: boolean;
  /** Places it. */
  className?: string;
}

/** Whether something has been paid. The card around it takes the tap. */
export const PayNowButton = ({ isPaid, className }: Props) => (
  <Tag
    tone={isPaid ? "brand" : "danger"}
    text={isPaid ? "paid" : "pay_now"}
    className={cn(!isPaid && "bg-dark-orange", className)}
  />
);
