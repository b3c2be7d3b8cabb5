/*
 * Shows the timetables under a fixed heading, from a single query. The heading stands outside the
 * part that waits for the answer, so it is there while loading and after a failure.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { EmptyState } from "@/ui/EmptyState"
import { Loaded } from "@/ui/Loaded"
import { Page, PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Titles } from "@/ui/Titles"
import { scheduleQuery } from "./schedule/scheduleQuery"
import { Timetables } from "./schedule/Timetables"

/** The public timetables of both universities, one department at a time. Like them, it is in Chinese only. */
export function ScheduleScreen() {
  // An answer without schools is a success and gets words of its own; the failure text is for a
  // read that brought nothing to show.
  const read = useQuery(scheduleQuery())
  return (
    <Page title="dad · zovi">
      <PageScroll gap={12}>
        <Titles
          kicker="zovi · SCHEDULE"
          title="zovi"
          lead="zu + 北大 · 真实课程时间表"
          variant="display"
          level={2}
          accent={MARITIME.red}
          style={styles.heading}
        />
        <Loaded read={read} loading="正在打捞课表…" failed={{ title: "课表没加载出来" }}>
          {(catalog) =>
            catalog.schools.length > 0 ? <Timetables catalog={catalog} /> : <EmptyState title="课表接入中" />
          }
        </Loaded>
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({ heading: { paddingVertical: 6 } })
