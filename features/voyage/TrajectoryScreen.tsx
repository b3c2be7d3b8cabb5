/*
 * Shows the member's timeline as a paged list inside a members-only page. One query object feeds
 * both the infinite read and the list's `refreshes`, while `timelineRows` turns what was loaded
 * into rows. The footer either asks for the next page or marks the beginning of the timeline.
 */
import { useInfiniteQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { CompactPageHeader } from "@/ui/CompactPageHeader"
import { openChat } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { ReadList } from "@/ui/ReadList"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { closeVoyage } from "./brass/closeVoyage"
import { TrajectoryRow } from "./trajectory/TrajectoryRow"
import { type TimelineRow, timelineRows } from "./trajectory/timelineRows"
import { trajectoryQuery } from "./trajectory/trajectory"

const FAILED = { title: "读取失败 · 航迹未清零", retry: "重试 →" }
const EMPTY = {
  title: "航迹还是空的",
  note: "答一道每日一问、投一个漂流瓶、约一次咖啡 —— 做过的每件事都会留在这里，只增不减。",
  action: { label: "去找个人聊聊 →", onPress: () => openChat() },
}

/**
 * Kept outside the component so that its identity is stable; made anew at each render, it would
 * give the list a changed `renderItem` every time.
 */
const drawRow = (row: TimelineRow) => <TrajectoryRow {...row} />

/** All that the member has done here, day by day. */
export function TrajectoryScreen() {
  return (
    <Page
      header={<CompactPageHeader title="个人航迹" subtitle="你在漾里留下的每一步" onBack={closeVoyage} />}
      width={useResponsiveWidth() >= 1_280 ? 1_080 : "regular"}
      membersOnly
    >
      <Timeline />
    </Page>
  )
}

function Timeline() {
  const query = trajectoryQuery()
  // As a `select`, whose unchanged rows keep their identity: a further page then draws only its own.
  const read = useInfiniteQuery({ ...query, select: timelineRows })
  const { data, isError, hasNextPage, isFetchingNextPage } = read
  // After an error the query may still hold earlier pages. They are withheld here, so `count`
  // falls to 0 and takes the count text and the footer with it.
  const rows = isError ? undefined : data
  const count = rows?.length ?? 0
  // `hasNextPage` is also false before anything has loaded, so the closing line is built then too;
  // the `count > 0` at the footer keeps it off the screen.
  const end = hasNextPage ? (
    <Button
      label={isFetchingNextPage ? "读取中…" : "看更早的 ↓"}
      look="outline"
      disabled={isFetchingNextPage}
      onPress={() => read.fetchNextPage()}
    />
  ) : (
    <Text variant="meta" tone="dim" centered>
      —— 到这儿就是起点了 ——
    </Text>
  )
  return (
    <ReadList
      testID="trajectory-list"
      read={read}
      items={rows}
      renderItem={drawRow}
      refreshes={[query]}
      gap={0}
      windowSize={7}
      maxToRenderPerBatch={6}
      loading="读取中…"
      failed={FAILED}
      empty={EMPTY}
      header={(refreshButton) => (
        <View style={styles.countLine}>
          <Text variant="meta" tone="dim">
            {count > 0 && `已载入 ${count} 条 · 只增不减`}
          </Text>
          {refreshButton}
        </View>
      )}
      footer={count > 0 && end}
    />
  )
}

const styles = StyleSheet.create({
  countLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
})
