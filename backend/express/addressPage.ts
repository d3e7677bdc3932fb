/*
 * Renders the page on which a sender or a recipient picks an address that was left open. It keeps
 * nothing itself: the search comes back to it as a query, and the chosen place is posted for the
 * route to store. Once the stop has an address, thanks take the place of both forms.
 */
import { html } from "hono/html";

import { search } from "../city/addresses";
import { webPage } from "../webPage";

interface Options {
  language: "en" | "km";
  /** The sender's part of it, or a recipient's. */
  isPickup: boolean;
  name?: string | null;
  /** The one that is there already. */
  address?: string | null;
  /** What was searched for. */
  wanted: string;
}

/**
 * Both languages need the same keys, because the page picks one set and reads every text from it.
 */
const texts = {
  en: {
    pickup: "Where can we collect the parcel?",
    drop: "Where shall we bring your parcel?",
    hello: "Hello",
    search: "Search",
    hint: "A place, or a house and street",
    done: "Thank you. The driver will come to",
    none: "Nothing found. Try a market, a pagoda or “12 Street 278”.",
  },
  km: {
    pickup: "តើយើងអាចទៅយកអីវ៉ាន់នៅឯណា?",
    drop: "តើយើងគួរដឹកអីវ៉ាន់ជូនអ្នកនៅឯណា?",
    hello: "សួស្ដី",
    search: "ស្វែងរក",
    hint: "ទីកន្លែង ឬលេខផ្ទះ និងផ្លូវ",
    done: "សូមអរគុណ។ អ្នកដឹកនឹងទៅកាន់",
    none: "រកមិនឃើញទេ។ សូមសាកល្បងឈ្មោះផ្សារ វត្ត ឬ “12 ផ្លូវ 278”។",
  },
};

/** Behind the link that a sender shares: here the missing address is given. */
export function addressPage({ language, isPickup, name, address, wanted }: Options) {
  const say = texts[language];
  const title = isPickup ? say.pickup : say.drop;
  // This also runs before anything was asked for, with an empty text. "Nothing found" is therefore
  // shown only if there was a search.
  const places = search(wanted, language);
  // The forms name no action, so browsers send them to the page's own address: the search as GET
  // with q, a choice as POST. Each place is a form of its own, whose hidden fields carry the
  // coordinates and address together.
  return webPage(
    "Zorvik Express",
    html`<h1>${title}</h1>
      <p>${say.hello}${name ? ` ${name}` : ""}!</p>
      ${
        address
          ? html`<p role="status">${say.done} <b>${address}</b></p>`
          : html`<form>
                <input
                  name="q"
                  value="${wanted}"
                  placeholder="${say.hint}"
                  aria-label="${say.hint}"
                />
                <button>${say.search}</button>
              </form>
              ${wanted && !places.length ? html`<p>${say.none}</p>` : ""}
              ${places.map(
                ({ name: place, address: where, at: [latitude, longitude] }) =>
                  html`<form method="post">
                    <input type="hidden" name="latitude" value="${latitude}" />
                    <input type="hidden" name="longitude" value="${longitude}" />
                    <input type="hidden" name="address" value="${where}" />
                    <button class="place"><b>${place}</b><br />${where}</button>
                  </form>`,
              )}`
      }
      <style>
        input,
        button {
          font: inherit;
          padding: 8px 12px;
          border-radius: 10px;
          border: 1px solid #8886;
        }
        .place {
          margin-top: 8px;
          width: 100%;
          text-align: start;
        }
      </style>`,
  );
}
