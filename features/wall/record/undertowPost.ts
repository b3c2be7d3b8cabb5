import * as v from "valibot"
import { apiPath } from "@/core/apiPath"
import {
  looseFlag,
  looseNumber,
  looseText,
  numberOrNull,
  orNull,
  readableList,
} from "@/core/queries/recordFields"
import { pagedQuery, serverQuery } from "@/core/queries/serverQuery"
import type { UndertowKind, UndertowTopic } from "./vocabulary"

const PAGE_SIZE = 30

const WRITING = {
  id: v.string(),
  body: looseText,
  createdAt: looseText,
  anonymous: looseFlag,
  /** A pseudonym with a coarse cohort where it is anonymous. */
  authorLabel: looseText,
  /** Null when the service doesn't say; only what is known to be somebody else's can be reported. */
  viewerIsAuthor: orNull(v.boolean()),
}

const UndertowReplySchema = v.object({
  ...WRITING,
  /** Its author lets others open a conversation. */
  connectable: looseFlag,
})

export const UndertowPostSchema = v.object({
  ...WRITING,
  kind: looseText,
  topic: looseText,
  /** How many have said "me too". */
  reactionCount: looseNumber,
  myReactions: v.fallback(v.array(looseText), []),
  pollOptions: v.fallback(readableList(v.object({ idx: v.number(), label: looseText })), []),
  /** The votes by each option's `idx`. */
  pollTally: v.fallback(v.record(v.string(), looseNumber), {}),
  myPollIdx: numberOrNull,
  replyCount: looseNumber,
})

const AnsweredPostSchema = v.object({
  ...UndertowPostSchema.entries,
  myFollowing: looseFlag,
  replies: readableList(UndertowReplySchema),
})

const WallPageSchema = v.object({
  items: readableList(UndertowPostSchema),
  nextCursor: v.nullish(v.union([v.string(), v.pipe(v.number(), v.transform(String))]), null),
})

export type UndertowReply = v.InferOutput<typeof UndertowReplySchema>
export type UndertowPost = v.InferOutput<typeof UndertowPostSchema>
export type AnsweredPost = v.InferOutput<typeof AnsweredPostSchema>
export type WallPage = v.InferOutput<typeof WallPageSchema>

export type WallFilter = { topic?: UndertowTopic; kind?: UndertowKind }

/** The wall under every filter: for what a write refreshes. */
export const EVERY_WALL = { queryKey: ["undertow", "wall"] }

export const wallQuery = ({ topic, kind }: WallFilter) =>
  pagedQuery({
    key: [...EVERY_WALL.queryKey, topic ?? "all", kind ?? "all"],
    path(cursor) {
      const given = { ...(topic && { topic }), ...(kind && { kind }), ...(cursor && { cursor }) }
      return `/api/undertow/posts?${new URLSearchParams({ ...given, limit: String(PAGE_SIZE) })}`
    },
    schema: WallPageSchema,
    nextCursor: (page) => page.nextCursor || null,
    staleTime: 30_000,
    keptOnDevice: true,
  })

export const postQuery = (id: string) =>
  serverQuery({
    key: ["undertow", "post", id],
    path: () => apiPath`/api/undertow/posts/${id}`,
    schema: AnsweredPostSchema,
    staleTime: 15_000,
    enabled: id !== "",
    keptOnDevice: true,
  })

/** What is out of date after a write on a post's own screen. */
export const postAndWall = (id: string) => [postQuery(id), EVERY_WALL]
