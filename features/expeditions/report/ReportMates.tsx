/*
 * Lists the other people of one settled game under a heading and a note. The report's organizer
 * flag picks one entry of KINDS, so title, note and row component change together and a host's
 * report gets ParticipantRow instead of MateRow.
 */
import { StyleSheet, View } from "react-native"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { Text } from "@/ui/Text"
import type { ExpeditionReport } from "./expeditionReport"
import { MateRow, ParticipantRow } from "./MateRow"

/**
 * Both Row components have to take the same mate prop, since one loop renders either.
 */
const KINDS = {
  player: {
    title: "这局的队友",
    note: "已进你的双盲撮合候选池 · 双方都亮身份才开私聊，玩过一局不等于强推真名",
    Row: MateRow,
  },
  host: {
    title: "这局的参与者",
    note: "仅显示脱敏参与编号 · 主理人战报不会因此建立撮合关系或开放身份",
    Row: ParticipantRow,
  },
}

export function ReportMates({ report }: { report: ExpeditionReport }) {
  const { title, note, Row } = KINDS[report.organizer ? "host" : "player"]
  return (
    <View style={styles.block}>
      <MaritimeSectionLabel title={title} />
      <Text variant="caption" tone="dim">
        {note}
      </Text>
      {report.mates.map((mate) => (
        <Row key={mate.ref || mate.userId} mate={mate} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ block: { gap: 8 } })
