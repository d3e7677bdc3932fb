/*
 * Brings the app and a driver together in a `VoiceRoom` for each order number. The app fetches a
 * signed ticket, triggers the call, and opens a socket with the ticket, whose claims decide the
 * room and the identity it joins with. A trigger also makes its receiver the current driver in
 * `state.driver`, who enters the room after a delay. The actions and the driver's phone page work
 * with that same driver, and the page and the answering action with the order rung last.
 */
import { randomBytes } from "node:crypto";
import { readFile } from "node:fs/promises";

import { sign, verify } from "hono/jwt";
import { z } from "zod";

import { fullName } from "../Accounts";
import { fail, read, text } from "../answers";
import { feature } from "../Backend";
import { credentials } from "../credentials";
import { drivers } from "../world";
import { driverPhonePage } from "./driverPhonePage";
import { VoiceRoom } from "./VoiceRoom";

const order = { order_no: text };

/** With which the platform signs who may enter a room, as a real one does for its room server. */
const secret = randomBytes(32).toString("hex");

/**
 * Picks the claims that a room needs. The others are dropped here: `verify` has checked the times
 * before.
 */
const Ticket = z.object({ sub: text, name: z.string(), video: z.object({ room: text }) });

/**
 * A ticket is good for one hour, counted in seconds as JWT wants it. It goes by the real time and
 * not by the backend's clock, because `verify` compares with the real time, too.
 */
const toTicket = (room: string, sub: string, name: string) => {
  const now = Math.floor(Date.now() / 1000);
  const video = { roomJoin: true, room };
  return sign({ iss: "zorvik", sub, name, nbf: now, exp: now + 3600, video }, secret);
};

const [{ person }] = drivers;
/** Whoever is rung, as the app names them. */
const receiver = z.looseObject({ id: z.union([z.string(), z.number()]), name: text });

/**
 * The call-trigger service, and the rooms where calls take place. A driver whom nobody plays on the
 * page /driver-phone/ answers after a while, and listens in silence.
 */
export default feature({
  seed: () => ({
    /** Whom the app has rung, the last one at the end. */
    rung: [] as { order_no: string; receiver: unknown }[],
    /** By the order's number. */
    rooms: new Map<string, VoiceRoom>(),
    driversAnswer: true,
    /** Who talks to the app: the last driver whom it has rung. */
    driver: {
      identity: `driver-${person.id}`,
      name: fullName(person),
    },
  }),

  start(backend, state) {
    const { actions, app, clock, notifications, pages, pushService, socketServices } = backend;
    const { rung, rooms } = state;

    // Whoever comes first makes the room: the app, the driver, or the check after a trigger. It
    // then stays, so all later ones meet in the same one.
    const roomOf = (order_no: string) => {
      const room = rooms.get(order_no) ?? new VoiceRoom();
      rooms.set(order_no, room);
      return room;
    };
    // Entering twice does no harm, as the room ignores an identity that it has already.
    const enter = (order_no: string) =>
      roomOf(order_no).enter(state.driver.identity, state.driver.name);
    // The same driver may be in several rooms, since ringing for another order doesn't take them
    // out of the first.
    const leave = () => {
      for (const room of rooms.values()) {
        const driver = room.find(state.driver.identity);
        if (driver) room.leave(driver);
      }
    };

    // This must stand before the routes below, as Hono runs handlers in the order in which they
    // were added. `fail` throws, so `next` isn't reached.
    app.use("/api/voice/v1/*", async (c, next) => {
      if (c.req.header("Authorization") !== `Bearer ${credentials.voice}`)
        fail(401, "Unauthorized");
      await next();
    });

    app.post("/api/voice/v1/token", async (c) => {
      const user = z.looseObject({ name: z.string(), phone: text });
      const call = await read(c, { ...order, user });
      return c.json({ token: await toTicket(call.order_no, call.user.phone, call.user.name) });
    });

    app.post("/api/voice/v1/trigger", async (c) => {
      const call = await read(c, { ...order, receiver });
      const { order_no } = call;
      rung.push(call);
      state.driver = { identity: `driver-${call.receiver.id}`, name: call.receiver.name };
      // One participant means that the app waits alone. With none, it hasn't connected or has left
      // for good; with two, somebody plays the driver already, and a second one must not enter.
      clock.after(7000, () => {
        const isWaiting = roomOf(order_no).participants.size === 1;
        if (state.driversAnswer && isWaiting) enter(order_no);
      });
      return c.json({});
    });

    socketServices.set("/rooms/rtc/v1", async (socket, query) => {
      socket.pause(); // Until somebody listens.
      // A failed check gives undefined, which `Ticket` then refuses, so a missing, forged or
      // expired ticket ends the same way, with a close code from the range that is free for
      // applications. `connect` resumes the paused socket once its listeners are set; messages
      // sent before would be lost otherwise.
      const claims = await verify(query.get("access_token") ?? "", secret, "HS256").catch(() => {});
      const { data } = Ticket.safeParse(claims);
      if (!data) return socket.close(4401, "No ticket");
      const { sub, name, video } = data;
      return roomOf(video.room).connect(sub, name, query.get("join_request") ?? "", socket);
    });

    // The driver enters first, and so is in the room already when the app takes the call.
    const ringByPush = () => {
      enter("1001");
      const caller = JSON.stringify({ name: state.driver.name, timestamp: clock.now });
      for (const device of pushService.devices.names())
        backend.push(device, { data: { action: "incomming_call", order_no: "1001", caller } });
    };
    actions.set("A driver calls", ringByPush);
    actions.set("A driver calls through the open trip", () => {
      enter("1001");
      const caller = { ...state.driver, id: person.id, type: "driver", phone: `0${person.phone}` };
      const message = { action: "incomming_call", order_no: "1001", caller };
      for (const channel of notifications.names()) notifications.send(channel, { message });
    });
    actions.set("The driver answers the call", () => enter(rung.at(-1)?.order_no ?? "1001"));
    actions.set("The driver hangs up", leave);
    actions.set("Drivers answer calls by themselves, or stop doing so", () => {
      state.driversAnswer = !state.driversAnswer;
    });

    pages.set(
      "A driver's phone, to talk to the app with this computer's microphone",
      "/driver-phone/",
    );
    // The page gets the current driver's own identity. When it connects, the room removes a silent
    // driver of that identity, and the person at the page takes the place.
    app.get("/driver-phone/", async (c) => {
      const order_no = rung.at(-1)?.order_no ?? "1001";
      const { identity, name } = state.driver;
      return c.html(driverPhonePage(order_no, await toTicket(order_no, identity, name)));
    });
    app.get("/driver-phone/client.js", async (c) => {
      const client = await readFile(require.resolve("livekit-client"));
      return c.body(client, 200, { "Content-Type": "text/javascript" });
    });
  },
});
