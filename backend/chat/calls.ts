import { z } from "zod";

import { fullName } from "../Accounts";
import { fail, read, text } from "../answers";
import { feature } from "../Backend";
import { credentials } from "../credentials";
import { seal, unseal } from "../seal";
import { drivers } from "../world";
import { driverPhonePage } from "./driverPhonePage";
import { VoiceRoom } from "./VoiceRoom";

const order = { order_no: text };

interface Ticket {
  kind: "call";
  order_no: string;
  user: { name: string; phone: string };
}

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

    const roomOf = (order_no: string) => {
      const room = rooms.get(order_no) ?? new VoiceRoom();
      rooms.set(order_no, room);
      return room;
    };
    const enter = (order_no: string) => {
      const room = roomOf(order_no);
      if (!room.has(state.driver.identity)) room.join({ ...state.driver });
    };
    const leave = () => {
      for (const room of rooms.values())
        for (const one of room.participants)
          if (one.identity === state.driver.identity) room.leave(one);
    };

    app.use("/api/voice/v1/*", async (c, next) => {
      if (c.req.header("Authorization") !== `Bearer ${credentials.voice}`)
        fail(401, "Unauthorized");
      await next();
    });

    app.post("/api/voice/v1/token", async (c) => {
      const { order_no, user } = await read(c, { ...order, user: z.looseObject({}) });
      return c.json({ token: seal({ kind: "call", order_no, user }) });
    });

    app.post("/api/voice/v1/trigger", async (c) => {
      const call = await read(c, { ...order, receiver });
      const { order_no } = call;
      rung.push(call);
      state.driver = { identity: `driver-${call.receiver.id}`, name: call.receiver.name };
      clock.after(7000, () => {
        const isWaiting = roomOf(order_no).participants.size === 1;
        if (state.driversAnswer && isWaiting) enter(order_no);
      });
      return c.json({});
    });

    socketServices.set("/rooms", (socket, query) => {
      const ticket = unseal(query.get("token") ?? "") as Ticket | undefined;
      if (ticket?.kind !== "call") return socket.close(4401, "No ticket");
      const { name, phone } = ticket.user;
      return roomOf(ticket.order_no).join({ identity: phone, name, socket });
    });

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
    app.get("/driver-phone/", (c) => {
      const order_no = rung.at(-1)?.order_no ?? "1001";
      const { name, identity: phone } = state.driver;
      return c.html(
        driverPhonePage(order_no, seal({ kind: "call", order_no, user: { name, phone } })),
      );
    });
  },
});
