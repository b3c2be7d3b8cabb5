/*
 * Shows the plan for after the gala: afterSteps gives the steps and afterAction the one thing to
 * do, both from the same progress props. The action's key also picks its handler and is what gets
 * tracked.
 */
import type { ThreadPlace } from "@/ui/navigation"
import { useGalaText } from "../texts/galaText"
import { ActionCard } from "./ActionCard"
import { type AfterProgress, afterAction, afterSteps } from "./journeys"

type Handlers = Record<"onFindTicket" | "onRecordPetals" | "onOpenConnections", () => void> & {
  onOpenDm: (place: ThreadPlace) => void
  onFollowMeeting: (edge: AfterProgress["edges"][number]) => void
}

export function GalaAfterPlan(props: AfterProgress & Handlers) {
  const t = useGalaText()
  const action = afterAction(props)

  function act(): void {
    // "dm" carries a place and "inbox" an edge, so these two pass an argument; what remains names
    // its own handler in calls.
    if (action.key === "dm") props.onOpenDm(action.place)
    else if (action.key === "inbox") props.onFollowMeeting(action.edge)
    else props[action.calls]()
  }
  return (
    <ActionCard
      phase="after"
      title={t("gala.journey.after.title")}
      description={t("gala.journey.after.sub")}
      steps={afterSteps(props).map((step) => ({ ...step, label: t(`gala.journey.after.${step.key}`) }))}
      action={{
        key: action.key,
        label: t(`gala.journey.after.${action.text}`),
        onPress: act,
      }}
    />
  )
}
