import { environment } from "@/platform/environment";

import { query, segment } from "./api/encode";
import { DefaultAlternateItemOption } from "./AppConstants";
import { AppStore } from "./store";

// Where a setting is absent, the side service is taken to live beside the REST API, as it does in
// the local platform. Credentials have no default.
const server = environment.serverUrl;
const sockets = server.replace(/^http/, "ws");
const site = environment.siteUrl;
const voiceToken = process.env.EXPO_PUBLIC_VOICE_TOKEN ?? "";
const chatHost = new URL(process.env.EXPO_PUBLIC_CHAT_URL || server);

export const API_ENDPOINT = server;
export const SHARE_STORE_BASE_URL = site;
export const SCHEME_UNIVERSAl_LINK = site;
export const SCHEME_DEEP_LINK = "zorvik://";
/** Company short links wrap another link: this, followed by the link itself. */
export const SCHEME_SHORT_LINK = `${process.env.EXPO_PUBLIC_SHORT_LINK_URL || `${server}/short`}/?link=`;
export const GA_ENABLED = true;
export const GOOGLE_SIGNIN_SCOPES = [
  "https://www.googleapis.com/auth/userinfo.email",
  "https://www.googleapis.com/auth/userinfo.profile",
  "https://www.googleapis.com/auth/user.phonenumbers.read",
];
export const ANDROID_STORE_LINK = process.env.EXPO_PUBLIC_ANDROID_STORE_LINK || `${site}/android`;
const files = process.env.EXPO_PUBLIC_FILES_URL || server;
/** The pictures of the home screen's last tiles. */
export const TilePictures = {
  contact: `${files}/upload/tiles/customer-service.png`,
  seller: `${files}/upload/tiles/shopping-bag.png`,
  driver: `${files}/upload/tiles/rider.png`,
  rating: `${files}/upload/tiles/rating.png`,
};
/** The platform's apps for those who drive and sell. */
export const SiblingApps = {
  driver: {
    icon: `${files}/upload/tiles/rider.png`,
    store: process.env.EXPO_PUBLIC_DRIVER_APP_LINK || `${site}/driver-app`,
  },
  seller: {
    icon: `${files}/upload/tiles/shopping-bag.png`,
    store: process.env.EXPO_PUBLIC_SELLER_APP_LINK || `${site}/seller-app`,
  },
};
/** Where people reach support while the app is being discontinued. What is absent isn't named. */
export const SupportContacts = {
  merchants: process.env.EXPO_PUBLIC_SUPPORT_MERCHANTS,
  hotline: process.env.EXPO_PUBLIC_SUPPORT_HOTLINE,
};
/** The web origins whose mini-app pages act for the signed-in person. */
export const MINI_APP_TRUSTED_ORIGINS = (process.env.EXPO_PUBLIC_MINI_APP_ORIGINS || server)
  .split(",")
  .map((address) => new URL(address.trim()).origin);
/** Web views can be debugged only in apps that use this server. */
export const DEVELOPMENT_ENDPOINT =
  process.env.EXPO_PUBLIC_DEVELOPMENT_URL || "http://127.0.0.1:4000";
/** Payment pages lead there into the bank's app, and to its page in the store. */
export const BankAppLink = `abamobilebank://${process.env.EXPO_PUBLIC_BANK_HOST ?? ""}`;
export const AppStoreLink = `itms-appss://${process.env.EXPO_PUBLIC_APP_STORE_HOST ?? ""}`;
export const EXPRESS_SERVICE_TERM_LINK = `${API_ENDPOINT}/page/detail/49`;

export const WEBSOCKET_V2 = {
  url: process.env.EXPO_PUBLIC_REALTIME_URL || `${sockets}/ws`,
  urlNotification: process.env.EXPO_PUBLIC_NOTIFICATION_URL || `${sockets}/notify`,

  getUrl({
    channel,
    token,
    queries,
  }: {
    channel: string;
    token: string;
    queries?: { key: string; value: string }[];
  }) {
    const address = `${this.url}${query({ channel, Authorization: token })}`;
    if (!queries) return address;
    return `${address}&${queries.map(({ key, value }) => query({ [key]: value }).slice(1)).join("&")}`;
  },

  getNotificationUrl({ channel, token }: { channel: string; token: string }) {
    return `${this.urlNotification}${query({ channel, Authorization: token })}`;
  },
};

function localized(path: string) {
  const { locale } = AppStore.getState().application;
  return `${site}${!locale || locale === "en" ? "" : `/${locale}`}${path}`;
}

const verifyPhonePath = "/mobile/verify-phone-for-signup";
const socialPhonePath = "/mobile/register-with-social-phone-number-v2";

const AuthWebWiew = {
  FORGOT_PASSWORD_URL: `${site}${verifyPhonePath}`,
  SOCIAL_LOGIN_SET_PHONE_URL: `${site}${socialPhonePath}`,
  getLocaleForgotPasswordURL: () => localized(verifyPhonePath),
  getLocalePhoneVerificationForSignUpURL: () => localized(verifyPhonePath),
  getLocaleSocialSetPhoneURL: () => localized(socialPhonePath),
};

const trackingBaseUrl = process.env.EXPO_PUBLIC_TRACKING_URL || server;

const Chatwood = {
  baseUrl: process.env.EXPO_PUBLIC_SUPPORT_CHAT_URL || `${server}/support-chat`,
  websiteToken: process.env.EXPO_PUBLIC_SUPPORT_CHAT_TOKEN ?? "",
  /** Stands behind the phone number of those who have no e-mail address. */
  mailDomain: process.env.EXPO_PUBLIC_SUPPORT_CHAT_MAIL_DOMAIN || "zorvik.example",
  adminDeliveryDetailUrl: `${API_ENDPOINT}/admin/utility/order/search?orderno={order_no}`,
  adminExpressDetailUrl: `${API_ENDPOINT}/admin/express/detail/{request_id}`,
  getAdminDeliveryDetailUrl(orderNo: string | number) {
    return this.adminDeliveryDetailUrl.replace("{order_no}", () => segment(orderNo));
  },
  getAdminExpressDetailUrl(requestId: string | number) {
    return this.adminExpressDetailUrl.replace("{request_id}", () => segment(requestId));
  },
};

export default {
  API_ENDPOINT,
  SCHEME_UNIVERSAl_LINK,
  SCHEME_DEEP_LINK,
  AuthWebWiew,
  /** The width at which pictures of stores are asked for. */
  ImageSizes: { STORE_COVER: 300 },
  DefaultAlternateItemOption,
  /** The server that keeps and scales the pictures of stores, items and banners. */
  fileServerUrl: files,
  trackingBaseUrl,
  BaseUrl: {
    trackingBaseUrl,
    tawkChatBaseUrl: process.env.EXPO_PUBLIC_TAWK_CHAT_URL || `${server}/tawk`,
  },
  Chatwood,
  VoiceCall: {
    baseUrl: process.env.EXPO_PUBLIC_VOICE_ROOM_URL || `${sockets}/rooms`,
    triggerUrl: process.env.EXPO_PUBLIC_VOICE_TRIGGER_URL || server,
    triggerToken: voiceToken,
  },
  /** The over-the-air update service, which is told what became of an update. */
  Relvo: {
    baseUrl: process.env.EXPO_PUBLIC_RELVO_URL || server,
    appId: process.env.EXPO_PUBLIC_RELVO_APP_ID || "zorvik",
    projectId: process.env.EXPO_PUBLIC_RELVO_PROJECT_ID || "zorvik",
  },
  AuthOtp: { baseUrl: process.env.EXPO_PUBLIC_OTP_URL || server, token: voiceToken },
  P2PChat: {
    appKey: process.env.EXPO_PUBLIC_CHAT_APP_KEY ?? "",
    appHost: process.env.EXPO_PUBLIC_CHAT_HOST || chatHost.hostname,
    appPort: chatHost.port || "443",
    baseUrl: `${chatHost.origin}/p2p/v1`,
    authUrl: `${chatHost.origin}/p2p/broadcasting/auth`,
  },
};
