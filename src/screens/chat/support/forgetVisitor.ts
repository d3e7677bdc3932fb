import type { Id } from "@/core/utils/sameId";

/**
 * For the hosted chat's page, before its own scripts. It knows its visitors by what it keeps in the
 * web view, and would show the next person on this device what the former one has written.
 */
export const forgetVisitor = (userId: Id) => `(() => {
  const mark = "zorvik.visitor";
  const visitor = ${JSON.stringify(String(userId))};
  if (localStorage.getItem(mark) === visitor) return;
  const findKept = (names) => names.filter((name) => /^_*(tawk|twk)/i.test(name));

  const stored = [localStorage, sessionStorage].flatMap((storage) =>
    findKept(Object.keys(storage)).map((name) => storage.removeItem(name)),
  );
  const cookies = findKept(document.cookie.split("; ").map((cookie) => cookie.split("=")[0]));
  const hosts = location.hostname.split(".").map((_, index, parts) => parts.slice(index).join("."));
  for (const name of cookies)
    for (const domain of ["", ...hosts.map((host) => "; domain=" + host)])
      document.cookie = name + "=; path=/; max-age=0" + domain;

  localStorage.setItem(mark, visitor);
  // Phones aren't sure to run this in time: the page may have found them already.
  if (stored.length || cookies.length) location.reload();
})();`;
