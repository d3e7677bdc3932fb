/*
 * Builds the control page of the local platform as one piece of HTML, from the state that the
 * backend holds at that moment. Its own code only reads: a pressed button or a sent form posts to
 * an address under /control/, and changes are made there. The page has no script, so it shows a
 * change only when it is rendered again. Values go in through Hono's html tag, which escapes plain
 * strings but takes nested html results, and lists of them, as they are.
 */
import { html } from "hono/html";

import type { Backend } from "../Backend";
import { oddAnswers } from "../oddAnswers";
import { redact } from "./redact";

/**
 * Label to minutes, in the order of the buttons. "1 day" becomes a button "1 day later" that posts
 * minutes=1440, which is 24 * 60.
 */
const steps = { "1 minute": 1, "5 minutes": 5, "30 minutes": 30, "1 hour": 60, "1 day": 1440 };

/**
 * The button itself is the form's one field: button("lift", "Lift", "route", route) posts route
 * with that route as its value. Without a field the name is empty, and browsers then send nothing
 * for it. The action goes into the address as it is, so a caller whose action may hold spaces or
 * slashes must encode it first, as the list of actions does. The space after the form keeps
 * neighbouring buttons apart.
 */
const button = (action: string, name: string, field = "", value: string | number = "") =>
  html`<form method="post" action="/control/${action}">
    <button name="${field}" value="${value}">${name}</button>
  </form> `;

/**
 * Prepares the two lists that need work beforehand, then fills one template section by section.
 * Maps and sets are spread into new arrays before they are mapped or sorted, so that rendering
 * leaves the backend's own collections as they were.
 */
export function controlPage({
  accounts,
  actions,
  clock,
  faults,
  links,
  pages,
  pushService,
  received,
  sockets,
}: Backend) {
  // The same route comes in many times, and the set keeps one of each: two calls of one route and
  // one of another give two suggestions. Sorting works on the new array, so the requests keep
  // their order. These are suggestions only, and the field also takes other text, such as * for
  // all.
  const routes = [...new Set(received.map(({ route }) => route))].sort();
  // Shared by the forms for push messages and links. An option without a value sends its text, so
  // a device is chosen by its name, while the first option sends an empty value for all of them.
  const devices = html`<select name="device" aria-label="Device">
    <option value="">all devices</option>
    ${pushService.devices.names().map((name) => html`<option>${name}</option>`)}
  </select>`;
  // A fault is described by the first that applies: a broken connection, then a status, then an
  // odd answer, then the usual one. Its wait is kept in milliseconds, so 3000 reads "after 3
  // seconds", and 0 adds nothing. Requests are the last fifty, with the last one first: of 60
  // entries, the 60th down to the 11th. The slice is a copy, which is why it may be reversed in
  // place. Query and body pass through redact before they are printed.
  return html`<!doctype html>
    <html lang="en">
      <meta name="viewport" content="width=device-width" />
      <title>Local platform</title>
      <style>
        :root {
          color-scheme: light dark;
          font: 15px/1.5 system-ui;
        }
        body {
          max-width: 50rem;
          margin: 2rem auto;
          padding: 0 1rem;
        }
        h2 {
          margin: 2rem 0 0.5rem;
        }
        form {
          display: inline-flex;
          flex-wrap: wrap;
          gap: 0.5rem;
          align-items: center;
          margin: 0.2rem 0;
        }
        input,
        select,
        button {
          font: inherit;
          padding: 0.25rem 0.5rem;
        }
        pre {
          white-space: pre-wrap;
          overflow-wrap: anywhere;
          margin: 0;
        }
      </style>
      <h1>Local platform</h1>
      <p>
        Each form is also a call: <code>POST</code> its fields as JSON to the address beside it.
        <a href="/control/received">/control/received</a> lists what came in.
      </p>

      <h2>Accounts</h2>
      <p>The one-time code is <strong>${accounts.code}</strong>.</p>
      <ul>
        ${accounts.forDemo.map(
          ({ user, password }) =>
            html`<li>${user.fullname}: 0${user.phone}, ${user.email}, password ${password}</li>`,
        )}
      </ul>

      <h2>Actions</h2>
      ${[...actions.keys()].map((name) => button(`actions/${encodeURIComponent(name)}`, name))}
      <code>/control/actions/…</code>
      <ul>
        ${[...pages].map(([name, path]) => html`<li><a href="${path}">${name}</a></li>`)}
      </ul>

      <h2>Time</h2>
      <p>It is ${clock.text()}. <code>/control/time</code></p>
      ${Object.entries(steps).map(([name, minutes]) =>
        button("time", `${name} later`, "minutes", minutes),
      )}

      <h2>Faults</h2>
      <form method="post" action="/control/fault">
        <input
          name="route"
          list="routes"
          placeholder="GET /settings/app, or * for all"
          size="32"
          required
        />
        <datalist id="routes">${routes.map((route) => html`<option>${route}</option>`)}</datalist>
        <select name="answer" aria-label="Answer">
          ${[500, 503, 401, 403, 404, 422, ...oddAnswers].map((name) => html`<option>${name}</option>`)}
          <option value="none">a broken connection</option>
          <option value="">the usual answer</option>
        </select>
        <input name="message" aria-label="Message" value="Something went wrong" />
        <label>after <input name="seconds" value="0" size="2" /> seconds</label>
        <label><input type="checkbox" name="lasts" value="1" /> until lifted</label>
        <button>Set</button>
        <code>/control/fault</code>
      </form>
      <ul>
        ${[...faults].map(
          ([route, { status, odd, hangUp, wait }]) =>
            html`<li>
              ${route}: ${hangUp ? "a broken connection" : (status ?? odd ?? "the usual answer")}
              ${wait ? `after ${wait / 1000} seconds` : ""}
              ${button("lift", "Lift", "route", route)}
            </li>`,
        )}
      </ul>

      <h2>Push messages</h2>
      <form method="post" action="/control/push">
        ${devices}
        <select name="kind" aria-label="Kind">
          <option value="message">while the app is open</option>
          <option value="opened">tapped</option>
          <option value="background">in the background</option>
        </select>
        <input name="title" aria-label="Title" value="Hello" />
        <input name="body" placeholder="Text" />
        <input name="data" placeholder='Data, such as {"action":"topup"}' size="32" />
        <button>Send</button>
        <code>/control/push</code>
      </form>

      <h2>Links</h2>
      <form method="post" action="/control/link">
        ${devices}
        <input name="link" list="links" placeholder="zorvik://promotion/1" size="48" required />
        <datalist id="links">${links.map((link) => html`<option>${link}</option>`)}</datalist>
        <button>Open</button>
        <code>/control/link</code>
      </form>

      <h2>Sockets</h2>
      <form method="post" action="/control/send">
        <select name="service" aria-label="Service">
          <option>realtime</option>
          <option>notifications</option>
        </select>
        <input name="channel" placeholder="Channel" required />
        <input name="message" placeholder='Message, such as {"latitude":11.55}' size="32" />
        <button>Send</button>
        <code>/control/send</code>
      </form>
      <ul>
        ${Object.entries(sockets).flatMap(([service, { names }]) =>
          names().map(
            (name) => html`<li>${service}: ${name} ${button("drop", "Drop", "channel", name)}</li>`,
          ),
        )}
      </ul>

      <h2>Requests</h2>
      ${received
        .slice(-50)
        .reverse()
        .map(
          ({ route, query, body }) =>
            html`<details>
              <summary>${route}</summary>
              <pre>${redact({ query, body })}</pre>
            </details>`,
        )}
    </html>`;
}
