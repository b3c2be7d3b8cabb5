import { useState } from "react"
import { ownValue } from "@/core/ownValue"
import { useWrite } from "@/ui/useWrite"
import { auctionText } from "./auctionText"
import { galaBidErrorCopy } from "./bidErrorCopy"
import { galaBidRequestId } from "./bidRules"
import { sendBid } from "./itemRequests"
import type { AuctionBoard } from "./useAuctionBoard"
import type { ItemAction, ItemPanel } from "./useItemPanel"

const freshNonce = () => Date.now().toString(36) + Math.random().toString(36).slice(2, 6)

/** A value for each item. Setting none takes it away. */
function useByItem<Value>() {
  const [values, setValues] = useState<Record<string, Value | undefined>>({})
  return {
    of: (itemId: string) => ownValue(values, itemId),
    set: (itemId: string, value?: Value) => setValues((all) => ({ ...all, [itemId]: value })),
  }
}

/** The bid, with what its fields hold and what became of the one whose answer is missing. */
export function useBid(
  pass: string,
  { board, mine, earnedShells, changeMine, read }: AuctionBoard,
  { shared, setLatest }: ItemPanel,
) {
  const [reportedBalance, setReportedBalance] = useState<number>()
  const [refusedAsOwn, setRefusedAsOwn] = useState<readonly string[]>([])
  const typedAmounts = useByItem<string>()
  // Its id is held until the service answers, whatever amount is sent meanwhile: a bid that got through is then never
  // made twice.
  const unanswered = useByItem<{ requestId: string; amount: number }>()
  const balance = reportedBalance ?? earnedShells
  const hasUnansweredBid = (itemId: string) => unanswered.of(itemId) !== undefined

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

  const write = useWrite({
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
      void read()
    },
  })

  return {
    write,
    /** Whether nothing is left to try again: the bid has counted, or the board is settled. */
    isOver: (itemId: string) => hasCounted(itemId) || (board?.settled === true && hasUnansweredBid(itemId)),
    /** What the items' cards read. */
    forCards: { balance, refusedAsOwn, amountText, typeAmount: typedAmounts.set, hasUnansweredBid },
  }
}
