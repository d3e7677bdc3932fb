import type { Id } from "@/core/utils/sameId";

/**
 * For the hosted chat's page, before its own scripts. It knows its visitors by what it keeps in the
 * web view, and would show the next person on this device what the former one has written.
 */
export const forgetVisitor = (userId: Id) => `(() => {
  const mark = "zorvik.visitor";
  const visitor = ${JSON.stringify(String(userId))};
  if (localStorage.getItem(mark) === visitor) return;
  const isKept = (name) => /^_*(tawk|twk)/i.test(name);
  for (const storage of [localStorage, sessionStorage])
    for (const name of Object.keys(storage)) if (isKept(name)) storage.removeItem(name);
  const { hostname } = location;
  const domains = hostname.split(".").map((_, index, parts) => parts.slice(index).join("."));
  for (const name of document.cookie.split("; ").map((cookie) => cookie.split("=")[0]))
    for (const domain of isKept(name) ? ["", ...domains] : [])
      document.cookie = name + "=; path=/; max-age=0" + (domain && "; domain=" + domain);
  localStorage.setItem(mark, visitor);
})();`;
