/*
 * Gathers auction board, raffle draws and live feed into one record for the big screen, either
 * polled every three seconds or taken from rehearsal samples. The three reads share one pass and
 * one `poll`, and their states are folded into a single `sync`.
 */
import * as v from "valibot"
import { GALA_DRAW_PATH, type GalaDraw, GalaDrawsSchema } from "../../records/draws"
import { GALA_LIVE_FEED_PATH, type GalaLiveFeed, GalaLiveFeedSchema } from "../../records/liveFeed"
import { GALA_AUCTION_PATH, GalaAuctionBoardSchema } from "../auction/board"
import { GALA_LIVE_FEED_PREVIEW } from "../feed/feedPreview"
import { useConditionalRead } from "../polling/useConditionalRead"
import { usePolling } from "../polling/usePolling"
import type { SyncState } from "./DeckHeader"
import type { PublicBoard } from "./slideList"

const GALA_BROADCAST_POLL_MS = 3_000

/**
 * Without `mine` in the schema, a board need not carry that key to be accepted.
 */
const BOARD = { path: GALA_AUCTION_PATH, schema: v.omit(GalaAuctionBoardSchema, ["mine"]) }
const DRAWS = { path: GALA_DRAW_PATH, schema: GalaDrawsSchema }
const FEED = { path: GALA_LIVE_FEED_PATH, schema: GalaLiveFeedSchema }
/**
 * One shared array, so that `draws` keeps its identity from render to render while there are none.
 */
const NO_DRAWS: readonly GalaDraw[] = []

/** With any of them, nothing is read. */
export type BroadcastSamples = {
  previewBoard?: PublicBoard
  previewDraws?: readonly GalaDraw[]
  previewFeed?: GalaLiveFeed
}

export type BroadcastRecords = {
  board: PublicBoard | undefined
  draws: readonly GalaDraw[]
  payload: GalaLiveFeed | undefined
  feedFailed: boolean
  sync: SyncState
  poll: () => void
}

/** Samples are never stored beside what was read, so none outlasts the rehearsal. Nobody touches this screen: it never idles. */
export function useBroadcastRecords(
  pass: string,
  { previewBoard, previewDraws, previewFeed }: BroadcastSamples,
): BroadcastRecords {
  // A single sample is enough, even an empty list of draws. The hooks below must run on every
  // render, so a rehearsal withholds the pass instead of skipping them.
  const isPreview = !!(previewBoard || previewDraws || previewFeed)
  const livePass = isPreview ? undefined : pass
  const board = useConditionalRead(BOARD, livePass)
  const draws = useConditionalRead(DRAWS, livePass)
  const feed = useConditionalRead(FEED, livePass)
  const reads = [board, draws, feed]
  const poll = () => void Promise.all(reads.map(({ read }) => read()))
  usePolling(poll, livePass ? GALA_BROADCAST_POLL_MS : false, { atOnce: true })

  if (isPreview) {
    const payload = previewFeed ?? GALA_LIVE_FEED_PREVIEW
    return {
      board: previewBoard,
      draws: previewDraws ?? NO_DRAWS,
      payload,
      feedFailed: false,
      sync: "synced",
      poll,
    }
  }
  // All three must have data to count as synced, and one error outweighs that: two loaded and one
  // pending is `syncing`, two loaded and one failed is `syncStale`.
  const whenWell = reads.every(({ data }) => data) ? "synced" : "syncing"
  return {
    board: board.data,
    draws: draws.data?.draws ?? NO_DRAWS,
    payload: feed.data,
    feedFailed: !!feed.error,
    sync: reads.some(({ error }) => error) ? "syncStale" : whenWell,
    poll,
  }
}
