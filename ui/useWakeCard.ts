import type { QueryStatus } from "@tanstack/react-query"
import { useEffect, useEffectEvent } from "react"

export type TodayWakeStatus = "loading" | "error" | "empty" | "visible"

/** For the cards of the home's section 05: one that draws nothing tells the section why. */
export type WakeCardProps = { onStatusChange?: (status: TodayWakeStatus) => void }

/**
 * Turns a card's read into its status, reports that, and answers whether the card may draw. A failed read hides the
 * card even over older data. The query needs `retry: false`: trying again is the section's business.
 */
export function useWakeCard(
  read: { status: QueryStatus; isFetching?: boolean },
  { hasContent, onStatusChange }: WakeCardProps & { hasContent: boolean },
): boolean {
  const whenRead = hasContent ? "visible" : "empty"
  // Over older data a query stays "error" while it is tried again, and the section's retry would seem dead.
  const whenFailed = read.isFetching ? "loading" : "error"
  const status = ({ pending: "loading", error: whenFailed, success: whenRead } as const)[read.status]
  const report = useEffectEvent((current: TodayWakeStatus) => onStatusChange?.(current))
  useEffect(() => {
    report(status)
  }, [status])
  return status === "visible"
}
