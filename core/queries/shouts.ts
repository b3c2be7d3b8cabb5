import * as v from "valibot"
import {
  filledText,
  finiteFigure,
  looseFlag,
  looseNumber,
  looseText,
  orNull,
  readableList,
} from "./recordFields"
import { serverQuery } from "./serverQuery"

const headcount = (usual: number) => v.fallback(finiteFigure, usual)

/**
 * Keeps only the fields named here. The lists rest on the device, so the ID and phone numbers of a campus visit,
 * which the service sends to its author and its catcher, must never be among them.
 */
export const ShoutSchema = v.object({
  id: filledText,
  /** "campus", "meal", "coffee", "find" or "custom". */
  type: v.string(),
  /** "open", "claimed", "done", "expired" or "cancelled". A group recruit is claimed once it takes nobody more. */
  status: v.string(),
  body: v.string(),
  whenText: looseText,
  targetCampus: looseText,
  authorId: looseText,
  /** How often its author has helped others. */
  authorHelped: looseNumber,
  createdAt: looseText,
  claimedAt: looseText,
  expiresAt: looseText,
  /** The thread that catching it opened, and what the two plan there. */
  dmId: looseText,
  meetupId: looseText,
  groupMode: looseFlag,
  sceneKey: looseText,
  /** With its author. */
  memberCount: headcount(1),
  maxMembers: headcount(5),
  podId: looseText,
  contextType: looseText,
  contextId: looseText,
  contextMeta: orNull(v.object({ chainId: v.nullish(v.string()) })),
})

/** A call for company or help, open for 48 hours or until somebody catches it. */
export type Shout = v.InferOutput<typeof ShoutSchema>

const ShoutListSchema = v.object({ items: readableList(ShoutSchema) })

const SCOPES = {
  open: { limit: 30, staleTime: 20_000 },
  mine: { limit: 30, staleTime: 20_000 },
  "claimed-by-me": { limit: 30, staleTime: 20_000 },
  /** Caught or completed lately. */
  settled: { limit: 3, staleTime: 300_000 },
}

export type ShoutScope = keyof typeof SCOPES

export const ALL_SHOUTS = { queryKey: ["shouts"] }

export const shoutsQuery = (scope: ShoutScope) =>
  serverQuery({
    key: [...ALL_SHOUTS.queryKey, scope],
    path: `/api/shouts?scope=${scope}&limit=${SCOPES[scope].limit}`,
    schema: ShoutListSchema,
    staleTime: SCOPES[scope].staleTime,
    retry: false,
    keptOnDevice: true,
  })
