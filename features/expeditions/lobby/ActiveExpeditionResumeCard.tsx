/*
 * Shows one lobby entry as the member's own game, with a button that leads back into it. The entry
 * alone decides the card's text and its tone, which comes from the campus and colours the border,
 * the caption and the button alike. A press records the return and then opens the game by its id.
 */
import { StyleSheet, View } from "react-native"
import { ownValue } from "@/core/ownValue"
import { track } from "@/core/telemetry/track"
import { accentLook, Button } from "@/ui/Button"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { openGame } from "../parts/openGame"
import type { ExpeditionLobbyEntry } from "../records/lobby"
import { campusLabel, campusTone, modeLabel, statusLabel } from "../rules/vocabulary"

/**
 * Keyed by status. One without a line here gets the fallback in the card, which says that the seat
 * is still held.
 */
const STATUS_LINES = { running: "局已开始 · 回到校园地图继续任务", opening: "正在分配角色 · 回去等开局完成" }

/** The way back to the member's own realtime game. */
export function ActiveExpeditionResumeCard({ entry }: { entry: ExpeditionLobbyEntry }) {
  const { id, campus, mode, status } = entry
  // `||` passes over empty strings as well as missing values, so a blank title gives way to the
  // theme, and a blank theme to the mode's label.
  const title = entry.title || entry.theme || modeLabel(mode)
  const tone = campusTone(campus)

  function resume() {
    track("expedition_resume_active", { mode, campus, status })
    openGame(id)
  }

  return (
    <PaperPanel screws={false} style={{ borderColor: tone }}>
      <View testID="expedition_my_active_resume_v1" style={styles.content}>
        <View style={styles.lines}>
          <View style={styles.head}>
            <BrassPlate>恢复现场 · RETURN</BrassPlate>
            <Text
              variant="caption"
              bold
              style={{ color: tone }}
            >{`${campusLabel(campus)} · ${statusLabel(status)}`}</Text>
          </View>
          <Text role="heading" variant="heading" numberOfLines={2}>
            {title}
          </Text>
          <Text variant="small" tone="soft">
            {ownValue(STATUS_LINES, status) ?? "你的席位还在 · 回去看倒计时和补位进度"}
          </Text>
        </View>
        <Button
          label="返回我的局"
          description={`返回我的局 · ${title}`}
          look={accentLook(tone)}
          onPress={resume}
          style={styles.button}
        />
      </View>
    </PaperPanel>
  )
}

/**
 * The text starts from 280 and the button needs at least 180; with the gap of 12, they share a
 * line only from an inner width of 472 upwards. Spare width goes to the text at 100 to 1, but a
 * button on its own line grows to fill it.
 */
const styles = StyleSheet.create({
  content: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12, padding: 16 },
  // The button stands beside these where there is room, and else takes a line of its own.
  lines: { flexGrow: 100, flexShrink: 1, flexBasis: 280, gap: 6 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  button: { flexGrow: 1, minWidth: 180 },
})
