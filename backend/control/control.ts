import type { Context } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import { z } from "zod";

import { fail, number, read, text } from "../answers";
import { feature } from "../Backend";
import { minute } from "../Clock";
import { oddAnswers } from "../oddAnswers";
import type { Fault } from "../Requests";
import { controlPage } from "./controlPage";
import { redact } from "./redact";

/** A record, which forms send as text. */
const json = z.preprocess(
  (value = "{}") => {
    try {
      return typeof value === "string" ? JSON.parse(value || "{}") : value;
    } catch {
      return value;
    }
  },
  z.record(z.string(), z.unknown()),
);

/** The fault that people name by a status, by "none" for a broken connection, or by an odd answer. */
export function toFault(answer: string, message = "Something went wrong"): Fault {
  const odd = oddAnswers.find((name) => name === answer);
  if (odd) return { odd };
  if (answer === "none") return { hangUp: true };
  return answer ? { status: Number(answer) as ContentfulStatusCode, body: { message } } : {};
}

/** What this computer calls itself. */
const own = ["localhost", "127.0.0.1", "[::1]"];

/** The page and the calls under /control/, for trying by hand what tests do in code. */
export default feature({
  start(backend) {
    const { app, clock, faults, pushService, received, sockets } = backend;

    /** Forms return to the page; everything else gets JSON. */
    const done = (c: Context) =>
      c.req.header("Content-Type")?.includes("json") ? c.json({}) : c.redirect("/control/", 303);

    // Any site that is open in the same browser could ask, too. It may only lead here.
    app.use("/control/*", async (c, next) => {
      const from = c.req.header("Sec-Fetch-Site") ?? "none";
      const isLink = c.req.method === "GET" && c.req.header("Sec-Fetch-Mode") === "navigate";
      if (!isLink && !["none", "same-origin"].includes(from)) fail(403, "Not for other sites");
      // A site can lead its own name here (DNS rebinding), and would then count as the same origin.
      if (!own.includes(new URL(c.req.url).hostname)) fail(403, "Only for this computer");
      await next();
      c.header("Content-Security-Policy", "frame-ancestors 'none'");
    });

    app.get("/control/received", (c) =>
      c.body(redact(received), 200, { "Content-Type": "application/json" }),
    );

    app.post("/control/fault", async (c) => {
      const { route, answer, seconds, lasts, message } = await read(c, {
        route: text,
        answer: z.coerce.string().default(""),
        message: z.string().default("Something went wrong"),
        seconds: number.default(0),
        lasts: z.coerce.boolean().default(false),
      });
      backend.inject(route, { ...toFault(answer, message), lasts, wait: seconds * 1000 });
      return done(c);
    });

    app.post("/control/lift", async (c) => {
      faults.delete((await read(c, { route: text })).route);
      return done(c);
    });

    app.post("/control/time", async (c) => {
      clock.advance((await read(c, { minutes: number })).minutes * minute);
      return done(c);
    });

    app.post("/control/push", async (c) => {
      const { device, title, body, data, kind } = await read(c, {
        device: z.string().optional(),
        title: z.string().optional(),
        body: z.string().default(""),
        data: json,
        kind: z.enum(["message", "opened", "background"]).default("message"),
      });
      const notification = title ? { title, body } : undefined;
      for (const token of device ? [device] : pushService.devices.names())
        backend.push(token, { notification, data }, kind);
      return done(c);
    });

    app.post("/control/link", async (c) => {
      const { device, link } = await read(c, { device: z.string().optional(), link: text });
      for (const token of device ? [device] : pushService.devices.names())
        pushService.openLink(token, link);
      return done(c);
    });

    app.post("/control/send", async (c) => {
      const { service, channel, message } = await read(c, {
        service: z.enum(["realtime", "notifications"]),
        channel: text,
        message: json,
      });
      sockets[service].send(channel, message);
      return done(c);
    });

    app.post("/control/drop", async (c) => {
      const { channel } = await read(c, { channel: text });
      for (const service of Object.values(sockets)) service.drop(channel);
      return done(c);
    });

    app.post("/control/actions/:name", async (c) => {
      const act = backend.actions.get(c.req.param("name")) ?? fail(404, "No such action");
      await act();
      return done(c);
    });

    app.get("/control/", (c) => c.html(controlPage(backend)));
  },
});
