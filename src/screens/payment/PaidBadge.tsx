import { Tag } from "@/components/text/Tag";

/** Whether something has been paid. The card around it takes the tap. */
export const PaidBadge = ({ isPaid }: { isPaid: boolean }) => (
  <Tag tone={isPaid ? "brand" : "danger"} text={isPaid ? "paid" : "pay_now"} />
);
