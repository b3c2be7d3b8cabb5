/*
 * Shows the plan for before the gala, with its steps, the event's time, a calendar button and the
 * next thing to do. Steps and action are derived from the same progress props at every render. A
 * step opens through onOpenStep, either by a press or when progress moves the current step
 * forward.
 */
import { useEffect, useEffectEvent, useRef } from "react"
import { StyleSheet, View } from "react-native"
import { useLocale } from "@/ui/texts/locale"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { useGalaText } from "../texts/galaText"
import { CalendarButton } from "./CalendarButton"
import { GalaJourneyFrame, type JourneyNotice } from "./GalaJourneyFrame"
import { galaEventWindowLabel } from "./galaCalendar"
import { type BeforeProgress, type BeforeStepKey, beforeAction, beforeSteps, currentStepOf } from "./journeys"
import { asBeforeAction } from "./trackBeforeAction"

type Handlers = Record<
  "onFindTicket" | "onEditProfile" | "onMeetSomeone" | "onOpenConstellation",
  () => void
> & {
  /** Also called by itself when the member reaches a later step. */
  onOpenStep?: (step: BeforeStepKey) => void
}

export function GalaBeforePlan(props: BeforeProgress & Handlers & JourneyNotice) {
  // Without onOpenStep the steps can't be pressed, and progress opens nothing either.
  const { notice, noticeTone, onOpenStep } = props
  const t = useGalaText()
  const [language] = useLocale()
  const steps = beforeSteps(props)
  const action = beforeAction(props)
  useStepForward(currentStepOf(steps), (index) => steps[index] && onOpenStep?.(steps[index].key))
  return (
    <GalaJourneyFrame
      eyebrow={t("gala.beforePlan.eyebrow")}
      title={t("gala.beforePlan.title")}
      description={t("gala.beforePlan.sub")}
      steps={steps.map(({ key, text, done }) => ({
        key,
        done,
        label: t(`gala.beforePlan.${text}`),
        onPress: onOpenStep && (() => onOpenStep(key)),
      }))}
      notice={notice}
      noticeTone={noticeTone}
    >
      <View style={styles.line}>
        <View style={styles.when}>
          <GalaCopy bold>{galaEventWindowLabel(language)}</GalaCopy>
          <GalaCopy variant="caption" tone="dim">
            {t("gala.beforePlan.venueNote")}
          </GalaCopy>
        </View>
        <CalendarButton style={styles.button} />
        <GalaBtn
          tone="solid"
          label={t(`gala.beforePlan.${action.text}`)}
          onPress={asBeforeAction(action.key, "action_desk", props[action.calls])}
          style={styles.button}
        />
      </View>
    </GalaJourneyFrame>
  )
}

/** Tells when the current step gives way to a later one: not at first, not backwards, and not after all were done. */
function useStepForward(current: number, onForward: (index: number) => void) {
  const previous = useRef(current)
  // Calls the callback of the latest render without being a dependency, so the new arrow function
  // of each render doesn't run the effect again.
  const tell = useEffectEvent(onForward)
  useEffect(() => {
    // On the first run both values are equal, so nothing is told. Later, 1 to 3 tells 3, while 3
    // to 1 is silent, and so is any move from a negative index, which stands for no current step.
    if (previous.current >= 0 && current > previous.current) tell(current)
    // Updated after the comparison and also when nothing was told, so that a step back becomes the
    // new starting point.
    previous.current = current
  }, [current])
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  // Takes nearly all spare room, so that the buttons grow only on a line of their own.
  when: { flexGrow: 100, flexShrink: 1, flexBasis: 280 },
  button: { flexGrow: 1, flexShrink: 1 },
})
