/*
 * Puts the socket channels behind HTTP. A visitor can read the connection settings, a signed-in
 * member gets a signature for their own channel, and the control endpoints push events and list
 * who is listening. The open connections themselves live in the channels module, and disposing of
 * the feature closes them.
 */
import * as v from "valibot"
import type { RealtimeConfig } from "@/shell/services/realtimeSettings"
import type { Feature } from "../../feature"
import { memberRouter, openRouter, readControlBody, refusal, requireKnownMember } from "../../http/context"
import { bearerToken } from "../../http/session"
import { channelOf, closeSockets, isListening, REALTIME_KEY, sendEvent, signChannel } from "./channels"

const EventSchema = v.object({ memberId: v.string(), event: v.string(), data: v.optional(v.unknown()) })

const configEndpoints = openRouter()

/** With `enabled: false` the app does without realtime. */
configEndpoints.get("/api/realtime-config", (c) =>
  c.json({ enabled: true, key: REALTIME_KEY, cluster: "local" } satisfies RealtimeConfig),
)

const authEndpoints = memberRouter()

/** Called by pusher-js, which posts a form with `socket_id` and `channel_name`. */
authEndpoints.post("/api/pusher/auth", async (c) => {
  const form = new URLSearchParams(await c.req.text())
  const channel = form.get("channel_name") ?? ""
  const { community, member } = c.var
  // A missing name has become an empty string, which can't equal a prefixed channel name, so it is
  // refused as well. This check must come before signChannel, which signs whatever channel it is
  // given.
  if (channel !== channelOf(member.id)) throw refusal(403, "当前操作暂不可用")
  // Signing also notes the bearer token on the open connection with this socket id, which is how
  // the end of that token later closes the socket.
  return c.json({
    auth: signChannel(community, form.get("socket_id") ?? "", channel, bearerToken(c) ?? ""),
  })
})

const controls = openRouter()

controls.post("/event", async (c) => {
  const { community } = c.var
  const { memberId, event, data } = await readControlBody(c, EventSchema)
  // Left-out `data` falls to sendEvent's default, an empty object. The answer is ok even if no app
  // is subscribed.
  sendEvent(community, requireKnownMember(community, memberId).id, event, data)
  return c.json({ ok: true })
})

controls.get("/listeners", (c) => {
  const { community } = c.var
  return c.json([...community.members.keys()].filter((memberId) => isListening(community, memberId)))
})

export const realtime: Feature = {
  endpoints: [authEndpoints],
  visitorEndpoints: [configEndpoints],
  controls,
  dispose: closeSockets,
}
