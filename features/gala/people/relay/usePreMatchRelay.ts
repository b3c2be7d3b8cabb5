/*
 * Drives the matching panel: it runs the relay calls, keeps the last answer and reduces it to one
 * of three views. Answers are reported upwards as a snapshot, and a visible snapshot coming back
 * in starts a preview that fetches the candidates.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import type { GalaRelaySnapshot } from "../../records/me"
import { matchRelayTable } from "./matchRelayTexts"
import { type GalaRelayAnswer, postPreMatchRelay } from "./postPreMatchRelay"

export type PreMatchRelayInputs = {
  /** The member's relay as the page last knew it. */
  snapshot: GalaRelaySnapshot | null
  onSnapshotChange?: (snapshot: GalaRelaySnapshot | null) => void
  onCandidateCount?: (count: number) => void
}

export function usePreMatchRelay({ snapshot, onSnapshotChange, onCandidateCount }: PreMatchRelayInputs) {
  const t = useText(matchRelayTable)
  const [answer, setAnswer] = useState<GalaRelayAnswer>()
  const call = useWrite({
    send: postPreMatchRelay,
    failed: t("gala.matchRelay.failed"),
    showsFailure: "inline",
    onDone(next) {
      setAnswer(next)
      // Without a relay the page is told null.
      onSnapshotChange?.(next.relay && { ...next.relay, visibleToPeers: !!next.privacy?.visibleToPeers })
    },
  })

  // A member who is matchable already gets their candidates unasked, once for each relay.
  const visibleId = snapshot?.visibleToPeers ? snapshot.id : undefined
  const previewedId = useRef<string>(undefined)
  const preview = useEffectEvent(() => call.run("preview"))
  useEffect(() => {
    if (!visibleId || visibleId === previewedId.current) return
    // Set before the call, so a rerun for the same id sends no second preview, even if the first
    // one fails.
    previewedId.current = visibleId
    preview()
  }, [visibleId])

  const count = answer?.candidates.length ?? 0
  const tellCount = useEffectEvent((candidates: number) => onCandidateCount?.(candidates))
  // Depends on the number alone: the caller hears 0 at the start, and then when the count changes.
  useEffect(() => void tellCount(count), [count])

  // The answer outranks the snapshot, so a pause shows "ready" at once even if the page still
  // holds a visible snapshot.
  const isVisible = answer?.privacy?.visibleToPeers ?? !!visibleId
  const view: "arrived" | "active" | "ready" =
    count > 0 && answer?.relay ? "arrived" : isVisible ? "active" : "ready"
  return { view, answer, call }
}
