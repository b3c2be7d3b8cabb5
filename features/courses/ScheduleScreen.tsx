import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { EmptyState } from "@/ui/EmptyState"
import { Loaded } from "@/ui/Loaded"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Page, PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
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
        <View style={styles.heading}>
          <Text variant="kicker" tone="danger" bold>
            zovi · SCHEDULE
          </Text>
          <Text role="heading" variant="display">
            zovi
          </Text>
          <Text variant="small" tone="dim">
            zu + 北大 · 真实课程时间表
          </Text>
        </View>
        <Loaded read={read} loading="正在打捞课表…" failed={failed}>
          {(catalog) => (catalog.schools.length > 0 ? <Timetables catalog={catalog} /> : noTimetables)}
        </Loaded>
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({ heading: { gap: 2, paddingVertical: 6 } })
