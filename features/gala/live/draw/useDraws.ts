import { useEffect, useEffectEvent } from "react"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { GALA_AFTER_FROM, type GalaPhase } from "@/core/gala/clock"
import { HOUR_MS } from "@/core/shanghaiTime"
import { useGalaNow } from "../../page/useGalaClock"
import { GALA_DRAW_PATH, GalaDrawsSchema } from "../../records/draws"
import { useConditionalRead } from "../polling/useConditionalRead"
import { usePolling } from "../polling/usePolling"
import { roundDrawn } from "./roundDrawn"

const POLL_MS = 15_000
const IDLE_AFTER_THE_SHOW_MS = 60_000
const POLLS_UNTIL = GALA_AFTER_FROM + 3 * HOUR_MS

/** The drawn rounds, kept current through the evening and three hours beyond. Without a pass they are never read. */
export function useDraws(pass: string | undefined, phase: GalaPhase) {
  const { data, error, read } = useConditionalRead({ path: GALA_DRAW_PATH, schema: GalaDrawsSchema }, pass)
  const now = useGalaNow()
  const isPolling = !!pass && (phase === "live" || (phase === "after" && now < POLLS_UNTIL))
  const idleMs = phase === "live" ? POLL_MS : IDLE_AFTER_THE_SHOW_MS
  const everyMs = useIdlePolling(POLL_MS, { enabled: isPolling, idleMs })
  usePolling(read, everyMs)

  const readNow = useEffectEvent(() => void read())
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these is a reason to read at once.
  useEffect(() => readNow(), [pass, phase, everyMs])
  useEffect(() => roundDrawn.subscribe(() => readNow()), [])

  return { draws: data?.draws, error, isPolling, read }
}
