/*
 * Tracks whether an item is watched, ahead of the service's answer. Each tap starts a write in a
 * lane of its own, while the requests go through one serial queue in the order of the taps. The
 * latest write under way decides what is shown; with none left it is `confirmed`, which changes
 * only on success.
 */
import { useRef, useState } from "react"
import { deleteAction, postAction } from "@/core/api/actions"
import { failureText } from "@/core/failureText"
import { createSerialQueue } from "@/core/serialQueue"
import { track } from "@/core/telemetry/track"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import type { WatchTarget } from "../watchTarget"

const TOAST_MS = 2_600

const TEXTS = {
  notStarted: ["没订上", "Could not watch"],
  notStopped: ["取消瞭望没成功", "Could not stop watching"],
  tryLater: ["稍后再试", "try again later"],
} as const

type Tap = { number: number; watched: boolean }

/** Shows the latest tap while it is under way, and otherwise what the service has last confirmed. */
export function useWatch(target: WatchTarget, initialWatched: boolean) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const [confirmed, setConfirmed] = useState(initialWatched)
  // Side by side, a stop could overtake its start and leave the item watched.
  const [inTurn] = useState(() => createSerialQueue())
  // A ref counts at once, without waiting for a render, so that no two taps share a number.
  const taps = useRef(0)
  const write = useWrite({
    laneOf: ({ number }: Tap) => String(number),
    send: ({ watched }, { identity }) =>
      inTurn(() => (watched ? postAction : deleteAction)("/api/watch", target, identity)),
    onDone(_answer, { watched }) {
      setConfirmed(watched)
      track("watch_toggle", { targetType: target.targetType, watched })
    },
    // Gives no words, since `onFailed` shows a toast with the reason and a duration of its own.
    failed: () => undefined,
    onFailed: (error, { watched }) =>
      show(`${watched ? t.notStarted : t.notStopped} · ${failureText(error, t.tryLater)}`, {
        ms: TOAST_MS,
      }),
  })
  // With a start confirmed and a stop under way this is false; if the stop fails, it returns to
  // true.
  const watched = write.underWay.at(-1)?.watched ?? confirmed
  function toggle(): void {
    taps.current += 1
    write.run({ number: taps.current, watched: !watched })
  }
  return { watched, toggle }
}
