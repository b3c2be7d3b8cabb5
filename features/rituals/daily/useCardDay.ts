import { focusManager } from "@tanstack/react-query"
import { useEffect, useRef, useState } from "react"
import { shanghaiDayNumber } from "@/core/shanghaiTime"
import { useIsFocused } from "@/ui/navigation"

const today = () => shanghaiDayNumber(Date.now())

/**
 * The day of a daily card, for its `key`: a home may stay open overnight, and the card begins anew when the member comes
 * back to it. Not while they are in the middle of yesterday's.
 */
export function useCardDay() {
  const [day, setDay] = useState(today)
  const isBusy = useRef(false)
  const [setIsBusy] = useState(() => (next: boolean) => {
    isBusy.current = next
  })
  const isFocused = useIsFocused()
  useEffect(() => {
    const renew = () => {
      if (!isBusy.current) setDay(today())
    }
    if (isFocused) renew()
    return focusManager.subscribe((isAppInFront) => {
      if (isAppInFront) renew()
    })
  }, [isFocused])
  return { day, setIsBusy }
}

/** What a card that is built anew each day takes. */
export type DayCardProps = { onBusyChange: (isBusy: boolean) => void }
