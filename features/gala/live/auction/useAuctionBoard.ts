import { useEffect, useEffectEvent } from "react"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { useGalaNow } from "../../page/useGalaClock"
import type { GalaPanelProps } from "../../panels/panelInputs"
import { galaShells } from "../../wallet/shellLedger"
import type { ReadSource } from "../polling/conditionalRead"
import { useConditionalRead } from "../polling/useConditionalRead"
import { usePolling } from "../polling/usePolling"
import { useAuctionText } from "./auctionText"
import { GALA_AUCTION_POLL_MS, galaMergeMine, isAuctionSettled } from "./bidRules"
import {
  GALA_AUCTION_PATH,
  type GalaAuctionBoard,
  GalaAuctionBoardSchema,
  type GalaAuctionMine,
  NOTHING_OF_MINE,
} from "./board"
import { sampleBoard } from "./sampleBoard"

const BOARD: ReadSource<GalaAuctionBoard> = {
  path: GALA_AUCTION_PATH,
  schema: GalaAuctionBoardSchema,
  merge: (shown, fresh) => ({ ...fresh, mine: galaMergeMine(shown?.mine, fresh.mine) }),
}

export type AuctionBoard = ReturnType<typeof useAuctionBoard>

/** The board with what the member is to it. It is read while its list is open, and polled until it is settled. */
export function useAuctionBoard(props: GalaPanelProps<"auction">, { isOpen }: { isOpen: boolean }) {
  const { pass, phase, preview, authed, myTicket } = props
  const t = useAuctionText()
  const now = useGalaNow()
  const readsWith = preview ? undefined : pass
  const { data, error, syncedAt, read, change } = useConditionalRead(BOARD, readsWith)
  const board = preview ? sampleBoard(t) : data
  const settled = isAuctionSettled(board, now)

  const readNow = useEffectEvent(read)
  useEffect(() => {
    if (isOpen && readsWith) void readNow()
  }, [isOpen, readsWith])
  // Also past the gavel, until the board tells who has won.
  const enabled = isOpen && !!readsWith && phase === "live" && !data?.settled
  usePolling(read, useIdlePolling(GALA_AUCTION_POLL_MS, { enabled, idleMs: GALA_AUCTION_POLL_MS }))

  const items = board?.items ?? []
  // A cookie can outlive a sign-out made offline, and the service then still answers as to that member.
  const mine = (authed && board?.mine) || NOTHING_OF_MINE
  const donated = authed ? items.filter(({ donor }) => donor?.isMe).map(({ id }) => id) : []
  return {
    board,
    error,
    hasSynced: preview || syncedAt !== undefined,
    now,
    settled,
    items,
    mine,
    ownItemIds: [...mine.ownItemIds, ...donated],
    hasTicket: !!(myTicket?.id || myTicket?.lit),
    earnedShells: galaShells(props).total,
    read,
    changeMine: (update: (before: GalaAuctionMine) => GalaAuctionMine) =>
      change((shown) => ({ ...shown, mine: update(shown.mine ?? NOTHING_OF_MINE) })),
  }
}
