/*
 * Builds the query for the member's badges, whose items are read through one schema.
 */
import * as v from "valibot"
import { looseText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const FRESH_MS = 60_000

/**
 * SharedMemoryBadge is inferred from this schema, so a field changed here changes the type for its
 * users too.
 */
const BadgeSchema = v.object({
  id: v.string(),
  kind: looseText,
  peerUserId: looseText,
  peerName: looseText,
  place: looseText,
  occasion: looseText,
  createdAt: looseText,
})

/** Something that the member and one other have done together. */
export type SharedMemoryBadge = v.InferOutput<typeof BadgeSchema>

export const badgesQuery = () =>
  serverQuery({
    key: ["badges"],
    path: "/api/badges",
    schema: v.object({ items: readableList(BadgeSchema) }),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })
