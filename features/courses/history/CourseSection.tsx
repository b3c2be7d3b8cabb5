/*
 * Shows the member's course history: suggestions to confirm, a notice about the read, the recorded
 * courses and a form for a new one. Saved courses and suggestions come from separate queries.
 * Accepting and deleting name both as reads to refresh, while dismissing a suggestion sends no
 * request and is remembered on the device.
 */
import { useQuery } from "@tanstack/react-query"
import { portraitFailureText } from "@/core/portraitFailureText"
import { joinFacts } from "@/core/textLine"
import { MARITIME } from "@/ui/palette"
import { Rows } from "@/ui/Rows"
import { useWrite } from "@/ui/useWrite"
import { CourseForm } from "./CourseForm"
import { HistoryPanel } from "./HistoryPanel"
import { ATTRIBUTION_LABELS } from "./historyRules"
import { addMyCourse, myCoursesQuery, removeMyCourse } from "./queries"
import { RecordCard } from "./RecordCard"
import { COURSE_READS, useRemoval } from "./recordWrites"
import { SectionNotice } from "./SectionNotice"
import { SuggestionCard } from "./SuggestionCard"
import { useSuggestions } from "./useSuggestions"

const NOTICES = {
  reading: "正在打捞你的课程履历…",
  failed: "课程履历没读出来 · 这不是「你没有课」",
  retry: "重新读取 →",
  emptyEyebrow: "EMPTY · 等你确认",
  empty: "还没有课程履历。用下面的「添加一门课」，把上过的课记进画像。",
}

export function CourseSection() {
  const read = useQuery(myCoursesQuery())
  // Also empty while there is no data, so an empty array alone does not mean an empty history;
  // SectionNotice looks at the state of the read first.
  const courses = read.data?.courses ?? []
  const { suggestions, dismiss } = useSuggestions()
  const removal = useRemoval(removeMyCourse, COURSE_READS)
  // One write serves all the suggestion cards, so while one course is being accepted the accept
  // button of each card is disabled.
  const acceptance = useWrite({
    send: addMyCourse,
    refreshes: COURSE_READS,
    // Until the lists are read again the accepted card is still there, and could be accepted twice.
    waitsForRefresh: true,
    done: "已加入课程履历",
    failed: (error) => portraitFailureText(error, "加入失败 · 稍后再试"),
  })
  // The count stays undefined until there is data, so the header does not claim 0 courses during
  // the first read. An open suggestion holds back the empty notice: 0 courses and 1 suggestion is
  // not empty.
  return (
    <HistoryPanel
      num="01"
      title="我的课程履历"
      count={read.data && `${courses.length} 门`}
      intro="上过的课与留下的心得，会帮助系统找到更合适的同修或前辈。"
      accent={MARITIME.purple}
    >
      <Rows items={suggestions} keyOf={({ itemId }) => itemId}>
        {(suggestion) => (
          <SuggestionCard
            name={suggestion.courseName}
            isAccepting={acceptance.isRunning}
            onAccept={() => acceptance.run(suggestion)}
            onDismiss={() => dismiss(suggestion.itemId)}
          />
        )}
      </Rows>
      <SectionNotice
        read={read}
        isEmpty={!courses.length && !suggestions.length}
        accent={MARITIME.purple}
        texts={NOTICES}
      />
      <Rows items={courses} keyOf={({ id }) => id}>
        {({ id, courseName, instructor, term, takeaway, takeawayVisibility }) => (
          <RecordCard
            title={courseName}
            meta={joinFacts(instructor, term)}
            quote={takeaway}
            footer={takeaway ? `心得 · ${ATTRIBUTION_LABELS[takeawayVisibility]}` : "未写心得"}
            accent={MARITIME.purple}
            onDelete={() => removal.run(id)}
          />
        )}
      </Rows>
      <CourseForm />
    </HistoryPanel>
  )
}
