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

/** A value for each item. Setting none takes it away. */
function useByItem<Value>() {
  const [values, setValues] = useState<Record<string, Value | undefined>>({})
  return {
    of: (itemId: string) => ownValue(values, itemId),
    set: (itemId: string, value?: Value) => setValues((all) => ({ ...all, [itemId]: value })),
  }
}

const withConfirmations = (mine: GalaAuctionMine, itemId: string, given: Confirmations): GalaAuctionMine => ({
  ...mine,
  ...(mine.wonItemId === itemId && given),
  donatedSales: mine.donatedSales.map((sale) => (sale.itemId === itemId ? { ...sale, ...given } : sale)),
})

export type ItemActions = ReturnType<typeof useItemActions>

/** Bid, release and confirmation. One runs at a time for the whole panel, and only the last one's outcome shows. */
export function useItemActions(pass: string, { board, mine, earnedShells, changeMine, read }: AuctionBoard) {
  const [state] = useState(createWriteState<ItemAction>)
  const [latest, setLatest] = useState<{ itemId: string; isBid?: true; doneText?: string }>()
  const [reportedBalance, setReportedBalance] = useState<number>()
  const [refusedAsOwn, setRefusedAsOwn] = useState<readonly string[]>([])
  const [armedItemId, setArmedItemId] = useState<string>()
  const typedAmounts = useByItem<string>()
  // Its id is held until the service answers, whatever amount is sent meanwhile: a bid that got through is then never
  // made twice.
  const unanswered = useByItem<{ requestId: string; amount: number }>()
  const balance = reportedBalance ?? earnedShells
  const shared = { state, failed: failureCopy, showsFailure: "inline" } as const

  /** The answer to a bid may be lost, and the board then shows that it counted. */
  function hasCounted(itemId: string): boolean {
    const sent = unanswered.of(itemId)
    return sent !== undefined && (ownValue(mine.bids, itemId) ?? 0) >= sent.amount
  }

  /** What the item's field holds; undefined stands for the least bid, which rises with the others' bids. */
  function amountText(itemId: string): string | undefined {
    const typed = typedAmounts.of(itemId)
    const sent = unanswered.of(itemId)
    if (!sent || (typed !== undefined && typed !== String(sent.amount))) return typed
    return hasCounted(itemId) ? undefined : String(sent.amount)
  }

  const bid = useWrite({
    ...shared,
    send({ item: { id: itemId, startAt }, amount = startAt }: ItemAction) {
      const held = hasCounted(itemId) ? undefined : unanswered.of(itemId)
      const clientRequestId = held?.requestId ?? galaBidRequestId(itemId, freshNonce())
      setLatest({ itemId, isBid: true })
      unanswered.set(itemId, { requestId: clientRequestId, amount })
      return sendBid(pass, { itemId, amount, clientRequestId }, async ({ status, body }) => {
        unanswered.set(itemId, undefined)
        if (body?.err === "own_item") setRefusedAsOwn((ids) => [...ids, itemId])
        // The higher bid may be the member's own, made on another device.
        const board = body?.err === "not_higher" ? await read() : undefined
        const myAmount = ownValue(board?.mine?.bids ?? mine.bids, itemId) ?? amount
        return galaBidErrorCopy(status, body, { balance, amount, myAmount, startAt })
      })
    },
    onDoneHere(answer, { item: { id: itemId } }) {
      unanswered.set(itemId, undefined)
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
  /** Once the board is settled, nothing is left to try again. */
  const isBidOver = (itemId: string) =>
    hasCounted(itemId) || (board?.settled === true && unanswered.of(itemId) !== undefined)
  const isFailureOver = latest?.isBid && isBidOver(latest.itemId)
  const text = failure === undefined ? latest?.doneText : isFailureOver ? undefined : failure
  const notice: ItemNotice | undefined =
    latest && text ? { itemId: latest.itemId, bad: failure !== undefined, text } : undefined
  return {
    balance,
    refusedAsOwn,
    amountText,
    typeAmount: typedAmounts.set,
    notice,
    armedItemId,
    busyItemId: underWay[0]?.item.id,
    hasUnansweredBid: (itemId: string) => unanswered.of(itemId) !== undefined,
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
