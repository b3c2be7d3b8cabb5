/*
 * Shows a shout that is still open to a reader of the public page: what it asks for, which campus,
 * how long it waits, and its body as labelled rows. The layout of the rows comes from
 * `labeledShoutRows`, and the hours left are counted from the time that `useNow` gives.
 */
import { StyleSheet, View } from "react-native"
import { ownValue } from "@/core/ownValue"
import { HOUR_MS } from "@/core/shanghaiTime"
import { CampusTag } from "@/ui/CampusTag"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { whenSaid } from "@/ui/whenSaid"
import { shoutCardEmoji, shoutCardLabel } from "../record/shoutCard"
import { labeledShoutRows } from "../shoutBody"
import type { PublicShout } from "./sharedShout"

/**
 * Keyed by the shout's `targetCampus`; any other value finds nothing and shows no tag.
 */
const CAMPUS_TAGS = {
  zur: { name: "zu", color: MARITIME.purple },
  dod: { name: "北大", color: "#9e1e2c" },
  both: { name: "zu · 北大", color: "#8a6a1f" },
}

function waitingLine(expiresAt: string, now: number): string {
  // With 90 minutes left this says 2 hours, with 20 minutes 0, and a past expiry stays at 0. NaN
  // passes through both `Math` calls, so the next line can catch an unreadable time.
  const hoursLeft = Math.max(0, Math.round((Date.parse(expiresAt) - now) / HOUR_MS))
  return Number.isNaN(hoursLeft) ? "等接" : `等接 · 还剩约 ${hoursLeft} 小时`
}

export function OpenShout({ shout }: { shout: PublicShout }) {
  const now = useNow()
  // That somebody seeks a way through the gate is not put on show outside.
  const label = shout.type === "campus" ? undefined : shoutCardLabel(shout, "zh")
  // The value comes from the service as loose text, hence the lookup of own keys alone.
  const campus = ownValue(CAMPUS_TAGS, shout.targetCampus)
  const when = whenSaid(shout.whenText, shout.createdAt, "zh", now)
  // Two rows may carry the same words, so the position serves as the React key.
  const rows = labeledShoutRows(shout.body, when).map((row, place) => ({ ...row, place }))
  return (
    <>
      <View style={styles.head}>
        {!!label && (
          <Text variant="heading">
            {shoutCardEmoji(shout)} {label}
          </Text>
        )}
        {campus && <CampusTag {...campus} />}
        <Text variant="meta" tone="danger" style={styles.waiting}>
          {waitingLine(shout.expiresAt, now)}
        </Text>
      </View>
      <View style={styles.rows}>
        {rows.map(({ label: heading, text, place }) => (
          <View key={place} style={styles.row}>
            <Text aria-hidden variant="reading" tone="brass" style={styles.mark}>
              ◆
            </Text>
            <Text variant="reading" style={styles.words}>
              {heading && (
                <Text tone="danger" bold>
                  {heading}：
                </Text>
              )}
              {text}
            </Text>
          </View>
        ))}
      </View>
      <Text variant="caption" tone="dim" style={styles.afterwards}>
        接住的人办成后可以记一笔，写进自己的档案 —— 别人搜到时看得见。
      </Text>
    </>
  )
}

/**
 * The automatic margin pushes the waiting line to the far end of the head row.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  waiting: { marginLeft: "auto" },
  rows: { gap: 8 },
  row: { flexDirection: "row", gap: 8 },
  mark: { fontSize: 9 },
  words: { flex: 1, minWidth: 0 },
  afterwards: { paddingTop: 12, borderTopWidth: 1, borderColor: MARITIME.hairline },
})
