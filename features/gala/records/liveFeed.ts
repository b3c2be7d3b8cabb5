/*
 * Describes the live feed's answer: figures, public facts and approved messages. The parts differ
 * in strictness: stats may come out as null and messages go through listOrNone, while a feed that
 * is not an array fails the whole parse.
 */
import * as v from "valibot"
import { listOrNone, looseText, orNull, readableList } from "@/core/queries/recordFields"
import { galaCount } from "./fields"

export const GALA_LIVE_FEED_PATH = "/api/gala/live-feed"

export const GalaLiveFeedSchema = v.object({
  stats: orNull(
    v.object({
      lit: galaCount,
      total: galaCount,
      petalRecords: galaCount,
      mutualPairs: galaCount,
      coffeeStarted: galaCount,
      followupsOpen: galaCount,
      outcomesDone: galaCount,
      bids: galaCount,
      activeLots: galaCount,
      auctionFulfilled: galaCount,
    }),
  ),
  /** Public facts that name classes and never people, the newest first. */
  feed: v.pipe(
    v.unknown(),
    v.check(Array.isArray),
    readableList(
      v.object({ id: v.string(), kind: looseText, text: v.string(), detail: looseText, at: looseText }),
    ),
  ),
  /** Those that the host has approved, the newest first. */
  messages: listOrNone(
    v.object({ id: v.string(), content: v.string(), classLabel: looseText, approvedAt: looseText }),
  ),
})

/**
 * Taken from the parsed output and not the raw answer, so the types follow the schema, with absent
 * counts already filled in.
 */
export type GalaLiveFeed = v.InferOutput<typeof GalaLiveFeedSchema>
export type GalaSignal = GalaLiveFeed["feed"][number]
export type GalaVoice = GalaLiveFeed["messages"][number]
