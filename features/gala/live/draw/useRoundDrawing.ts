/*
 * Holds the number of the round to be drawn next and sends the draw for it. If the host's pass was
 * restored, the earlier draws are read first and the round moves to the one after the last of
 * them. That read runs beside the host's own presses, so `step` and `draw` set a shared flag that
 * makes a late answer count for nothing. A draw that succeeds leaves its result text, moves on one
 * round and then calls `onDrawn`.
 */
import { useEffect, useRef, useState } from "react"
import { isRecord } from "@/core/json"
import { clamp } from "@/core/numbers"
import { events, track } from "@/core/telemetry/track"
import { useWrite } from "@/ui/useWrite"
import { failureCopy, galaWrite } from "../../actions/galaWrite"
import { GALA_DRAW_PATH, GALA_LAST_ROUND, GalaDrawsSchema } from "../../records/draws"
import { galaRead } from "../../request/galaRequest"
import type { HostPass } from "../host/useHostPass"
import { useDrawText } from "./useDrawText"

/**
 * Stepping back from round 1 stays at 1, and stepping on from the last round stays there.
 */
const withinRounds = (round: number) => clamp(round, 1, GALA_LAST_ROUND)

/** The host's next round, and its draw. The service sees to it that a round has one winner. */
export function useRoundDrawing(pass: string, hostPass: HostPass, onDrawn: () => void) {
  const t = useDrawText()
  const [round, setRound] = useState(1)
  const [restored, setRestored] = useState<{ done: number; next: number }>()
  const [result, setResult] = useState<string>()
  const hasActed = useRef(false)

  const { wasRestored } = hostPass
  useEffect(() => {
    if (!wasRestored) return
    galaRead(GALA_DRAW_PATH, GalaDrawsSchema, { pass }).then(
      ({ draws }) => {
        const done = draws.at(-1)?.round
        // With no draws yet `done` is undefined and the round stays at 1. A host who has already
        // stepped or drawn keeps the round they chose.
        if (!done || hasActed.current) return
        const next = withinRounds(done + 1)
        setRound(next)
        setRestored({ done, next })
      },
      // The host then begins at round 1, and drawing a past round only names its winner.
      () => {},
    )
  }, [pass, wasRestored])

  function step(by: 1 | -1): void {
    hasActed.current = true
    setRound((now) => withinRounds(now + by))
  }

  const write = useWrite({
    send: (n: number) =>
      galaWrite(GALA_DRAW_PATH, {
        body: { round: n },
        pass,
        hostPass: hostPass.value,
        report({ ok, status, body }) {
          if (status !== 0)
            track(events.galaDrawOpen, { round: n, ok, status, replayed: body?.replayed === true })
        },
        refused: ({ msg }) => msg ?? t("gala.host.drawFailed"),
      }),
    failed: failureCopy,
    showsFailure: "inline",
    onDone: hostPass.keep,
    onDoneHere({ body }, n) {
      const name = isRecord(body?.winner) ? body.winner.name : undefined
      const winner = (typeof name === "string" && name) || t("gala.host.noName")
      // `n` is the round that was sent, not the `round` state, which `step(1)` moves on just
      // below. After drawing round 3 the text names 3 while the state goes to 4.
      setResult(t(body?.replayed === true ? "gala.host.replayed" : "gala.host.drawn", { n, winner }))
      setRestored(undefined)
      step(1)
      onDrawn()
    },
  })

  function draw(): void {
    hasActed.current = true
    setResult(undefined)
    write.run(round)
  }

  return { round, restored, result, failure: write.failure, isBusy: write.isRunning, step, draw }
}
