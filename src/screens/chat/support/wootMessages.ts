import { JSONParse } from "@/core/utils/CoreUtils";

/** What every message between the app and the widget's page begins with. */
const WOOT_PREFIX = "chatwoot-widget:";

type Sent =
  | { event: "set-user"; identifier: string; user: object }
  | { event: "set-locale"; locale: string }
  | { event: "set-custom-attributes"; customAttributes: object };

interface Received {
  event?: unknown;
  type?: unknown;
  config?: { authToken?: unknown } | null;
}

export const createWootMessage = (message: Sent) => WOOT_PREFIX + JSON.stringify(message);

/** Nothing for what the page says to others. */
export function readWootMessage(text: string): Received {
  const message = JSONParse(text.replace(WOOT_PREFIX, ""), null);
  return typeof message === "object" && message !== null ? message : {};
}
