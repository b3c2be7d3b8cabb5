import { useEffect, useEffectEvent, useState } from "react"
import { useIsInFront } from "./useIsInFront"

/** For leaving a page after a wait: going back while another page covers it would close that one instead. */
export function useLeaveWhenInFront(leave: () => void): () => void {
  const [isLeaving, setIsLeaving] = useState(false)
  const isInFront = useIsInFront()
  const leaveNow = useEffectEvent(leave)
  useEffect(() => {
    if (isLeaving && isInFront) leaveNow()
  }, [isLeaving, isInFront])
  return () => setIsLeaving(true)
}
