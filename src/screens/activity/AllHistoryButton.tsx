import { Button } from "@/components/buttons/Button";

interface Props {
  isBusy?: boolean;
  onPress(): void;
}

/** Leads from what is under way to what was before. */
export const AllHistoryButton = ({ isBusy, onPress }: Props) => (
  <Button
    title="view_all_order_history"
    tone="primary"
    size={44}
    shadowElevation={4}
    loading={isBusy}
    className="my-4 self-center px-6"
    onPress={onPress}
  />
);
