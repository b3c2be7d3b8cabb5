/*
 * Shows how many people were roughly active nearby on the chosen campus, or why that number is
 * unknown. The count, the busy flag and the failures come from the caller's `nearby`, and the
 * button calls its `locate`. While the count is null the button stays, so a position can still be
 * read after a failure.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import { campusLabel, type ExpeditionCampus } from "../rules/vocabulary"
import type { NearbyActivity } from "./useNearbyActivity"

const RED_ON_DARK = "#ffb4ab"

type ActivityPanelProps = { campus: ExpeditionCampus; nearby: NearbyActivity; hasLobbyFailed: boolean }

/**
 * The first case that holds wins: a failed lobby, then a failed position check, then a count not
 * yet read. Only the last return carries a figure.
 */
function readingOf({ campus, nearby: { count, hasFailed }, hasLobbyFailed }: ActivityPanelProps) {
  if (hasLobbyFailed) return { caption: `粗略活跃人数没读到 · ${campusLabel(campus)}` }
  if (hasFailed) return { caption: "定位校验未通过 · 粗略活跃人数保持未知" }
  if (count === null) return { caption: "未读取附近粗略活跃" }
  return { figure: count, caption: `人近 30 分钟在${campusLabel(campus)}同校粗网格附近活跃` }
}

export function ActivityPanel(props: ActivityPanelProps) {
  const { campus, nearby } = props
  // The dash stands in only for a missing figure. A count of 0 is a real reading: it passes the
  // null check above and is shown as 0.
  const { figure = "—", caption } = readingOf(props)
  return (
    <DarkGoldPanel contentStyle={styles.content}>
      <BrassPlate>{`近 30 分钟同校粗略活跃 · ${campusLabel(campus)}`}</BrassPlate>
      <View aria-live="polite" style={styles.reading}>
        <Text variant="display" tone="gold" style={styles.figure}>
          {figure}
        </Text>
        <Text variant="small" tone="onDark" style={styles.caption}>
          {caption}
        </Text>
      </View>
      {nearby.count === null && (
        <Button
          look="onDark"
          icon="location"
          label={nearby.isBusy ? "读取当前位置中…" : "读取一次当前位置 · 看附近粗略活跃"}
          busy={nearby.isBusy}
          onPress={nearby.locate}
        />
      )}
      {!!nearby.locateFailure && (
        <Text role="alert" variant="small" style={styles.failure}>
          {nearby.locateFailure}
        </Text>
      )}
      <Text variant="caption" tone="onDarkDim">
        发起者就是第 1 位现场玩家 · 再有 1 位同校玩家完成到校定位即可开局
      </Text>
    </DarkGoldPanel>
  )
}

const styles = StyleSheet.create({
  content: { gap: 10, padding: 18 },
  reading: { flexDirection: "row", alignItems: "center", gap: 12 },
  figure: { fontSize: 40, lineHeight: 50 },
  caption: { flex: 1 },
  failure: { color: RED_ON_DARK },
})
