/*
 * Turns the auction board and the messages into the ordered list of slides, and holds the small
 * rules that slides share for countdown and bids. Three fixed slides open the deck, then come
 * messages and lots, and two fixed slides close it, so even without data there are five.
 */
import { twoDigits } from "@/core/numbers"
import type { GalaVoice } from "../../records/liveFeed"
import { GALA_AUCTION_END_AT } from "../auction/bidRules"
import type { GalaAuctionBoard, GalaAuctionItem } from "../auction/board"

const MOST_VOICES = 6

/** The board without the part of whoever is signed in on the hall's computer. */
export type PublicBoard = Omit<GalaAuctionBoard, "mine">

type Place = { position: number; total: number }

/**
 * The kind tells which other fields exist; only voices and lots have a place among their own.
 */
export type GalaBroadcastSlide = { key: string } & (
  | { kind: "pulse" | "message" | "activity" | "board" | "draw" }
  | ({ kind: "voice"; message: GalaVoice } & Place)
  | ({ kind: "lot"; item: GalaAuctionItem } & Place)
)

/**
 * Expects the list as shown, after any cut: the last of nine messages cut to six reads 6 of 6.
 */
const placeAmong = (all: readonly unknown[], index: number): Place => ({
  position: index + 1,
  total: all.length,
})

export function galaBroadcastSlides(
  board: PublicBoard | undefined,
  messages: readonly GalaVoice[] = [],
): GalaBroadcastSlide[] {
  const voices = messages.slice(0, MOST_VOICES)
  const items = board?.items ?? []
  return [
    { key: "pulse", kind: "pulse" },
    { key: "message", kind: "message" },
    { key: "activity", kind: "activity" },
    ...voices.map((message, index) => ({
      key: `voice:${message.id}`,
      kind: "voice" as const,
      message,
      ...placeAmong(voices, index),
    })),
    ...items.map((item, index) => ({
      key: `lot:${item.id}`,
      kind: "lot" as const,
      item,
      ...placeAmong(items, index),
    })),
    { key: "board", kind: "board" },
    { key: "draw", kind: "draw" },
  ]
}

/** Minutes and seconds; minutes are not folded into hours. */
export function galaBroadcastCountdown(now: number, endAt = GALA_AUCTION_END_AT): string {
  // A time past the end counts as 0, and part seconds are dropped: 90,500 ms gives 90 seconds, or
  // "01:30".
  const seconds = Math.floor(Math.max(0, endAt - now) / 1_000)
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`
}

/**
 * Neither bid stands in for the other: a settled lot without a sale has no bid, even if it had a
 * leader.
 */
export const shownBid = (item: GalaAuctionItem, settled: boolean) => (settled ? item.sold : item.leader)
