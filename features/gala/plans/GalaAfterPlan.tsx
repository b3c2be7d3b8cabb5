import { useGalaText } from "../texts/galaText"
import { ActionCard } from "./ActionCard"
import { type AfterProgress, afterAction, afterSteps } from "./journeys"

type Handlers = Record<
  "onFindTicket" | "onRecordPetals" | "onOpenConnections" | "onOpenInbox",
  () => void
> & {
  onOpenDm: (conversationId: string) => void
}

export function GalaAfterPlan(props: AfterProgress & Handlers) {
  const t = useGalaText()
  const action = afterAction(props)
  return (
    <ActionCard
      phase="after"
      title={t("gala.journey.after.title")}
      description={t("gala.journey.after.sub")}
      steps={afterSteps(props).map((step) => ({ ...step, label: t(`gala.journey.after.${step.key}`) }))}
      action={{
        key: action.key,
        label: t(`gala.journey.after.${action.text}`),
        onPress: action.key === "dm" ? () => props.onOpenDm(action.convId) : props[action.calls],
      }}
    />
  )
}
