import { follow } from "./browser/localDevice";
import { environment } from "./environment";
import type { Links } from "./links";

const { pathname, search } = location;
let opening = pathname === "/" && !search ? null : environment.siteUrl + pathname + search;

/** The page's address counts as a link of the web site, wherever the page comes from. */
export const links: Links = {
  getOpening: async () => opening,
  forgetOpening() {
    opening = null;
    // Nor may it come back when the page is loaded anew.
    history.replaceState(history.state, "", "/");
  },
  follow: follow("link"),
};
