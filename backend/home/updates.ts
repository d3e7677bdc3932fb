/*
 * Offers the update that was published last and collects what apps report about it. Publishing
 * replaces the previous offer; before the first one, the answer is an object without data.
 */
import { read, text } from "../answers";
import { feature } from "../Backend";

interface Update {
  id: string;
  metadata: { deploymentId: string; mandate: boolean };
}

/** The over-the-air update service: what it offers, and what apps report of it. */
export default feature({
  seed: () => ({
    latest: undefined as Update | undefined,
    reports: [] as { event: string; app_id: string; deployment_id: string; device_id?: string }[],
  }),

  start({ app, actions }, updates) {
    app.get("/api/updates/:project/latest", (c) => c.json({ data: updates.latest }));

    app.post("/api/updates/:project/events/:event{downloaded|installed}", async (c) => {
      const event = c.req.param("event");
      // An installed report must name its device, while a downloaded one may leave it out.
      const device_id = event === "installed" ? text : text.optional();
      const report = await read(c, { app_id: text, deployment_id: text, device_id });
      updates.reports.push({ event, ...report });
      return c.json({});
    });

    // The outer call fixes whether the update is mandatory; the inner function runs with each
    // action and draws a new id.
    const publish = (mandate: boolean) => () => {
      const id = crypto.randomUUID();
      updates.latest = { id, metadata: { deploymentId: id.slice(0, 8), mandate } };
    };
    actions.set("Publish an update", publish(false));
    actions.set("Publish an update that everybody must install", publish(true));
  },
});
