/*
 * Leads from a goal to an invitation on a single panel. `useCourseMatch` owns the search, and its
 * state decides whether goal cards, a loading view, candidates or a no-result view are drawn. The
 * receipt is kept apart from it: a candidate's button sets it, it shows above the candidates, and
 * it moves the step rail to its last step. Changing the goal has to clear both.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { courseTaskLabel } from "@/shell/pending/courseTask"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GoalCard } from "../workspace/GoalCard"
import { WorkspacePanel } from "../workspace/WorkspacePanel"
import { ActionReceipt, type CourseInviteReceipt } from "./ActionReceipt"
import { CourseCandidate } from "./CourseCandidate"
import { CourseStepRail } from "./CourseStepRail"
import { COURSE_TASKS, makeRequestId } from "./courseTasks"
import { LoadingState } from "./LoadingState"
import { FoundHeadline, NoResult } from "./MatchOutcome"
import { type CourseMatchOptions, useCourseMatch } from "./useCourseMatch"

/**
 * Sets the order of the goal cards. `as const` keeps the two literal types, so each can index
 * `COURSE_TASKS` and be passed to `start`.
 */
const TASK_ORDER = ["alumni", "companion"] as const
/**
 * Limits the cards only. The headline counts everybody found, so five people read as 5 above three
 * cards.
 */
const MOST_CANDIDATES = 3

type CourseMatchWorkspaceProps = CourseMatchOptions & {
  /** How many members looked at the course. */
  people?: number
  accent: string
}

/** From a course to classmates: a goal, the assistant's three people with their reasons, an invitation. */
export function CourseMatchWorkspace({ people, accent, ...options }: CourseMatchWorkspaceProps) {
  // The hook gets the same options for a 401 during the search; `onRequireAuth` is taken out here
  // for one that an invitation meets.
  const { courseId, courseName, onRequireAuth } = options
  const { match, start, reset } = useCourseMatch(options)
  // There is one receipt for the whole panel, so inviting a second person replaces the first
  // one's.
  const [receipt, setReceipt] = useState<CourseInviteReceipt>()

  // Serves as cancel too. `reset` alone would abort the search but leave the receipt, and with it
  // the last step of the rail, above the goal cards.
  function changeGoal(): void {
    setReceipt(undefined)
    reset()
  }

  // `!!people` turns a count of 0 into false; a bare 0 would be rendered as text outside a `Text`,
  // which React Native rejects. A session that expires on an invitation gets a newly made request
  // id, as the search keeps its own to itself.
  return (
    <WorkspacePanel
      accent={accent}
      eyebrow="COURSE → PEOPLE · 从课到人"
      title="你来这里，不只是看一门课"
      line="选一个真实目标；人选、理由和邀请都在这一页完成。"
      footer="只匹配站内允许被发现的真实成员；你不发邀请，对方不会收到任何消息。"
    >
      {!!people && (
        <View style={styles.badge}>
          <Text variant="caption" tone="brass">
            课程关联
          </Text>
          <Text variant="caption" bold>{`${people} 位同学看过`}</Text>
        </View>
      )}
      <CourseStepRail state={match.state} invited={!!receipt} accent={accent} />
      {match.state === "idle" &&
        TASK_ORDER.map((task) => (
          <GoalCard
            key={task}
            eyebrow={COURSE_TASKS[task].eyebrow}
            title={courseTaskLabel(task)}
            detail={COURSE_TASKS[task].description}
            footer="返回 3 位人选 + 逐位理由"
            leadsTo="原页返回真实人选"
            active={task === match.task}
            accent={accent}
            onPress={() => start(task)}
          />
        ))}
      {match.state === "loading" && <LoadingState task={match.task} accent={accent} onCancel={changeGoal} />}
      {receipt && <ActionReceipt receipt={receipt} />}
      {match.state === "ready" && (
        <>
          <FoundHeadline
            count={match.people.length}
            weak={match.weak}
            accent={accent}
            onChangeGoal={changeGoal}
          />
          {match.people.slice(0, MOST_CANDIDATES).map((person, index) => (
            <CourseCandidate
              key={person.id}
              person={person}
              task={match.task}
              courseName={courseName}
              rank={index + 1}
              weak={match.weak}
              onInvited={setReceipt}
              onAuthExpired={() => onRequireAuth(match.task, makeRequestId(match.task, courseId))}
            />
          ))}
        </>
      )}
      {(match.state === "empty" || match.state === "error") && (
        <NoResult
          error={match.state === "error" ? match.error : undefined}
          onRetry={() => start(match.task)}
          onChangeGoal={changeGoal}
        />
      )}
    </WorkspacePanel>
  )
}

/**
 * `alignSelf` keeps the badge as wide as its words instead of stretching it across the panel.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignSelf: "flex-start",
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 13,
    backgroundColor: MARITIME.paper,
  },
})
