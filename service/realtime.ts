import { createHmac, randomBytes, randomInt } from "node:crypto"
import type { Server } from "node:http"
import * as v from "valibot"
import { type RawData, type WebSocket, WebSocketServer } from "ws"
import type { Community, Stage } from "./community"
import { parseJson } from "./context"

export const REALTIME_KEY = "siltpath-local"
const SECRET = randomBytes(32)
const ACTIVITY_TIMEOUT_S = 120

// The codes of the protocol: clients leave after 4001 and come back at once after 4200.
const UNKNOWN_KEY = 4001
const COME_BACK = 4200

const SubscriptionSchema = v.object({ channel: v.string(), auth: v.optional(v.string()) })
const ClientMessageSchema = v.object({ event: v.string(), data: v.optional(v.unknown()) })

/** Each member has one channel. */
export const channelOf = (memberId: string) => `private-user-${memberId}`

/** The proof that a connection may listen to a channel. */
export const signChannel = (socketId: string, channel: string) =>
  `${REALTIME_KEY}:${createHmac("sha256", SECRET).update(`${socketId}:${channel}`).digest("hex")}`

/** Data travels as a text within the text. */
const send = (socket: WebSocket, event: string, data: unknown, channel?: string) =>
  socket.send(JSON.stringify({ event, channel, data: JSON.stringify(data) }))

/** Sends an event to every open app of a member. */
export function tell({ sockets }: Community, memberId: string, event: string, data: unknown = {}) {
  const channel = channelOf(memberId)
  for (const [socket, channels] of sockets) if (channels.has(channel)) send(socket, event, data, channel)
}

export function closeSockets({ sockets }: Community) {
  for (const socket of sockets.keys()) socket.close(COME_BACK)
}

function subscribe(socket: WebSocket, socketId: string, channels: Set<string>, data: unknown) {
  const wish = v.safeParse(SubscriptionSchema, data)
  if (!wish.success) return
  const { channel, auth } = wish.output
  if (auth !== signChannel(socketId, channel)) {
    return send(socket, "pusher:error", { code: null, message: `Invalid signature for ${channel}` })
  }
  channels.add(channel)
  send(socket, "pusher_internal:subscription_succeeded", {}, channel)
}

/** Speaks the Pusher protocol under /app/<key>. */
export function acceptSockets(server: Server, stage: Stage): WebSocketServer {
  const sockets = new WebSocketServer({ server })
  // The errors of the HTTP server arrive here as well, and whoever started it hears them already.
  sockets.on("error", () => {})
  sockets.on("connection", (socket, { url = "" }) => {
    if (url.split("?")[0] !== `/app/${REALTIME_KEY}`) return socket.close(UNKNOWN_KEY, "Unknown app key")
    const { community } = stage
    const socketId = `${randomInt(1, 1e9)}.${randomInt(1, 1e9)}`
    const channels = new Set<string>()
    community.sockets.set(socket, channels)
    socket.on("close", () => community.sockets.delete(socket))
    // A damaged frame closes the connection by itself; unheard, the error would end the process.
    socket.on("error", () => {})

    socket.on("message", (raw: RawData) => {
      const message = v.safeParse(ClientMessageSchema, parseJson(String(raw)))
      if (!message.success) return
      const { event, data } = message.output
      if (event === "pusher:ping") send(socket, "pusher:pong", {})
      if (event === "pusher:subscribe") subscribe(socket, socketId, channels, data)
    })
    send(socket, "pusher:connection_established", {
      socket_id: socketId,
      activity_timeout: ACTIVITY_TIMEOUT_S,
    })
  })
  return sockets
}
