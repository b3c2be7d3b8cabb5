import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { openPage, openThread } from "@/ui/navigation"
import { EdgeBoard } from "../../edges/EdgeBoard"
import { useGala, useGalaActions } from "../GalaContext"
import { useLasting } from "../useLasting"

const openInbox = () => openPage("/(tabs)/inbox")

export function PetalBoard() {
  const { phase, me, busyEdgeId } = useGala()
  const act = useGalaActions()
  const handlers = {
    onEditFollowUp: useLasting(act.openFollowUp),
    onChangeFollowUp: useLasting(act.changeFollowUp),
    onAskCoffee: useLasting(act.askForCoffee),
    onAskSecretary: useLasting(act.askSecretary),
    onOpenDm: openThread,
    onOpenInbox: openInbox,
  }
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
