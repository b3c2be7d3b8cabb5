import * as v from "valibot"
import { looseFlag, looseNumber, looseText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const PodSummarySchema = v.object({
  podId: v.string(),
  /** "meetup" for the group of a recruit, whose members go by their names; anything else is a code room. */
  kind: looseText,
  title: looseText,
  /** The tag that a code room formed around. */
  anchor: looseText,
  /** "active", "dormant" or "archived". */
  status: v.fallback(v.string(), "active"),
  unread: looseNumber,
  memberCount: looseNumber,
  /** 0 without a limit. */
  maxMembers: looseNumber,
  myRevealed: looseFlag,
  sceneKey: looseText,
  lastActivityAt: looseText,
})

export type PodSummary = v.InferOutput<typeof PodSummarySchema>

const PodListSchema = v.object({ items: readableList(PodSummarySchema) })

export type PodList = v.InferOutput<typeof PodListSchema>

/** The member's small groups. */
export const podListQuery = () =>
  serverQuery({ key: ["pod", "list"], path: "/api/pod", schema: PodListSchema, keptOnDevice: true })
