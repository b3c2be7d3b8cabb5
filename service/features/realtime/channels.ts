import { createHmac, randomBytes, randomInt } from "node:crypto"
import type { Server } from "node:http"
import * as v from "valibot"
import { type RawData, type WebSocket, WebSocketServer } from "ws"
import { parseJson } from "@/core/json"
import { type Community, type CommunityRef, defineState } from "../../community"

export const REALTIME_KEY = "siltpath-local"
const SECRET = randomBytes(32)
const ACTIVITY_TIMEOUT_S = 120

// Pusher's close codes: a client gives up after 4001 and 4009, and reconnects at once after 4200.
const UNKNOWN_KEY = 4001
const UNAUTHORIZED = 4009
const RECONNECT = 4200

const SubscriptionSchema = v.object({ channel: v.string(), auth: v.optional(v.string()) })
const ClientMessageSchema = v.object({ event: v.string(), data: v.optional(v.unknown()) })

type Connection = {
  socketId: string
  /** Those that it has subscribed to. */
  channels: Set<string>
  /** The one with which its member's channel was asked for. */
  token?: string
}

/** By their open WebSocket. */
const connections = defineState(() => new Map<WebSocket, Connection>())

/** Each member has one channel. */
export const channelOf = (memberId: string) => `private-user-${memberId}`

const signatureOf = (socketId: string, channel: string) =>
  `${REALTIME_KEY}:${createHmac("sha256", SECRET).update(`${socketId}:${channel}`).digest("hex")}`

/** The signature that lets one socket subscribe to one channel, for as long as the token holds. */
export function signChannel(community: Community, socketId: string, channel: string, token: string): string {
  for (const connection of connections(community).values())
    if (connection.socketId === socketId) connection.token = token
  return signatureOf(socketId, channel)
}

/** The protocol wants `data` as a JSON string inside the JSON message. */
const send = (socket: WebSocket, event: string, data: unknown, channel?: string) =>
  socket.send(JSON.stringify({ event, channel, data: JSON.stringify(data) }))

/** Sends an event to every open app of a member. */
export function sendEvent(community: Community, memberId: string, event: string, data: unknown = {}) {
  const channel = channelOf(memberId)
  for (const [socket, { channels }] of connections(community))
    if (channels.has(channel)) send(socket, event, data, channel)
}

/** Whether an open app of the member would hear an event now. */
export const isListening = (community: Community, memberId: string) =>
  [...connections(community).values()].some(({ channels }) => channels.has(channelOf(memberId)))

export function closeSockets(community: Community) {
  for (const socket of connections(community).keys()) socket.close(RECONNECT)
}

function subscribe(socket: WebSocket, { socketId, channels }: Connection, data: unknown) {
  const subscription = v.safeParse(SubscriptionSchema, data)
  if (!subscription.success) return
  const { channel, auth } = subscription.output
  if (auth !== signatureOf(socketId, channel)) {
    return send(socket, "pusher:error", { code: null, message: `Invalid signature for ${channel}` })
  }
  channels.add(channel)
  send(socket, "pusher_internal:subscription_succeeded", {}, channel)
}

/** Serves the Pusher protocol under /app/<key>. */
export function acceptSockets(server: Server, communityRef: CommunityRef): WebSocketServer {
  const sockets = new WebSocketServer({ server })
  // ws re-emits the HTTP server's errors, which startService handles already.
  sockets.on("error", () => {})
  sockets.on("connection", (socket, { url = "" }) => {
    if (url.split("?")[0] !== `/app/${REALTIME_KEY}`) return socket.close(UNKNOWN_KEY, "Unknown app key")
    const community = communityRef.current
    const socketId = `${randomInt(1, 1e9)}.${randomInt(1, 1e9)}`
    const connection: Connection = { socketId, channels: new Set() }
    connections(community).set(socket, connection)
    const stopWatching = community.tokenEnds.subscribe(() => {
      if (!connection.token || community.tokens.has(connection.token)) return
      connections(community).delete(socket)
      socket.close(UNAUTHORIZED)
    })
    socket.on("close", () => {
      stopWatching()
      connections(community).delete(socket)
    })
    // A damaged frame closes the connection by itself; without a listener, the error would end the process.
    socket.on("error", () => {})

    socket.on("message", (raw: RawData) => {
      const message = v.safeParse(ClientMessageSchema, parseJson(String(raw)))
      if (!message.success) return
      const { event, data } = message.output
      if (event === "pusher:ping") send(socket, "pusher:pong", {})
      if (event === "pusher:subscribe") subscribe(socket, connection, data)
    })
    send(socket, "pusher:connection_established", {
      socket_id: socketId,
      activity_timeout: ACTIVITY_TIMEOUT_S,
    })
  })
  return sockets
}
