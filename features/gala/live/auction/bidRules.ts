import type { GalaPhase } from "@/core/gala/clock"
import { GALA_AUCTION_AT } from "@/core/gala/programmeTimes"
import { isFiniteNumber } from "@/core/numbers"
import { ownValue } from "@/core/ownValue"
import { type GalaAuctionItem, type GalaAuctionMine, NOTHING_OF_MINE } from "./board"

/** The gavel. */
export const GALA_AUCTION_END_AT = GALA_AUCTION_AT
export const GALA_AUCTION_MAX_ITEMS_PER_BIDDER = 3
export const GALA_AUCTION_POLL_MS = 5_000

/** The service can say so ahead of the device's clock. */
export const isAuctionSettled = (board: { settled?: boolean } | null | undefined, now: number): boolean =>
  board?.settled === true || now >= GALA_AUCTION_END_AT

type Priced = { startAt?: number; leader?: { amount?: number } | null }

const wholeOr = (value: unknown, otherwise: number) => (isFiniteNumber(value) ? Math.floor(value) : otherwise)

/** The smallest bid that the form offers. */
export const galaNextBid = ({ startAt, leader }: Priced, myAmount?: number | null): number =>
  Math.max(1, wholeOr(startAt, 1), wholeOr(leader?.amount, 0) + 1, wholeOr(myAmount, 0) + 1)

export type GalaBidGate =
  | { kind: "notLive" | "closed" | "signIn" | "noTicket" | "own" | "capped" }
  | { kind: "poor"; next: number }
  | { kind: "open"; next: number }

export type BidSituation = {
  phase: GalaPhase
  now: number
  authed: boolean
  hasTicket: boolean
  isOwn: boolean
  item: Priced & Pick<GalaAuctionItem, "id">
  myAmount: number | null
  heldItemIds: readonly string[]
  balance: number
  settled: boolean
}

/** Whether the member may bid on an item, or the first reason why not. */
export function galaBidGate(situation: BidSituation): GalaBidGate {
  const { item, myAmount, balance } = situation
  if (situation.phase !== "live") return { kind: "notLive" }
  if (isAuctionSettled(situation, situation.now)) return { kind: "closed" }
  if (!situation.authed) return { kind: "signIn" }
  if (!situation.hasTicket) return { kind: "noTicket" }
  if (situation.isOwn) return { kind: "own" }
  const held = new Set(situation.heldItemIds)
  if (!held.has(item.id) && held.size >= GALA_AUCTION_MAX_ITEMS_PER_BIDDER) return { kind: "capped" }
  const next = galaNextBid(item, myAmount)
  return { kind: next > balance ? "poor" : "open", next }
}

/** The least, a step up and all that the member has, each once. */
export const quickAmounts = (next: number, balance: number): number[] =>
  [...new Set([next, Math.min(balance, next + 2), balance])].filter((amount) => amount >= next)

const idPart = (text: string) => text.replace(/[^\w:.-]/g, ".").slice(0, 24) || "x"

export const galaBidRequestId = (itemId: string, nonce: string): string =>
  `bid.${idPart(itemId)}.${idPart(nonce)}`.padEnd(8, ".")

/** The server's own part, in which no bid is lower than the page has seen it, or gone. */
export function galaMergeMine(
  previous: Pick<GalaAuctionMine, "bids"> | null | undefined,
  server: GalaAuctionMine | null | undefined,
): GalaAuctionMine {
  const bids = { ...server?.bids }
  for (const [itemId, amount] of Object.entries(previous?.bids ?? {}))
    bids[itemId] = Math.max(amount, ownValue(bids, itemId) ?? amount)
  return { ...(server ?? NOTHING_OF_MINE), bids }
}
