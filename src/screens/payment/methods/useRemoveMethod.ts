/*
 * Deletes a saved payment method after a confirmation. The card's type picks the endpoint, and the
 * request runs through useSubmit, whose remaining state goes back to the caller as status. Once
 * the submit resolves, the saved-card query is invalidated.
 */
import { useQueryClient } from "@tanstack/react-query";

import { confirm } from "@/components/overlays/feedback";
import { listOf } from "@/core/api/answers";
import type { PaymentCard } from "@/core/api/payments";
import { useSubmit } from "@/core/hooks/useSubmit";
import { delay } from "@/core/utils/CoreUtils";
import { sameId } from "@/core/utils/sameId";

import { PaymentApi } from "../shared/PaymentApi";
import { savedCardsKey } from "../shared/ways/useCardListApi";

/** Each kind of method is removed at an address of its own. */
function removeByKind({ type, id: card_id }: PaymentCard) {
  switch (type) {
    case "ABA_PAY":
      return PaymentApi.requestRemoveABAAoF({ card_id, payment_type: "aba" });
    case "mpgs":
      return PaymentApi.requestRemoveMPGS({ card_id });
    case "amk":
      return PaymentApi.requestRemoveAMKCard({ card_id });
    case "cybersource":
      return PaymentApi.removeCybersourceCard({ card_id });
    default:
      // A type without a case above lands here and is sent with the fixed payment_type "aba-card".
      return PaymentApi.removeCard({ card_id, payment_type: "aba-card" });
  }
}

/** Removes a saved method, once the person has agreed. */
export function useRemoveMethod() {
  const cache = useQueryClient();
  const { submit, ...status } = useSubmit();

  async function remove(card: PaymentCard) {
    const question = { text: "msg_confirm_delete_payment_method", isDestructive: true };
    if (!(await confirm(question))) return;
    await delay(700);
    await submit(() => removeByKind(card), {
      async find() {
        const saved = listOf<PaymentCard>((await PaymentApi.getAllCards()).data);
        // The kind is compared as well as the id, so a card of another type with the same id
        // doesn't make this one look present.
        const isThere = saved.some(({ id, type }) => type === card.type && sameId(id, card.id));
        // True means the card is gone from the list; undefined means it is still there.
        return isThere ? undefined : true;
      },
    });
    void cache.invalidateQueries({ queryKey: savedCardsKey });
  }

  return { remove, status };
}
