/*
 * Binds the edge board to the member's record and to the page's follow-up actions, with the id of
 * the edge that is busy.
 */
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { openThread } from "@/ui/navigation"
import { followMeeting } from "../../actions/departures"
import { EdgeBoard } from "../../edges/EdgeBoard"
import { useGala, useGalaActions } from "../GalaContext"
import { useLasting } from "../useLasting"

export function PetalBoard() {
  const { phase, me, busyEdgeId } = useGala()
  const act = useGalaActions()
  // The context's actions go through `useLasting`; `openThread` and `followMeeting` are module
  // functions, the same in each render, and go in as they are.
  const handlers = {
    onEditFollowUp: useLasting(act.openFollowUp),
    onChangeFollowUp: useLasting(act.changeFollowUp),
    onAskCoffee: useLasting(act.askForCoffee),
    onAskSecretary: useLasting(act.askSecretary),
    onOpenDm: openThread,
    onFollowMeeting: followMeeting,
  }
  // The board draws from the record, so the record is also the reset key: a reload that brings a
  // new object changes it.
  return (
    <ErrorCatcher resetKey={me}>
      <EdgeBoard
        phase={phase}
        edges={me.edges}
        pendingBack={me.pendingBack}
        busy={busyEdgeId}
        {...handlers}
      />
    </ErrorCatcher>
  )
}
