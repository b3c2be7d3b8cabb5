/*
 * Shows the receipt for a course task that has already begun and leads the member back to where
 * the course was. The task picks its wording from the text table, and the course name completes
 * the title and the spoken sentence.
 */
import { courseTaskLabel } from "@/shell/pending/courseTask"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"
import { Receipt } from "./Receipt"
import type { StartedCourseTask } from "./useArrivals"

/**
 * The keys alumni and companion equal the values of task, which is how t[task] finds the wording;
 * a new kind of task needs an entry here under its own value.
 */
const TEXTS = {
  alumni: [courseTaskLabel("alumni"), "Find alumni who took this course"],
  companion: [courseTaskLabel("companion"), "Find course companions"],
  eyebrow: ["课程任务 · 已自动开始", "COURSE TASK · STARTED"],
  title: [
    (task: string, course: string) => `${task} · 《${course}》`,
    (task: string, course: string) => `${task} · ${course}`,
  ],
  body: [
    "下面会直接出现人选与逐位匹配理由；无需再发送一次。",
    "Candidates and individual match reasons will appear below; there is no need to send again.",
  ],
  action: ["返回课程", "Return to course"],
  spokenAction: ["返回课程详情", "Return to course details"],
  spoken: [
    (task: string, course: string) => `课程任务已开始：${task}，课程${course}`,
    (task: string, course: string) => `Course task started: ${task}, course ${course}`,
  ],
} as const

export function CourseTaskReceipt({ task, courseId, courseName, ...relay }: StartedCourseTask) {
  const t = useOwnTexts(TEXTS)

  // With an id, the course page gets id and name as JSON, and the relay fields keep their names.
  // An empty id falls back to the course list, where the same fields go by from, item and c:
  // relayFrom "vexo" ends up as "/courses?from=vexo".
  function returnToCourse(): void {
    const data = JSON.stringify({ id: courseId, name: courseName })
    openPage(
      courseId
        ? { pathname: "/course-detail", params: { data, from: "courses", ...relay } }
        : { pathname: "/courses", params: { from: relay.relayFrom, item: relay.relayItem, c: relay.relayC } },
      { replace: true },
    )
  }

  return (
    <Receipt
      accent={MARITIME.purple}
      spoken={t.spoken(t[task], courseName)}
      eyebrow={t.eyebrow}
      title={t.title(t[task], courseName)}
      body={t.body}
      action={{ role: "button", label: t.action, spoken: t.spokenAction, onPress: returnToCourse }}
    />
  )
}
