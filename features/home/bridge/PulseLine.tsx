/*
 * Joins the counts of two independent queries into one line that opens the search page. The circle
 * counts decide the state of the line: without them it shows the loading text, even if the online
 * count is already there. The online count merely adds its part and never holds the line back.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { answerOfThisStay } from "../standing/answerOfThisStay"
import { circleCountsQuery, onlineCountQuery } from "./pulseQueries"

/** The circle's numbers of today, which lead to its people. */
export function PulseLine() {
  const t = useText()
  const stats = answerOfThisStay(useQuery(circleCountsQuery()))?.stats
  const online = useQuery(onlineCountQuery()).data?.count
  // The order here is the order on the line.
  const counts = [
    ["tabs.chat.stat_onboard", stats?.onboard],
    ["tabs.chat.stat_polished_today", stats?.polishedToday],
    ["tabs.chat.stat_today_new", stats?.todayNew],
    ["tabs.chat.stat_online", online],
  ] as const
  // Zero and a missing count both drop out, so 12, 0, 3 and no online answer leave two parts with
  // one dot between them. If nothing is left, the empty string makes the line fall back to
  // stat_empty.
  const pulse = counts.flatMap(([key, n]) => (n ? t(key, { n }) : [])).join(" · ")
  return (
    <Pressable
      role="link"
      aria-label={t("tabs.chat.pulse_open_people_a11y")}
      onPress={() => openPage("/search")}
      style={styles.line}
    >
      <View style={styles.halo}>
        <View style={styles.dot} />
      </View>
      <Text variant="meta" tone="soft" style={styles.text}>
        {stats ? pulse || t("tabs.chat.stat_empty") : t("tabs.chat.stat_loading")}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 7, marginBottom: 2, paddingVertical: 4 },
  halo: { padding: 3, borderRadius: 6, backgroundColor: withAlpha(MARITIME.success, 0.18) },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: MARITIME.success },
  text: { flexShrink: 1 },
})
