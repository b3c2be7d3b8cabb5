/*
 * Holds the ticket that a guest claims as theirs and sends its lighting. `offerClaim` sets the
 * candidate, `lightTicket` sends it, and success clears it and calls `onLit`. If the answer fails,
 * the lighting still counts as done where the reloaded record names this ticket as the member's
 * own. Wall and record are reloaded together after success and failure alike.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { isRecord } from "@/core/json"
import { events, track } from "@/core/telemetry/track"
import { useWrite } from "@/ui/useWrite"
import { reloadGalaWall } from "../gate/useWall"
import { reloadGalaMe } from "../page/useMemberRecords"
import type { GalaTicket } from "../records/wall"
import { clearGalaRef, readGalaRef } from "../referral/ticketReferral"
import { GALA_TIME_LIMIT_MS } from "../request/galaRequest"
import { galaText } from "../texts/galaText"
import { failsUnlessRecorded } from "./failsUnlessRecorded"
import { alertFailure, galaWrite } from "./galaWrite"

/** The name that the member says is theirs, and its lighting. */
export function useLighting(pass: string, onLit: () => void) {
  const cache = useQueryClient()
  const [candidate, setCandidate] = useState<GalaTicket | null>(null)
  const reloadBoth = () => Promise.all([reloadGalaWall(cache), reloadGalaMe(cache)])

  const light = useWrite({
    // The ticket travels with the write instead of being read from `candidate`, which may be
    // cleared or replaced while the request runs.
    send: ({ ticket, motto }: { ticket: GalaTicket; motto?: string }) =>
      failsUnlessRecorded(
        galaWrite("/api/gala/light", {
          pass,
          body: { ticketId: ticket.id, motto, via: readGalaRef() ?? undefined },
          timeLimitMs: GALA_TIME_LIMIT_MS,
          report({ ok, status, body }) {
            // The body is unchecked JSON, so `ticket` is tested before its `litSeq` is read;
            // without one, null is reported.
            const litSeq = isRecord(body?.ticket) ? body.ticket.litSeq : null
            const props = ok
              ? { litSeq: litSeq ?? null, motto: motto ?? null }
              : { status, err: body?.err ?? null }
            track(events.galaLight, { ok, ...props })
          },
          refused: ({ msg }) => msg ?? galaText("gala.err.lightFailed"),
        }),
        cache,
        (me) => me.ticket?.id === ticket.id,
      ),
    onDone() {
      // Cleared only on success, so that a retry after a failure can still send the referral as
      // `via`.
      clearGalaRef()
      return reloadBoth()
    },
    onDoneHere() {
      setCandidate(null)
      onLit()
    },
    // Somebody else may have taken the name: the picker is then done, unless the guest has picked another name since.
    async onFailed(_, { ticket }) {
      // `Promise.all` keeps the order of its calls, so the first result is the wall. If that has
      // no value, the claim stays open.
      const [wall] = await reloadBoth()
      if (wall?.tickets.some(({ id, lit }) => id === ticket.id && lit))
        setCandidate((now) => (now?.id === ticket.id ? null : now))
    },
    failed: alertFailure,
  })

  return {
    // Who stopped waiting and picks again is shown the name that is still being lit.
    claim: candidate && { ticket: light.underWay[0]?.ticket ?? candidate, isLighting: light.isRunning },
    offerClaim: setCandidate,
    actions: {
      lightTicket(motto?: string): void {
        // Without a candidate there is nothing to light and the call is ignored.
        if (candidate) light.run({ ticket: candidate, motto })
      },
      closeClaim: () => setCandidate(null),
    },
  }
}
