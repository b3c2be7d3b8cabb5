/*
 * Gives the realtime client its settings and then signs its subscription to a channel.
 */
import { endpoints, refusal } from "../context"
import { channelOf, REALTIME_KEY, signChannel } from "../realtime"

export const realtime = endpoints()

realtime.get("/api/realtime-config", (c) => c.json({ enabled: true, key: REALTIME_KEY, cluster: "local" }))

/** Asked by the realtime client, which sends a form. */
realtime.post("/api/pusher/auth", async (c) => {
  const form = new URLSearchParams(await c.req.text())
  const channel = form.get("channel_name") ?? ""
  // Members can subscribe only to their own channel; a missing name becomes "" and is compared
  // like any other.
  if (channel !== channelOf(c.var.member.id)) throw refusal(403, "当前操作暂不可用")
  return c.json({ auth: signChannel(form.get("socket_id") ?? "", channel) })
})
