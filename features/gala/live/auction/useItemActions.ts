/*
 * Joins the three writes on a lot into one object for the cards: bidding comes from `useBid`,
 * release and confirmation are set up here. All are built on the same panel state, so `latest`
 * names the item of the last action, and the notice is worked out from it and the shared failure.
 * A successful action ends by updating the member's part of the board, reading the board anew, or
 * both.
 */
import { useState } from "react"
import { isSecondTapMeant } from "@/ui/useSecondTap"
import { useWrite } from "@/ui/useWrite"
import { auctionText } from "./auctionText"
import type { Confirmations, GalaAuctionItem, GalaAuctionMine } from "./board"
import { sendConfirmation, sendRelease } from "./itemRequests"
import type { AuctionBoard } from "./useAuctionBoard"
import { useBid } from "./useBid"
import { type ItemAction, useItemPanel } from "./useItemPanel"

type ItemNotice = { itemId: string; bad: boolean; text: string }

/**
 * The won lot and the donated sales are matched separately; where the id does not match, the
 * values stay as they were.
 */
const withConfirmations = (mine: GalaAuctionMine, itemId: string, given: Confirmations): GalaAuctionMine => ({
  ...mine,
  ...(mine.wonItemId === itemId && given),
  donatedSales: mine.donatedSales.map((sale) => (sale.itemId === itemId ? { ...sale, ...given } : sale)),
})

export type ItemActions = ReturnType<typeof useItemActions>

/** Bid, release and confirmation of the panel's items. */
export function useItemActions(pass: string, auction: AuctionBoard) {
  const { mine, changeMine, read } = auction
  const panel = useItemPanel()
  const { shared, latest, setLatest } = panel
  const [armedItemId, setArmedItemId] = useState<string>()
  const bid = useBid(pass, auction, panel)

  const release = useWrite({
    ...shared,
    send({ item }: ItemAction) {
      setLatest({ itemId: item.id })
      // Disarms after a failure too, so trying again takes two taps once more.
      return sendRelease(pass, item.id).finally(() => setArmedItemId(undefined))
    },
    onDoneHere(_, { item }) {
      setLatest({ itemId: item.id, doneText: auctionText("gala.auction.releasedOk") })
      void read()
    },
  })

  const confirm = useWrite({
    ...shared,
    send({ item }: ItemAction) {
      setLatest({ itemId: item.id })
      // Whoever did not win the item confirms as its donor.
      return sendConfirmation(pass, item.id, mine.wonItemId === item.id ? "bidder" : "donor")
    },
    onDoneHere({ fulfilled, confirmations }, { item }) {
      changeMine((before) => withConfirmations(before, item.id, confirmations))
      const key = fulfilled ? "gala.auction.fulfilledBoth" : "gala.auction.fulfilledMine"
      setLatest({ itemId: item.id, doneText: auctionText(key) })
    },
  })

  // The three share their state, so each knows of all.
  const { failure, underWay, isRunning } = bid.write
  const isFailureOver = latest?.isBid && bid.isOver(latest.itemId)
  // A failure outweighs a done text, but a bid's failure with nothing left to retry shows no
  // notice.
  const text = failure === undefined ? latest?.doneText : isFailureOver ? undefined : failure
  const notice: ItemNotice | undefined =
    latest && text ? { itemId: latest.itemId, bad: failure !== undefined, text } : undefined
  return {
    ...bid.forCards,
    notice,
    armedItemId,
    busyItemId: underWay[0]?.item.id,
    placeBid: (item: GalaAuctionItem, amount: number) => bid.write.run({ item, amount }),
    confirmFulfillment: (item: GalaAuctionItem) => confirm.run({ item }),
    /** The first tap arms, the second releases. */
    tapRelease(item: GalaAuctionItem): void {
      if (isRunning) return
      // Only one item is armed at a time: a tap on B while A is armed arms B and releases nothing.
      if (armedItemId !== item.id) setArmedItemId(item.id)
      else if (isSecondTapMeant()) release.run({ item })
    },
  }
}
