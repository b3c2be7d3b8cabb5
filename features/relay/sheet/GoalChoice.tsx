/*
 * Shows the step in which the member picks what the meeting is for. The source decides the cards:
 * goalsOf gives them in the order of the contract, one for tolva and three each for vexo and
 * brinn. A press only hands the goal to onChoose, and the parent moves on.
 */
import type { RelaySource } from "@/core/relaySources"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { goalsOf, type RelayGoal } from "../protocol/contracts"
import { ChoiceCard } from "./ChoiceCard"
import { GOAL_TEXTS, RELAY_SOURCE_TEXTS } from "./contractTexts"
import { LogicExplainer } from "./LogicExplainer"
import { Prompt } from "./Prompt"

const TEXTS = {
  history: [
    "历史行为只用来缩小范围、寻找值得询问的人；这里确认的是你这一次的角色，以及是否愿意被联系。",
    "History narrows the field and identifies who to ask. Here you confirm your role and whether you want to be contacted.",
  ],
  question: ["你希望这次认识，先解决什么？", "What should this connection accomplish?"],
  note: [
    "这个选择决定系统要找哪一类人，不只是改变一句文案。",
    "This determines which role the system matches—not just the wording.",
  ],
} as const

export function GoalChoice({
  source,
  onChoose,
}: {
  source: RelaySource
  onChoose: (goal: RelayGoal) => void
}) {
  const t = useOwnTexts(TEXTS)
  // Looked up by goal below, so a goal added to RELAY_CONTRACTS needs its name and detail in
  // GOAL_TEXTS, or drawing its card fails.
  const goals = useOwnTexts(GOAL_TEXTS)
  const { subtitle } = useOwnTexts(RELAY_SOURCE_TEXTS)[source]
  return (
    <>
      <LogicExplainer subtitle={subtitle} />
      <Notice text={t.history} />
      <Prompt question={t.question} note={t.note} />
      {goalsOf(source).map((goal) => (
        <ChoiceCard key={goal} label={goals[goal].name} onPress={() => onChoose(goal)}>
          <Text variant="heading">{goals[goal].name}</Text>
          <Text variant="caption" tone="dim">
            {goals[goal].detail}
          </Text>
        </ChoiceCard>
      ))}
    </>
  )
}
