/*
 * Parses the payment parameters of a hand-off and passes them to WeChat. The result or the error
 * is only logged, so callers get nothing back.
 */
import type { HandOffLinks } from "@/core/api/payments";
import { payWithWechat } from "@/platform/wechatPay";

/** Has WeChat take a payment. Only the server knows afterwards whether it did. */
export async function toWechat({ orderNo, params }: HandOffLinks) {
  try {
    // Malformed JSON throws here, before WeChat is called, and ends in the catch.
    const prepared = JSON.parse(params ?? "") as Record<string, string>;
    const result = await payWithWechat({
      orderNo: orderNo ?? "",
      appId: prepared.appid ?? "",
      packageValue: prepared.package ?? "",
      partnerId: prepared.partnerid ?? "",
      prepayId: prepared.prepayid ?? "",
      sign: prepared.sign ?? "",
      timeStamp: prepared.timestamp ?? "",
      nonceStr: prepared.noncestr ?? "",
      extData: `orderNo=${orderNo}`,
    });
    console.log("MPAYRESULT", result);
  } catch (error) {
    console.log("MPAYRESULT-ERR", error);
  }
}
