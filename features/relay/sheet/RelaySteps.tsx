/*
 * Runs the sheet from goal to item to outcome. useRelayPlan holds the progress, and this component
 * merely derives the panel from it: there is no separate step variable that could disagree with
 * the data. Choices go into the plan through chooseGoal and send, and resetPlan serves as the way
 * back from the later panels.
 */
import { StyleSheet } from "react-native"
import { relaySourceDisplayName } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { LoadingLine } from "@/ui/LoadingLine"
import { Notice } from "@/ui/Notice"
import { SheetContent } from "@/ui/SheetContent"
import { useOwnTexts } from "@/ui/texts/locale"
import { RELAY_SOURCE_TEXTS } from "./contractTexts"
import { GoalChoice } from "./GoalChoice"
import { OptionChoice } from "./OptionChoice"
import { RelayOutcome } from "./RelayOutcome"
import { StepRail } from "./StepRail"
import { type RelayStart, useRelayPlan } from "./useRelayPlan"

const TEXTS = {
  kicker: [(name: string) => `连接计划 · ${name}`, (name: string) => `CONNECTION PLAN · ${name}`],
  sending: ["正在确认谁与这个目标真正匹配…", "Checking who truly matches this goal…"],
  chooseAgain: ["返回重选", "Choose again"],
} as const

/** A goal, then an item, then who would match. */
export function RelaySteps({ onClose, ...start }: RelayStart & { onClose: () => void }) {
  // Everything but onClose is kept together as start, because useRelayPlan takes the same object
  // whole.
  const { source, gate, courseHandoff } = start
  const t = useOwnTexts(TEXTS)
  const { title } = useOwnTexts(RELAY_SOURCE_TEXTS)[source]
  const plan = useRelayPlan(start)
  // Goal and itemId also drive the rail, whose step is one plus the number of them that are set: 1
  // with neither, 2 with a goal, 3 with both. The third step is therefore lit while the result is
  // still on its way.
  const { goal, itemId, result, failure } = plan

  // The tests run from the earliest missing piece to the latest, and each narrows the types for
  // the next: OptionChoice needs a goal, RelayOutcome needs goal, itemId and result.
  function panel() {
    if (!goal) return <GoalChoice source={source} onChoose={plan.chooseGoal} />
    if (!itemId) {
      // Choosing an item asks for a preview, not an activation; publishing takes a separate press
      // in the outcome.
      return (
        <OptionChoice
          source={source}
          goal={goal}
          options={plan.options}
          onChoose={(option) => plan.send({ itemId: option.itemId, goal }, "preview")}
          onBack={plan.resetPlan}
        />
      )
    }
    // Tested before the result, so an error replaces a result that is also present, and isn't
    // mistaken for loading when there is none.
    if (failure) {
      return (
        <>
          <Notice tone="danger" text={failure} />
          <Button look="outline" label={t.chooseAgain} onPress={plan.resetPlan} />
        </>
      )
    }
    if (!result) return <LoadingLine text={t.sending} style={styles.sending} />
    return (
      <RelayOutcome
        source={source}
        choice={{ itemId, goal }}
        result={result}
        plan={plan}
        gate={gate}
        courseHandoff={courseHandoff}
      />
    )
  }

  return (
    <SheetContent
      kicker={t.kicker(relaySourceDisplayName(source))}
      title={title}
      onClose={onClose}
      header={<StepRail step={1 + [goal, itemId].filter(Boolean).length} />}
    >
      {panel()}
    </SheetContent>
  )
}

// About as high as a result: the sheet neither jumps, nor slips from under a second tap, which would close it.
const styles = StyleSheet.create({ sending: { minHeight: 440 } })
