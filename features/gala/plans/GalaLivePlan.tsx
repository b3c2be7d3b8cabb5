/*
 * Shows the plan during the gala: the steps and the action come from the progress props, the stage
 * label from their now.
 */
import { useGalaText } from "../texts/galaText"
import { ActionCard } from "./ActionCard"
import { galaLiveStage, type LiveProgress, liveAction, liveSteps } from "./journeys"

type Handlers = Record<"onFindTicket" | "onMeetSomeone" | "onRecordPetals" | "onOpenAuction", () => void>

export function GalaLivePlan(props: LiveProgress & Handlers) {
  const t = useGalaText()
  // calls is the name of the handler prop to press, so liveAction may only name members of
  // Handlers.
  const { key, text, calls } = liveAction(props)
  return (
    <ActionCard
      phase="live"
      title={t("gala.journey.live.title")}
      description={t("gala.journey.live.sub")}
      stage={t(`gala.journey.live.stage.${galaLiveStage(props.now)}`)}
      steps={liveSteps(props).map((step) => ({ ...step, label: t(`gala.journey.live.${step.key}`) }))}
      action={{ key, label: t(`gala.journey.live.${text}`), onPress: props[calls] }}
    />
  )
}
