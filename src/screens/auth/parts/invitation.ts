import { isNo } from "@/core/api/refusals";
import { PromotionApi } from "@/core/deeplinks/PromotionApi";
import { within } from "@/core/utils/within";

/** Of the friend whose link came last. It is "" until there is one, and nothing if a link brought none. */
let code: string | undefined = "";
/** The promotion of a link, until the server has said whose it is. */
let unanswered: string | undefined;

async function ask(promotionId: string) {
  let found: typeof code;
  try {
    const { data } = await PromotionApi.getPromotionDetailInviteFriend(promotionId);
    found = data?.ref_code ?? undefined;
  } catch (failure) {
    if (!isNo(failure)) return;
    found = code;
  }
  // A newer link may have come.
  if (promotionId !== unanswered) return;
  unanswered = undefined;
  code = found;
}

/** The friend's invitation that counts for a new account, also when it comes during the registration. */
export const invitation = {
  follow(promotionId: string) {
    unanswered = promotionId;
    return invitation.find();
  },

  /** Its code. What had no answer is asked for again, and nobody waits long for it. */
  async find() {
    if (unanswered) await within(4000, ask(unanswered));
    return code;
  },

  forget() {
    code = "";
    unanswered = undefined;
  },
};
