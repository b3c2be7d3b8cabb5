import { useState } from "react"
import { createWriteState } from "@/core/writes/writeState"
import { failureCopy } from "../../actions/galaWrite"
import type { GalaAuctionItem } from "./board"

export type ItemAction = { item: GalaAuctionItem; amount?: number }

/** Shared by bid, release and confirmation: one runs at a time for the whole panel, and only the last outcome shows. */
export function useItemPanel() {
  const [state] = useState(createWriteState<ItemAction>)
  const [latest, setLatest] = useState<{ itemId: string; isBid?: true; doneText?: string }>()
  return { shared: { state, failed: failureCopy, showsFailure: "inline" }, latest, setLatest } as const
}

export type ItemPanel = ReturnType<typeof useItemPanel>
