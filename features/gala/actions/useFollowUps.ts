/*
 * Runs the private follow-up notes: a queue of sheets of which the first is shown, the unsent
 * entry for it, and two writes to one endpoint. `save` sends a whole draft and `change` patches
 * the outcome of an existing record, both quoting the revision they build on. A failed change is
 * looked up in the reloaded record and may still count as done. A failed save stays a failure, but
 * the reload gives `elsewhere` and the revision that the next attempt quotes.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { followUpEntry } from "../edges/GalaPetalFollowUpSheet"
import type { GalaFacts } from "../page/galaFacts"
import { reloadGalaMe } from "../page/useMemberRecords"
import type { GalaEdge, GalaMe } from "../records/me"
import {
  type GalaFollowUpAction,
  type GalaFollowUpDraft,
  type GalaPetalFollowUp,
  galaOutcomeOfAction,
} from "../records/petalFollowUp"
import { galaText } from "../texts/galaText"
import { failsUnlessRecorded } from "./failsUnlessRecorded"
import { alertFailure, failureCopy, galaWrite } from "./galaWrite"

const PATH = "/api/gala/followup"

export type FollowUpSheet = { peerTicketId: string; peerName: string; initial: GalaPetalFollowUp | null }

type Change = { edgeId: string; peerTicketId: string; record: GalaPetalFollowUp; action: GalaFollowUpAction }

const followUpWith = (peerTicketId: string | undefined, { edges }: GalaMe) =>
  edges.find(({ peer }) => peer?.id === peerTicketId)?.petalFollowUp

/** The follow-up sheet with its save, and the changes of state that the edge board offers. */
export function useFollowUps({ pass, me }: GalaFacts) {
  const cache = useQueryClient()
  // On a slow network a second tick is answered while the first one's note is being written, so sheets take turns.
  const [sheets, setSheets] = useState<readonly FollowUpSheet[]>([])
  // The head of the queue is the open sheet; an empty queue gives null.
  const [sheet = null] = sheets
  // Closes by peer and not by position, so a save that ends late can't close the sheet of somebody
  // else who has moved to the front.
  const closeSheetOf = (peerTicketId: string | undefined) =>
    setSheets((open) => open.filter((one) => one.peerTicketId !== peerTicketId))

  // The key holds the peer's ticket, which keeps one person's unsent words out of another's sheet.
  const [entry, form] = useUnsent(`gala follow-up ${sheet?.peerTicketId}`, () =>
    followUpEntry(sheet?.initial),
  )
  const save = useWrite({
    form,
    send: (body: GalaFollowUpDraft & { peerTicketId: string }) =>
      galaWrite(PATH, {
        pass,
        body,
        report({ ok, status }) {
          // A null revision means that the draft builds on no earlier record.
          const operation = body.expectedRevision === null ? "create" : "edit"
          track(events.galaFollowupChange, { operation, kind: body.kind, ok, status })
        },
        refused: ({ msg }) => msg ?? galaText("gala.followup.saveFailed"),
      }),
    onDone: () => reloadGalaMe(cache),
    onDoneHere: (_, { peerTicketId }) => closeSheetOf(peerTicketId),
    // Not awaited. Once the record arrives, `reloaded` below picks it up on the next render.
    onFailed: () => void reloadGalaMe(cache),
    failed: failureCopy,
    showsFailure: "inline",
  })

  const change = useWrite({
    send({ peerTicketId, record: { kind, revision }, action }: Change) {
      // Worked out once, so that the body, the telemetry and the check in the record can't
      // disagree.
      const outcome = galaOutcomeOfAction(action, kind)
      const write = galaWrite(PATH, {
        method: "PATCH",
        pass,
        body: { peerTicketId, expectedRevision: revision, action, outcome },
        report: ({ ok, status }) =>
          track(events.galaFollowupChange, { operation: action, kind, outcome, ok, status }),
        refused: ({ msg }) => msg ?? galaText("gala.followup.changeFailed"),
      })
      return failsUnlessRecorded(write, cache, (latest) => {
        const now = followUpWith(peerTicketId, latest)
        // Both parts are needed. With revision 3 sent, a record at 4 with the wanted outcome
        // counts as done; one still at 3 doesn't, even if its outcome was the same before, nor
        // does one at 4 with another outcome.
        return !!now && now.revision > revision && now.outcome === outcome
      })
    },
    onDone: () => reloadGalaMe(cache),
    failed: alertFailure,
  })

  // A failed save may have been taken, or met what was written elsewhere. Only quoting that one's revision can succeed.
  const reloaded = save.failure ? followUpWith(sheet?.peerTicketId, me) : undefined

  function openSheet(next: FollowUpSheet): void {
    // A peer who is already queued keeps their place and their `initial`; others join at the end.
    // Returning the same array spares a render.
    setSheets((open) => (open.some((one) => one.peerTicketId === next.peerTicketId) ? open : [...open, next]))
  }

  return {
    followUpSheet: sheet && {
      ...sheet,
      entry,
      elsewhere: reloaded,
      saving: save.isRunning,
      error: save.failure,
    },
    changingEdgeId: change.underWay[0]?.edgeId,
    openSheet,
    actions: {
      openFollowUp({ peer, petalFollowUp }: GalaEdge): void {
        // A dismissed note isn't brought back: the sheet opens as for a new one.
        const initial = petalFollowUp?.status === "dismissed" ? null : petalFollowUp
        if (peer) openSheet({ peerTicketId: peer.id, peerName: peer.name, initial })
      },
      changeEntry: form.change,
      skipFollowUp(): void {
        // `closeFollowUp` clears only the failure, whereas skipping also discards what was
        // entered.
        form.discard()
        closeSheetOf(sheet?.peerTicketId)
      },
      closeFollowUp(): void {
        save.clearFailure()
        closeSheetOf(sheet?.peerTicketId)
      },
      saveFollowUp(draft: GalaFollowUpDraft): void {
        if (!sheet) return
        // After a failed save the reloaded record's revision wins: a draft based on 2 is sent with
        // 5 if the record now stands at 5. It is spread last below, or the draft's own revision
        // would override it.
        const expectedRevision = reloaded?.revision ?? draft.expectedRevision
        save.run({ peerTicketId: sheet.peerTicketId, ...draft, expectedRevision })
      },
      changeFollowUp({ edgeId, peer, petalFollowUp: record }: GalaEdge, action: GalaFollowUpAction): void {
        // An edge without a peer or a record has nothing to change, so the call does nothing.
        if (peer && record) change.run({ edgeId, peerTicketId: peer.id, record, action })
      },
    },
  }
}
