import { useState } from "react"
import { ownValue } from "@/core/ownValue"
import { createWriteState } from "@/core/writes/writeState"
import { useWrite } from "@/ui/useWrite"
import { failureCopy } from "../../actions/galaWrite"
import { auctionText } from "./auctionText"
import { galaBidErrorCopy } from "./bidErrorCopy"
import { galaBidRequestId } from "./bidRules"
import type { Confirmations, GalaAuctionItem, GalaAuctionMine } from "./board"
import { sendBid, sendConfirmation, sendRelease } from "./itemRequests"
import type { AuctionBoard } from "./useAuctionBoard"

type ItemAction = { item: GalaAuctionItem; amount?: number }

type ItemNotice = { itemId: string; bad: boolean; text: string }

const freshNonce = () => Date.now().toString(36) + Math.random().toString(36).slice(2, 6)

/** A text for each item. Setting none takes it away. */
function useTextsByItem() {
  const [texts, setTexts] = useState<Record<string, string | undefined>>({})
  return {
    of: (itemId: string) => ownValue(texts, itemId),
    set: (itemId: string, text?: string) => setTexts((all) => ({ ...all, [itemId]: text })),
  }
}

const withConfirmations = (mine: GalaAuctionMine, itemId: string, given: Confirmations): GalaAuctionMine => ({
  ...mine,
  ...(mine.wonItemId === itemId && given),
  donatedSales: mine.donatedSales.map((sale) => (sale.itemId === itemId ? { ...sale, ...given } : sale)),
})

export type ItemActions = ReturnType<typeof useItemActions>

/** Bid, release and confirmation. One runs at a time for the whole panel, and only the last one's outcome shows. */
export function useItemActions(pass: string, { mine, earnedShells, changeMine, read }: AuctionBoard) {
  const [state] = useState(createWriteState<ItemAction>)
  const [latest, setLatest] = useState<{ itemId: string; doneText?: string }>()
  const [reportedBalance, setReportedBalance] = useState<number>()
  const [refusedAsOwn, setRefusedAsOwn] = useState<readonly string[]>([])
  const [armedItemId, setArmedItemId] = useState<string>()
  const typedAmounts = useTextsByItem()
  // Held until the service answers, whatever amount is sent meanwhile: a bid that got through is then never made twice.
  const unansweredIds = useTextsByItem()
  const balance = reportedBalance ?? earnedShells
  const shared = { state, failed: failureCopy, showsFailure: "inline" } as const

  const bid = useWrite({
    ...shared,
    send({ item: { id: itemId, startAt }, amount = startAt }: ItemAction) {
      const clientRequestId = unansweredIds.of(itemId) ?? galaBidRequestId(itemId, freshNonce())
      setLatest({ itemId })
      unansweredIds.set(itemId, clientRequestId)
      return sendBid(pass, { itemId, amount, clientRequestId }, ({ status, body }) => {
        unansweredIds.set(itemId, undefined)
        if (body?.err === "own_item") setRefusedAsOwn((ids) => [...ids, itemId])
        const myAmount = ownValue(mine.bids, itemId)
        return galaBidErrorCopy(status, body, { balance, amount, myAmount, startAt })
      })
    },
    onDoneHere(answer, { item: { id: itemId } }) {
      unansweredIds.set(itemId, undefined)
      typedAmounts.set(itemId, undefined)
      if (answer.balance !== undefined) setReportedBalance(answer.balance)
      changeMine((before) => ({ ...before, bids: { ...before.bids, [itemId]: answer.amount } }))
      const key = answer.replayed ? "gala.auction.replayed" : "gala.auction.bidOk"
      setLatest({ itemId, doneText: auctionText(key, { n: answer.amount }) })
      read()
    },
  })

  const release = useWrite({
    ...shared,
    send({ item }: ItemAction) {
      setLatest({ itemId: item.id })
      return sendRelease(pass, item.id).finally(() => setArmedItemId(undefined))
    },
    onDoneHere(_, { item }) {
      setLatest({ itemId: item.id, doneText: auctionText("gala.auction.releasedOk") })
      read()
    },
  })

  const confirm = useWrite({
    ...shared,
    send({ item }: ItemAction) {
      setLatest({ itemId: item.id })
      return sendConfirmation(pass, item.id, mine.wonItemId === item.id ? "bidder" : "donor")
    },
    onDoneHere({ fulfilled, confirmations }, { item }) {
      changeMine((before) => withConfirmations(before, item.id, confirmations))
      const key = fulfilled ? "gala.auction.fulfilledBoth" : "gala.auction.fulfilledMine"
      setLatest({ itemId: item.id, doneText: auctionText(key) })
    },
  })

  const { failure, underWay, isRunning } = bid
  const text = failure ?? latest?.doneText
  const notice: ItemNotice | undefined =
    latest && text ? { itemId: latest.itemId, bad: failure !== undefined, text } : undefined
  return {
    balance,
    refusedAsOwn,
    typedAmounts,
    notice,
    armedItemId,
    busyItemId: underWay[0]?.item.id,
    hasUnansweredBid: (itemId: string) => unansweredIds.of(itemId) !== undefined,
    placeBid: (item: GalaAuctionItem, amount: number) => bid.run({ item, amount }),
    confirmFulfillment: (item: GalaAuctionItem) => confirm.run({ item }),
    /** The first tap arms, the second releases. */
    tapRelease(item: GalaAuctionItem): void {
      if (isRunning) return
      if (armedItemId === item.id) release.run({ item })
      else setArmedItemId(item.id)
    },
  }
}
