import { randomUUID } from "node:crypto"
import type { GalaMessageDecision } from "@/features/gala/records/wallMessages"
import { type Community, defineState } from "../../../community"
import { isoTime } from "../../../time"
import type { LitTicket } from "../tickets"

export type WallMessage = {
  id: string
  writer: LitTicket
  content: string
  status: "pending" | GalaMessageDecision
  createdAt: number
  updatedAt: number
}

/** By id, the oldest first. */
export const wallMessages = defineState(() => new Map<string, WallMessage>())

export function addWallMessage(
  community: Community,
  writer: LitTicket,
  content: string,
  at: number,
): WallMessage {
  const message: WallMessage = {
    id: randomUUID(),
    writer,
    content,
    status: "pending",
    createdAt: at,
    updatedAt: at,
  }
  wallMessages(community).set(message.id, message)
  return message
}

const newestFirst = (community: Community) => [...wallMessages(community).values()].reverse()

export const messagesBy = (community: Community, guest: LitTicket) =>
  newestFirst(community).filter(({ writer }) => writer === guest)

/** What host and hall may see: all of them, since one that left with a block or with its writer's name would tell whose it was. */
export const publicMessages = newestFirst

/** Without its writer, for the host too. */
export const messageRecord = ({ id, writer, content, status, createdAt, updatedAt }: WallMessage) => ({
  id,
  content,
  status,
  classLabel: writer.classLabel,
  createdAt: isoTime(createdAt),
  updatedAt: isoTime(updatedAt),
})
