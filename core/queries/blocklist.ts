/*
 * Sets up the read of the member's blocklist: checks each entry of the served `items` against the
 * schema, counts the answer as fresh for 20 seconds and flags it to be kept on the device.
 */
import * as v from "valibot"
import { looseText, peerName, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const FRESH_MS = 20_000

const BlockedMemberSchema = v.object({
  id: v.string(),
  name: peerName,
  initials: looseText,
  school: looseText,
  company: looseText,
  role: looseText,
  blockedAt: looseText,
})

export type BlockedMember = v.InferOutput<typeof BlockedMemberSchema>

export const blocklistQuery = () =>
  serverQuery({
    key: ["blocklist"],
    path: "/api/block",
    schema: v.object({ items: readableList(BlockedMemberSchema) }),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })
