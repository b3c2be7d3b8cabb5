/*
 * Reads the suggested people with one query, turns them into islands with `layout` and hands these
 * to `SeaChart`, between a heading that counts them and a legend of the school classes. A failed
 * load shows a notice with a retry above the chart, which stays on the page.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { chartMatchQuery } from "@/core/queries/chartMatch"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Page, PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { layout, MAP, SCHOOL_CLASSES } from "./chart/islands"
import { SeaChart } from "./chart/SeaChart"

/**
 * From this width on, content shorter than the window stands in its middle.
 */
const WIDE_WINDOW = 720

/** The member as the captain on a small sea chart, with the people worth meeting as its islands. */
export function Chart() {
  // The empty list stands in until there is data, so the count and `layout` need no case of their
  // own for loading or failure.
  const { data: people = [], isSuccess, isError, isFetching, refetch } = useQuery(chartMatchQuery())
  const isWide = useResponsiveWidth() >= WIDE_WINDOW
  // An empty list alone doesn't mean that nobody was found: `isEmpty` also asks for a successful
  // answer. The notice goes away while a retry is running.
  return (
    <Page title="dad · 人脉海图" width="narrow" textureOpacity={0.1}>
      <PageScroll gap={20} contentContainerStyle={isWide && styles.middle}>
        <View style={styles.heading}>
          <Text variant="kicker" style={styles.eyebrow}>
            CHART · 人脉海图
          </Text>
          <Text role="heading" aria-level={2} variant="display">
            茫茫清北海
          </Text>
          <Text variant="small" tone="dim">
            {people.length > 0
              ? `${people.length} 座岛等你靠岸 · 点一座，认识一个人`
              : "船长正在为你绘制海图…"}
          </Text>
          {isError && !isFetching && (
            <LoadFailedNotice compact label="海图没读出来 · 这不代表海上没有岛" onRetry={() => refetch()} />
          )}
        </View>
        <SeaChart islands={layout(people)} isEmpty={isSuccess && people.length === 0} />
        <View style={styles.legend}>
          {Object.values(SCHOOL_CLASSES).map(({ color, label }) => (
            <View key={label} style={styles.school}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text variant="caption">{label}</Text>
            </View>
          ))}
        </View>
        <Text variant="caption" tone="dim" centered>
          点任一座岛 · 看 TA 的画像 · 靠岸认识
        </Text>
      </PageScroll>
    </Page>
  )
}

/**
 * The heading is no wider than the map, so their edges line up in a wide window.
 */
const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: "center" },
  heading: { alignSelf: "center", width: "100%", maxWidth: MAP.width, gap: 4, paddingTop: 8 },
  eyebrow: { color: MARITIME.vermilion },
  legend: { flexDirection: "row", justifyContent: "center", gap: 20 },
  school: { flexDirection: "row", alignItems: "center", gap: 6 },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
