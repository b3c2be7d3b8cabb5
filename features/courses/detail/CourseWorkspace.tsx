/*
 * Chooses between two workspaces for a course. The relay needs its switch on, a relay item in the
 * route and an exact match with this course; otherwise the match workspace is shown. When the
 * match needs a signed-in member, the task is saved with its course and relay context before the
 * sign-in page opens.
 */
import { useCourseRelayEnabled } from "@/features/relay/useCourseRelayEnabled"
import { vexoGoalOf } from "@/shell/links/relayItems"
import { type CourseTask, courseTaskSafeId, savePendingCourseTask } from "@/shell/pending/courseTask"
import { openSignIn } from "@/ui/navigation"
import { CourseMatchWorkspace } from "../match/CourseMatchWorkspace"
import { type CourseRoute, isExactCourseRelay, relayCourseData } from "../record/courseRoute"
import { useCoursePeopleCount } from "../record/queries"
import { CourseRelayWorkspace } from "../relay/CourseRelayWorkspace"

type CourseWorkspaceProps = CourseRoute & { courseId: string; courseName: string; accent: string }

/** The centre of a course's page: the relay where Vexo has sent the member for this very course, else the match. */
export function CourseWorkspace({ course, nav, entry, courseId, courseName, accent }: CourseWorkspaceProps) {
  const people = useCoursePeopleCount(courseId)
  const isRelayEnabled = useCourseRelayEnabled()
  // The match and the saved task share this id, so a resumed task refers to the same course. The
  // people count above takes the raw courseId instead.
  const safeId = courseTaskSafeId(courseId || courseName)

  // Saving comes before openSignIn, so the task is already stored when the page changes. Missing
  // relay fields are stored as empty strings, and any origin but "schedule" is stored as
  // "courses".
  function requireCourseAuth(task: CourseTask, requestId: string): void {
    const { from, relayFrom = "", relayItem = "", relayC = "" } = nav
    savePendingCourseTask({
      task,
      courseId: safeId,
      courseName,
      courseData: relayCourseData(course),
      courseOrigin: from === "schedule" ? "schedule" : "courses",
      requestId,
      relayFrom,
      relayItem,
      relayC,
    })
    openSignIn()
  }

  const { relayItem, relayGoal, handoff } = nav
  // The key below joins item, goal and handoff id, so a change in one of them mounts a fresh relay
  // instead of carrying over the state of the previous one.
  if (isRelayEnabled && relayItem && isExactCourseRelay(nav, courseId)) {
    return (
      <CourseRelayWorkspace
        key={`${relayItem} ${relayGoal} ${handoff?.id}`}
        itemId={relayItem}
        courseName={courseName}
        accent={accent}
        autoGoal={vexoGoalOf(relayGoal)}
        handoff={handoff}
      />
    )
  }
  return (
    <CourseMatchWorkspace
      // After a sign-in the task arrives as a new parameter of the page that is open already.
      key={`${safeId} ${entry.task}`}
      courseId={safeId}
      courseName={courseName}
      people={people}
      accent={accent}
      initialTask={entry.task}
      onRequireAuth={requireCourseAuth}
    />
  )
}
