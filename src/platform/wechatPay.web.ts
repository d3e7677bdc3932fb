import { alert } from "./alert";
import type { payWithWechat as Native } from "./wechatPay";

/** A browser has no WeChat to hand the payment to: an alert stands for it. */
export const payWithWechat: typeof Native = ({ orderNo }) =>
  new Promise((finish) => {
    alert("WeChat Pay", `Order ${orderNo}`, [
      { text: "Cancel", style: "cancel", onPress: () => finish("cancelled") },
      { text: "Pay", onPress: () => finish("paid") },
    ]);
  });
