import { setTimeout } from "node:timers/promises";

import type { MiddlewareHandler } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";

import { bearer, readBody } from "./answers";
import { answerOddly, type OddAnswer } from "./oddAnswers";

export interface Fault {
  /** The answer to give instead of the real one. */
  status?: ContentfulStatusCode;
  /** A text stands for a web page. */
  body?: object | string;
  /** One with status 200 that isn't what was asked for, such as an HTML page. */
  odd?: OddAnswer;
  /** Holds the request back until this settles. */
  until?: Promise<unknown>;
  /** Holds it back for some milliseconds. */
  wait?: number;
  /** Breaks the connection instead of answering. */
  hangUp?: boolean;
  /** Goes on until it is lifted, instead of for one request. */
  lasts?: boolean;
}

interface Received {
  /** Method and path, without /api/v1, as in "POST /orders". */
  route: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  token: string | undefined;
  body: unknown;
}

/** What apps have asked for, and what is to be answered otherwise than usual. */
export class Requests {
  /** The latest ones, the newest last. */
  readonly received: Received[] = [];
  readonly faults = new Map<string, Fault>();

  /**
   * Changes how the next request to a route, such as "GET /orders/1", is answered; "*" means any.
   * @returns Lifts the fault.
   */
  readonly inject = (route: string, fault: Fault) => {
    this.faults.set(route, fault);
    return () => {
      if (this.faults.get(route) === fault) this.faults.delete(route);
    };
  };

  readonly take: MiddlewareHandler = async (c, next) => {
    if (c.req.path.startsWith("/control/")) return next();
    const route = `${c.req.method} ${c.req.path.replace(/^\/api\/v1(?=\/)/, "")}`;
    const headers = c.req.header();
    const body = await readBody(c);
    this.received.push({
      route,
      query: c.req.query(),
      headers,
      token: bearer(c) || undefined,
      body,
    });
    if (this.received.length > 1000) this.received.shift();

    const key = this.faults.has(route) ? route : "*";
    const fault = this.faults.get(key);
    if (!fault?.lasts) this.faults.delete(key);
    await fault?.until;
    if (fault?.wait) await setTimeout(fault.wait);
    if (fault?.hangUp) c.env.incoming.socket.destroy();
    if (fault?.status) return c.json(fault.body ?? {}, fault.status);
    return fault?.odd ? answerOddly(c, fault.odd, next) : next();
  };
}
