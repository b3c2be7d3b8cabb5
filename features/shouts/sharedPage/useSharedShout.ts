import { useEffect, useEffectEvent, useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { pageOrigin } from "@/platform/page"
import { readSharedShout, type SharedShout } from "./sharedShout"

/** `shout` is undefined while it is read. Of two reads the later one counts. */
export function useSharedShout({ id, hasInvite }: { id: string; hasInvite: boolean }) {
  const [result, setResult] = useState<{ id: string; shout: SharedShout }>()
  const shout = result?.id === id ? result.shout : undefined
  const report = useEffectEvent(({ status }: SharedShout) =>
    // Only a web address counts as carrying an invite.
    track(events.shoutViewOpen, { status, hasInvite: hasInvite && pageOrigin !== undefined }),
  )

  const isMissing = !shout
  useEffect(() => {
    if (!isMissing) return
    let isCurrent = true
    void readSharedShout(id).then((read) => {
      if (!isCurrent) return
      setResult({ id, shout: read })
      report(read)
    })
    return () => {
      isCurrent = false
    }
  }, [id, isMissing])

  return { shout, retry: () => setResult(undefined) }
}
