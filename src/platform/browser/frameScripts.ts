// What a browser's frame can't be told as an attribute, its page does by itself.

const wayOut = "frame:to ";

/** Has a page ask before it leaves for another address. */
export const askBeforeLeaving = `window.navigation?.addEventListener("navigate", (event) => {
  const { cancelable, destination, formData, navigationType } = event;
  if (!cancelable || destination.sameDocument || formData || navigationType === "reload") return;
  if (destination.url === window.allowedAddress) return;
  event.preventDefault();
  parent.postMessage("${wayOut}" + destination.url, "*");
});`;

/** The address that a page asks for, if that is what it says. */
export const addressIn = (message: string) =>
  message.startsWith(wayOut) ? message.slice(wayOut.length) : undefined;

export const goTo = (address: string) =>
  `location.href = window.allowedAddress = ${JSON.stringify(address)};`;

export const blockWindows = `window.open = () => null;
addEventListener("click", (event) => {
  if (event.target.closest?.("a[target=_blank]")) event.preventDefault();
});`;
