/*
 * Asks the person at the other end of an edge for a coffee, by one of two endpoints whose
 * differences all sit in `ASKS`. A run finds the peer's user id, posts the ask and, if that fails,
 * looks for a pending ask on the same edge in the reloaded record. Success shows a dialog and
 * reloads the record, while a failure ends in an alert.
 */
import { useQueryClient } from "@tanstack/react-query"
import { CHANGED_BY_INVITATION } from "@/core/queries/changedByInvitation"
import { secretaryQuery } from "@/core/queries/secretary"
import { events, track } from "@/core/telemetry/track"
import { uiAlert } from "@/ui/dialogs"
import { useWrite } from "@/ui/useWrite"
import { reloadGalaMe } from "../page/useMemberRecords"
import { GALA_SECRETARY_TOPIC } from "../records/markers"
import type { GalaEdge } from "../records/me"
import type { GalaWall } from "../records/wall"
import { meetupPostErrorCopy } from "../request/errorCopy"
import { galaCoffeeInvitation } from "../rules/invitationTexts"
import { awaitsAnswer } from "../rules/meetings"
import { galaText } from "../texts/galaText"
import { failsUnlessRecorded } from "./failsUnlessRecorded"
import { alertFailure, galaWrite } from "./galaWrite"
import { memberBehind } from "./memberBehind"

/**
 * `Ask` takes its `via` from these keys, and the hook reads each field without a check, so a
 * further way needs the full set.
 */
const ASKS = {
  meetup: {
    path: "/api/meetup",
    words: galaCoffeeInvitation,
    askedIn: ({ followUp }: GalaEdge) => followUp,
    shownIn: CHANGED_BY_INVITATION,
    sent: "gala.edge.coffeeSent",
  },
  secretary: {
    path: "/api/secretary",
    words: () => ({ topic: GALA_SECRETARY_TOPIC }),
    askedIn: ({ secretary }: GalaEdge) => secretary,
    shownIn: [secretaryQuery()],
    sent: "gala.edge.secretarySent",
  },
} as const

type Ask = { edge: GalaEdge; via: keyof typeof ASKS }

/** The two ways from a petal to a coffee: an invitation, or three times offered by the secretary. */
export function useCoffeeAsks(wall: GalaWall) {
  const cache = useQueryClient()
  const ask = useWrite({
    async send({ edge, via }: Ask, { requestId }) {
      const { path, words, askedIn } = ASKS[via]
      // This comes before the post because the body needs the user id. It throws where the ticket
      // has no member behind it, and then nothing is sent.
      const { userId, name } = await memberBehind(edge.peer?.id, wall, cache)
      // Once an ask whose answer was lost shows as declined, the next one is no retry of it.
      const clientRequestId = requestId([userId, via, askedIn(edge)?.status ?? ""])
      const write = galaWrite(path, {
        body: { toUserId: userId, ...words(name), clientRequestId },
        report: ({ ok, status }) => track(events.galaCoffeeAsk, { via, ok, status }),
        refused: ({ status, body }) => meetupPostErrorCopy(status, body),
      })
      await failsUnlessRecorded(write, cache, ({ edges }) => {
        // The edge passed in dates from before the post, so its successor is found by id. A
        // pending ask for which `awaitsAnswer` holds isn't taken as proof that this one arrived.
        const latest = edges.find(({ edgeId }) => edgeId === edge.edgeId)
        const asked = latest && askedIn(latest)
        return asked?.status === "pending" && !awaitsAnswer(asked)
      })
    },
    // The lane is the edge alone, so an invitation and a secretary's ask for the same edge share
    // it.
    laneOf: ({ edge }) => edge.edgeId,
    refreshes: ({ via }) => ASKS[via].shownIn,
    refreshesOnFailure: true,
    // The dialog isn't awaited, so the reload starts while it is still open.
    onDone(_, { via }) {
      uiAlert(galaText(ASKS[via].sent))
      return reloadGalaMe(cache)
    },
    failed: alertFailure,
  })
  // Of several asks under way only the first one's edge is reported.
  return {
    askingEdgeId: ask.underWay[0]?.edge.edgeId,
    actions: {
      askForCoffee: (edge: GalaEdge) => ask.run({ edge, via: "meetup" }),
      askSecretary: (edge: GalaEdge) => ask.run({ edge, via: "secretary" }),
    },
  }
}
