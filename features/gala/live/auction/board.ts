/*
 * Defines the schema for the auction's board and infers the board's types from it, so a change to
 * a field here changes both at once. Texts and flags go through loose helpers, while item ids must
 * be strings.
 */
import * as v from "valibot"
import { isRecord } from "@/core/json"
import {
  finiteFigure,
  listOrNone,
  looseFlag,
  looseNumber,
  looseText,
  numberOrNull,
  orNull,
  textOrNull,
} from "@/core/queries/recordFields"
import { galaCount } from "../../records/fields"

/** A bid as the room sees it: never with a name. */
const ShownBidSchema = v.object({ amount: finiteFigure, classLabel: looseText })

const ItemSchema = v.object({
  id: v.string(),
  title: looseText,
  desc: looseText,
  startAt: looseNumber,
  donor: orNull(v.object({ name: looseText, classLabel: looseText, isMe: looseFlag })),
  leader: orNull(ShownBidSchema),
  sold: orNull(ShownBidSchema),
  released: looseFlag,
})

/**
 * Its entries are spread into the sales and the member's part, and a confirmation's answer is
 * parsed with it too, so the three keep the same two flags.
 */
export const ConfirmationsSchema = v.object({ bidderConfirmed: looseFlag, donorConfirmed: looseFlag })

const SaleSchema = v.object({
  itemId: v.string(),
  winner: v.object({ name: looseText, classLabel: looseText, ticketId: looseText }),
  ...ConfirmationsSchema.entries,
})

/**
 * Entries that are not numbers are dropped one by one: `{ a: 3, b: "4" }` becomes `{ a: 3 }`.
 */
const isBid = (entry: [string, unknown]): entry is [string, number] => typeof entry[1] === "number"

const MineSchema = v.object({
  /** The member's highest bid, by item id. */
  bids: v.pipe(
    v.optional(v.unknown(), {}),
    v.transform((bids) => Object.fromEntries(Object.entries(isRecord(bids) ? bids : {}).filter(isBid))),
  ),
  ownItemIds: listOrNone(v.string()),
  wonItemId: textOrNull,
  wonReleased: looseFlag,
  /** Those of the won item. */
  ...ConfirmationsSchema.entries,
  donatedSales: listOrNone(SaleSchema),
})

export const GalaAuctionBoardSchema = v.object({
  items: listOrNone(ItemSchema),
  settled: looseFlag,
  endsAt: numberOrNull,
  /** What stays with its donor. */
  reserved: v.fallback(v.object({ count: galaCount, titles: listOrNone(v.string()) }), {
    count: 0,
    titles: [],
  }),
  mine: orNull(MineSchema),
})

export type GalaAuctionBoard = v.InferOutput<typeof GalaAuctionBoardSchema>
export type GalaAuctionItem = v.InferOutput<typeof ItemSchema>
export type GalaAuctionMine = v.InferOutput<typeof MineSchema>
export type Confirmations = v.InferOutput<typeof ConfirmationsSchema>

/** What the page hears when a winner goes to find the donor. */
export type SealedLot = { itemId: string } & Pick<GalaAuctionItem, "title" | "donor">

/**
 * Parsed from an empty object as the module loads, where a failure would throw: a field added to
 * `MineSchema` must accept being absent. The one object is shared, so copy it instead of changing
 * it.
 */
export const NOTHING_OF_MINE: GalaAuctionMine = v.parse(MineSchema, {})

export const GALA_AUCTION_PATH = "/api/gala/auction"
