/*
 * Draws the button that orders a past order again; a press runs the handler, which fills the cart
 * from the order and moves on to the checkout.
 */
import { Button } from "@/components/buttons/Button";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";

import type { OrderDetail } from "../shared/OrderDetail";
import { useReOrderHandler } from "./useReOrderHandler";

/** Orders the same once more. While the server takes no orders, there is no such button. */
export function ReOrderButton({ order }: { order: OrderDetail }) {
  const { apiMaintenanceMode } = useAppMaintenanceMode();
  // The rest of the hook's result is the state of the submission, which SubmitStatus gets even
  // while the button is hidden.
  const { handleReorder, ...submission } = useReOrderHandler(order);
  return (
    <>
      {!apiMaintenanceMode && (
        <Button
          title="reorder"
          tone="brand"
          icon="duplicate-outline"
          labelStyle={{ textTransform: "uppercase" }}
          onPress={() => void handleReorder()}
        />
      )}
      <SubmitStatus {...submission} />
    </>
  );
}
