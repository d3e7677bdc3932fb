import { useRef, useState } from "react";

import { useOnClose } from "@/core/hooks/useOnClose";
import { delay } from "@/core/utils/CoreUtils";
import { PaymentApi } from "@/screens/payment/shared/PaymentApi";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

/** Asks before an order is placed whether the person accepts how the goods are received. */
export function useOrderReceivedConfirmation() {
  const [modalVisible, setModalVisible] = useState(false);
  const isSilent = useRef(false);
  const answer = useRef<(goesOn: boolean) => void>(undefined);

  // Whoever leaves the screen has not agreed.
  useOnClose(() => answer.current?.(false));

  async function close(goesOn: boolean) {
    setModalVisible(false);
    // Lets the sheet close before the next one opens.
    await delay(300);
    answer.current?.(goesOn);
    answer.current = undefined;
  }

  return {
    modalVisible,

    /** Whether the order may be placed. */
    async confirm({ goods_received_status }: OrderEstimation) {
      if (isSilent.current || !goods_received_status?.status) return true;
      setModalVisible(true);
      return new Promise<boolean>((resolve) => (answer.current = resolve));
    },

    handleConfirm(isNeverAgain: boolean) {
      if (isNeverAgain)
        PaymentApi.stopNotifyOrderReceived().then(
          () => (isSilent.current = true),
          () => {}, // The person is asked again.
        );
      void close(true);
    },

    handleReject: () => close(false),
  };
}
