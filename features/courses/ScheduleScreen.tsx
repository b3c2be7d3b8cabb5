import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { EmptyState } from "@/ui/EmptyState"
import { Loaded } from "@/ui/Loaded"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Page, PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Titles } from "@/ui/Titles"
import { scheduleQuery } from "./schedule/scheduleQuery"
import { Timetables } from "./schedule/Timetables"

/** The public timetables of both universities, one department at a time. Like them, it is in Chinese only. */
export function ScheduleScreen() {
  const read = useQuery(scheduleQuery())
  const noTimetables = <EmptyState title="课表接入中" />
  const failed = (
    <View>
      {noTimetables}
      <LoadFailedNotice compact label="课表没加载出来" onRetry={() => void read.refetch()} />
    </View>
  )
  return (
    <Page title="dad · zovi">
      <PageScroll gap={12}>
        <Titles
          kicker="zovi · SCHEDULE"
          title="zovi"
          lead="zu + 北大 · 真实课程时间表"
          variant="display"
          accent={MARITIME.red}
          style={styles.heading}
        />
        <Loaded read={read} loading="正在打捞课表…" failed={failed}>
          {(catalog) => (catalog.schools.length > 0 ? <Timetables catalog={catalog} /> : noTimetables)}
        </Loaded>
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({ heading: { paddingVertical: 6 } })
