import AppConfig from "@/core/AppConfig";
import type { UserInfo } from "@/core/store/user";

/** The person as the widget's agents know them. */
export function toWidgetUser({ email, phone, fullname, ...user }: UserInfo, identity?: unknown) {
  return {
    // Two people with the same one would share their conversation.
    identifier: email || `${phone || user.id}@${AppConfig.Chatwood.mailDomain}`,
    name: fullname,
    phone_number: user.phone_display?.replace(/\s/g, ""),
    avatar_url: user.image || undefined,
    email: email || undefined,
    identifier_hash: typeof identity === "string" ? identity : "",
  };
}

export const toWidgetAttributes = (
  { id, fullname, phone, email }: UserInfo,
  attributes?: Record<string, unknown>,
) => ({
  "User Id": id,
  "Full Name": fullname,
  ...(Number(phone) && { "Phone Number": `0${Number(phone)}` }),
  ...(email && { Email: email }),
  ...attributes,
});

/** The hosted chat knows no blanks in names, and no empty values. */
export const toHostedAttributes = (
  { id, phone }: UserInfo,
  attributes: Record<string, unknown> = {},
) => ({
  ...Object.fromEntries(
    Object.entries(attributes)
      .filter(([, value]) => value)
      .map(([name, value]) => [name.replace(/[_ ]/g, "-"), value]),
  ),
  "user-id": id,
  "customer-phone": phone,
});
