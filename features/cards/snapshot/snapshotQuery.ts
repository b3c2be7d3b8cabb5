/*
 * Describes the yearly snapshot that the service sends and how it is fetched and cached.
 */
import * as v from "valibot"
import { listOrNone, looseNumber, looseText, peerName } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

/**
 * `year` is strict: without a number there, the whole answer is refused.
 */
const SnapshotSchema = v.object({
  year: v.number(),
  counts: v.object({
    badges: looseNumber,
    memos: looseNumber,
    /** Meetups that came about. */
    outboxAccept: looseNumber,
    /** Stances. */
    mind: looseNumber,
    capsules: looseNumber,
    introsSent: looseNumber,
  }),
  topTags: listOrNone(v.object({ tag: v.string(), n: looseNumber })),
  topPeers: listOrNone(v.object({ userId: v.string(), name: peerName })),
  observation: looseText,
})

/** A member's year in figures. */
export type Snapshot = v.InferOutput<typeof SnapshotSchema>

/**
 * The shared start of the keys, which matches the snapshots of any member and year.
 */
export const ALL_SNAPSHOTS = { queryKey: ["snapshot"] }

/**
 * The path doesn't name the member, but the key must, or two members on one device would share an
 * answer.
 */
export const snapshotQuery = (memberId: string | undefined, year: number) =>
  serverQuery({
    key: [...ALL_SNAPSHOTS.queryKey, memberId, year],
    path: `/api/snapshot?year=${year}`,
    schema: SnapshotSchema,
    staleTime: 300_000,
    keptOnDevice: true,
  })
