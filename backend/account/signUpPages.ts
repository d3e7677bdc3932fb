/*
 * Serves two web pages that the app opens to have a phone number proven, one to finish a provider
 * sign-in and one to set a new password. The form's script adds values that the app has put on
 * window and posts everything to /mobile. The handler checks the code, issues a proof, and calls
 * the matching API route through ask. On success the script passes the answer to the app;
 * otherwise it shows the message on the page.
 */
import { html, raw } from "hono/html";
import { z } from "zod";

import { fullNumber } from "../Accounts";
import { fail, read, text } from "../answers";
import { feature } from "../Backend";
import { webPage } from "../webPage";
import codes from "./codes";

/** The web site's own pages for proving a phone number: for a new account, and a new password. */
export default feature({
  start(backend) {
    const { app, accounts } = backend;
    const proofs = backend.state(codes);

    // Calls the API inside the same app, without the network, so its checks apply here too. The
    // device-emulator header has to be non-empty for /auth routes, and "false" is. The response
    // goes back unchanged, so the page gets the status and message of the API.
    const ask = async (path: string, token: string, body: object) =>
      app.request(`/api/v1${path}`, {
        method: "POST",
        headers: {
          Authorization: `Bearer ${token}`,
          "Content-Type": "application/json",
          "device-emulator": "false",
        },
        body: JSON.stringify({ country_code: "855", ...body }),
      });

    /** Every phone gets the same code, so this page sends none. */
    const prove = (phone: string, code: string) =>
      code === accounts.code
        ? proofs.issue({ phone: fullNumber("855", phone) })
        : fail(422, { en: "The code is not correct.", km: "លេខកូដមិនត្រឹមត្រូវ។" });

    app.on("GET", inEachLanguage("/mobile/register-with-social-phone-number-v2"), (c) =>
      c.html(form("Set up contact info", "")),
    );
    // Registered without a language, because the script posts to /mobile/ and the last part of its
    // own address. From /km/mobile/verify-phone-for-signup it would post to
    // /mobile/verify-phone-for-signup.
    app.post("/mobile/register-with-social-phone-number-v2", async (c) => {
      const { phone, code, firebase_auth_token, ...person } = await read(c, {
        phone: text,
        code: text,
        firebase_auth_token: text,
        first_name: z.string(),
        last_name: z.string(),
        device_uuid: z.string(),
      });
      const otp_token = prove(phone, code);
      // Two proofs travel together: the provider sign-in in the header and the phone in the body.
      // With both, /auth/firebase can make the account that it could not make without a number.
      return ask("/auth/firebase", firebase_auth_token, {
        ...person,
        phone_number: phone,
        otp_token,
      });
    });

    app.on("GET", inEachLanguage("/mobile/verify-phone-for-signup"), (c) =>
      c.html(form("Forgot password", "New password")),
    );
    app.post("/mobile/verify-phone-for-signup", async (c) => {
      const { phone, code, password } = await read(c, { phone: text, code: text, password: text });
      // The page asks for the password once, while the API wants it twice, so the same text fills
      // both fields.
      const passwords = { password, password_confirmation: password };
      // Here the proof of the phone is itself the bearer token, as nobody is signed in yet.
      return ask("/firebase/password/forgot", prove(phone, code), { phone, ...passwords });
    });
  },
});

/**
 * Gives the path as it is and with a language in front, so /km/mobile/... opens the same page. The
 * language is not read: it just has to match.
 */
const inEachLanguage = (path: string) => [path, `/:locale${path}`];

/** Sends what is typed along with what the app has put on the page. */
const form = (title: string, password: string) =>
  webPage(
    title,
    html`<style>
        input,
        button {
          font: inherit;
          padding: 10px 12px;
        }
      </style>
      <h1>${title}</h1>
      <form style="display: grid; gap: 12px">
        <input name="phone" type="tel" placeholder="Phone number" required />
        <input name="code" inputmode="numeric" placeholder="Code" required />
        ${password && html`<input name="password" type="password" placeholder="${password}" required />`}
        <button>Continue</button>
        <p role="alert"></p>
      </form>
      ${raw(`<script>
        const form = document.querySelector("form");
        form.onsubmit = async (event) => {
          event.preventDefault();
          const { device_uuid, firebase_auth_token, first_name, last_name } = window;
          const fields = { device_uuid, firebase_auth_token, first_name, last_name, ...Object.fromEntries(new FormData(form)) };
          const response = await fetch("/mobile/" + location.pathname.split("/").pop(), {
            method: "POST",
            headers: { "Content-Type": "application/json" },
            body: JSON.stringify(fields),
          });
          const data = await response.json();
          if (response.ok) ReactNativeWebView.postMessage(JSON.stringify({ success: true, data }));
          else document.querySelector("[role=alert]").textContent = data.message;
        };
      </script>`)}`,
  );
