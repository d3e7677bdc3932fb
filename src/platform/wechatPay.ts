import { environment } from "./environment";

export interface WechatPayment {
  orderNo: string;
  appId: string;
  packageValue: string;
  partnerId: string;
  prepayId: string;
  sign: string;
  timeStamp: string;
  nonceStr: string;
  extData: string;
}

/** Has WeChat take a payment that the server has prepared. Resolves when the person is back. */
export async function payWithWechat({
  appId,
  partnerId,
  prepayId,
  sign,
  timeStamp,
  nonceStr,
  // The package fills in the rest.
}: WechatPayment): Promise<unknown> {
  // It needs its native part as soon as it loads, so only those who pay this way load it.
  const wechat = await import("expo-native-wechat");
  // By this link WeChat returns to the app on iPhones.
  await wechat.registerApp({ appid: appId, universalLink: `${environment.siteUrl}/wechat/` });
  return wechat.requestPayment({ partnerId, prepayId, sign, timeStamp, nonceStr });
}
