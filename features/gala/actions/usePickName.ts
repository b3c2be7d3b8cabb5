import { useQueryClient } from "@tanstack/react-query"
import { useRef } from "react"
import { events, track } from "@/core/telemetry/track"
import { ask, uiAlert } from "@/ui/dialogs"
import { useIsMounted } from "@/ui/useIsMounted"
import { useWrite } from "@/ui/useWrite"
import { type GalaFacts, ownTicketId } from "../page/galaFacts"
import { galaMeQuery, reloadGalaMe } from "../page/useMemberRecords"
import type { GalaMe } from "../records/me"
import type { GalaTicket } from "../records/wall"
import { galaText } from "../texts/galaText"
import { signInFromGala } from "./departures"
import { failsUnlessRecorded } from "./failsUnlessRecorded"
import { alertFailure, galaWrite } from "./galaWrite"
import type { FollowUpSheet } from "./useFollowUps"

type Openers = {
  openPerson: (ticketId: string) => void
  offerClaim: (ticket: GalaTicket) => void
  openFollowUp: (sheet: FollowUpSheet) => void
}

const edgeTo = ({ id }: GalaTicket, { edges }: GalaMe) => edges.find(({ peer }) => peer?.id === id)

/** The petal takes the member's private note with it, and no later tick brings that back. */
const confirmsLoss = async ({ name }: GalaTicket): Promise<boolean> =>
  (await ask(galaText("gala.wall.untickTitle", { name }), {
    message: galaText("gala.wall.untickBody"),
    buttons: { cancel: galaText("gala.wall.untickKeep"), remove: galaText("gala.wall.untickRemove") },
    destructive: "remove",
  })) === "remove"

/** What a tap on the wall means. Nowhere else does picking a name trade a petal. */
export function usePickName({ pass, wall, phase, authed }: GalaFacts, openers: Openers) {
  const cache = useQueryClient()
  const isMounted = useIsMounted()
  const latestTap = useRef(0)

  const tick = useWrite({
    send: ({ ticket, on }: { ticket: GalaTicket; on: boolean }) =>
      failsUnlessRecorded(
        galaWrite("/api/gala/exchange", {
          method: on ? "POST" : "DELETE",
          pass,
          body: { peerTicketId: ticket.id },
          report: ({ ok, status }) => track(events.galaExchangeMark, { on, ok, status }),
          refused: ({ msg }) => msg ?? galaText("gala.err.actionFailed"),
        }),
        cache,
        (me) => !!edgeTo(ticket, me) === on,
      ),
    // The name stays busy until the record shows its tick, or the next tap would send the same again.
    laneOf: ({ ticket }) => ticket.id,
    onDone(_, { ticket, on }) {
      if (on) openers.openFollowUp({ peerTicketId: ticket.id, peerName: ticket.name, initial: null })
      return reloadGalaMe(cache)
    },
    failed: alertFailure,
  })

  async function pickName(ticket: GalaTicket): Promise<void> {
    track(events.galaPickName, { authed, phase })
    if (!authed) return signInFromGala({ classLabel: ticket.classLabel })

    // The wall can come before the record, without which a tap has no meaning yet. Of several impatient taps the last counts.
    latestTap.current += 1
    const tap = latestTap.current
    const me = await cache.ensureQueryData(galaMeQuery()).catch(() => undefined)
    if (!isMounted() || tap !== latestTap.current) return
    if (!me) return ticket.lit ? openers.openPerson(ticket.id) : uiAlert(galaText("gala.err.ticketNotLoaded"))

    const myTicketId = ownTicketId(wall, me)
    if (!myTicketId && !ticket.lit) return openers.offerClaim(ticket)
    if (!myTicketId || phase === "before" || ticket.id === myTicketId) return openers.openPerson(ticket.id)
    if (!edgeTo(ticket, me)) return tick.run({ ticket, on: true })

    // The note may have been written on another device.
    const latest = await cache.fetchQuery({ ...galaMeQuery(), staleTime: 0 }).catch(alertFailure)
    if (!latest || !isMounted() || tap !== latestTap.current) return
    const note = edgeTo(ticket, latest)?.petalFollowUp
    const hasNote = !!note && note.status !== "dismissed"
    if (!hasNote || (await confirmsLoss(ticket))) tick.run({ ticket, on: false })
  }

  return { pickName, tickingIds: tick.underWay.map(({ ticket }) => ticket.id) }
}
