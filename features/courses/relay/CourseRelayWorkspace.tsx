/*
 * Offers three course goals as cards and opens the relay sheet for the chosen one. The component
 * holds one hand-off and whether the sheet is shown; a choice updates the first, then either shows
 * the sheet or leads to sign-in. The sheet takes both its goal and its hand-off from the held one,
 * so the two can't drift apart.
 */
import { useState } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { ContextRelaySheet } from "@/features/relay/ContextRelaySheet"
import { VEXO_BRAND } from "@/shell/links/brand"
import { type CourseRelayHandoff, newCourseRelayHandoff } from "@/shell/links/courseRelay"
import { isVexoCourseRelay, type VexoGoal } from "@/shell/links/relayItems"
import { openSignIn } from "@/ui/navigation"
import { GoalCard } from "../workspace/GoalCard"
import { WorkspacePanel } from "../workspace/WorkspacePanel"

/**
 * Each `goal` is the card's key and the value passed on when it is pressed; the other fields go to
 * the card as they are.
 */
const COURSE_RELAY_GOAL_CARDS = [
  {
    goal: "study_together",
    eyebrow: "PAIR · 同修",
    title: "找一起学的人",
    detail: "只看也为同一门课明确开启同修意向的人。",
  },
  {
    goal: "ask_course_experience",
    eyebrow: "ASK · 请教",
    title: "问真实修课经验",
    detail: "只看明确修过、且愿意分享经验的人。",
  },
  {
    goal: "offer_course_experience",
    eyebrow: "OFFER · 分享",
    title: "我修过，愿意帮人",
    detail: "让正在选课、且提出真实问题的人找到你。",
  },
] as const

type CourseRelayWorkspaceProps = {
  itemId: string
  courseName: string
  accent: string
  /** The goal that came with the link: the sheet opens with it, once. */
  autoGoal?: VexoGoal
  handoff?: CourseRelayHandoff
}

/** Three goals for a course that Vexo has named by its id. Another link needs another `key`. */
export function CourseRelayWorkspace({
  itemId,
  courseName,
  accent,
  autoGoal,
  handoff,
}: CourseRelayWorkspaceProps) {
  const { isSignedIn } = useAuth()
  // A hand-off is kept only if both its item and its goal match. With "study_together" held,
  // choosing it again returns the same object, while "ask_course_experience" makes a new one from
  // the previous.
  const handoffFor = (goal: VexoGoal, previous?: CourseRelayHandoff) =>
    previous?.entity === itemId && previous.intent === goal
      ? previous
      : newCourseRelayHandoff({ itemId, goal, previous })
  // Both states take their start from the props on the first render only, so a changed `autoGoal`
  // or `handoff` has no effect on a mounted workspace.
  const [held, setHeld] = useState(() => (autoGoal ? handoffFor(autoGoal, handoff) : handoff))
  // Without a session at that moment the sheet stays closed, and signing in later doesn't open it
  // by itself.
  const [isShown, setIsShown] = useState(isSignedIn && !!autoGoal)

  // The choice is held before the session is checked, so it is already in place when sign-in
  // opens.
  function choose(goal: VexoGoal): void {
    setHeld(handoffFor(goal, held))
    if (isSignedIn) setIsShown(true)
    else openSignIn()
  }

  // Tests the item with a fixed goal, whatever goal the link named. The return stands below the
  // hooks because React needs them to run in the same order on each render.
  if (!isVexoCourseRelay("vexo", itemId, "study_together")) {
    return (
      <WorkspacePanel
        accent={accent}
        eyebrow="COURSE RELAY · 未开启"
        line="这条课程线索缺少可核验的 canonical item，系统不会用课程名猜测或退回泛化找人。"
      />
    )
  }
  return (
    <WorkspacePanel
      accent={accent}
      eyebrow="COURSE → INTENT → CASE · 课程互助"
      title="先确认双方都想做同一件事，再认识"
      line="浏览和课表记录只用于提供课程语境，不会把任何人自动变成候选。你明确开启后，系统只展示同一门课、角色互补、也主动同意被联系的人。"
      footer="开启后可随时暂停；双方许可前不披露身份、不发送消息。邀请发出后进入可追踪的 Case 和完成状态。"
    >
      {COURSE_RELAY_GOAL_CARDS.map(({ goal, ...words }) => (
        <GoalCard
          key={goal}
          {...words}
          leadsTo="进入课程互助接力"
          accent={accent}
          onPress={() => choose(goal)}
        />
      ))}
      <ContextRelaySheet
        visible={isShown}
        source="vexo"
        initialOption={{
          itemId,
          title: courseName,
          origin: "catalog",
          why: `来自你刚刚在 ${VEXO_BRAND} 选择的课程`,
        }}
        initialGoal={held?.intent}
        courseHandoff={held}
        onClose={() => setIsShown(false)}
      />
    </WorkspacePanel>
  )
}
