/*
 * Draws the three kinds of marker on the campus map: task points, teammates and the member. Each
 * puts a disc in a `MapMarker` at its mapped point and can hang a tag below it through
 * `MarkerTag`. `raised` climbs from 0 for a plain point through 1 for the target and 3 for a
 * teammate to 5 for the member. The teammate and member markers take the time from `useNow`, so
 * the age in their tags moves on even when no new fix arrives.
 */
import { StyleSheet, View } from "react-native"
import { MapMarker } from "@/features/campusMap/CampusMap"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import type { ExpeditionPoint } from "../records/detail"
import type { LiveTeammate } from "../records/presence"
import type { Fix } from "../rules/gates"
import { ageLabel, type Mapped, SELF_BLUE, SELF_BLUE_DEEP, TAG_SIZE } from "./mapModel"

const TREASURE_GOLD = "#c79532"
const TEAMMATE_BROWN = "#a24f2f"
/**
 * Both the marker and its pressable have this size, so the tap area is the same for the 31-unit
 * target disc and the 27-unit plain one.
 */
const RING_SIZE = 43
const AGES_EVERY_MS = 5_000

type PointMarkerProps = {
  point: Mapped<ExpeditionPoint>
  isTarget: boolean
  tone: string
  onPress: () => void
}

export function PointMarker({ point, isTarget, tone, onPress }: PointMarkerProps) {
  // `seq` counts from 0 and is shown from 1, so seq 0 reads as 1.
  const { checked, isTreasure, seq } = point
  const isGold = isTreasure && !checked
  // Checked wins over treasure: a treasure point turns from gold to the success colour once it is
  // checked.
  const fill = checked ? MARITIME.success : isGold ? TREASURE_GOLD : tone
  const ring = { borderWidth: 1.5, borderColor: tone, backgroundColor: withAlpha(tone, 0.14) }
  return (
    <MapMarker point={point} size={RING_SIZE} raised={isTarget ? 1 : 0}>
      <Pressable
        aria-label={`第 ${seq + 1} 个任务点${checked ? "，已打卡" : isTarget ? "，当前目标" : ""}`}
        onPress={onPress}
        style={[styles.disc, styles.ring, isTarget && ring]}
      >
        <View style={[styles.disc, isTarget ? styles.target : styles.point, { backgroundColor: fill }]}>
          <Text allowFontScaling={false} style={[styles.letter, isGold && styles.onGold]}>
            {checked ? "✓" : seq + 1}
          </Text>
        </View>
      </Pressable>
      {isTarget && <MarkerTag text="当前目标" color={tone} />}
    </MapMarker>
  )
}

type TeammateMarkerProps = {
  teammate: Mapped<LiveTeammate>
  /** How far down the tag stands, from 0. */
  tagLine?: number
}

/**
 * The disc shows the first character of the trimmed `ref`, or 友 if nothing is left. Spreading
 * splits by code point, so an emoji isn't cut in half as `[0]` on the string itself could do.
 */
export function TeammateMarker({ teammate, tagLine }: TeammateMarkerProps) {
  const age = ageLabel(teammate.capturedAt, useNow(AGES_EVERY_MS))
  return (
    <MapMarker testID="expedition-teammate" point={teammate} size={28} raised={3}>
      <View style={[styles.disc, styles.teammate]}>
        <Text allowFontScaling={false} style={styles.letter}>
          {[...teammate.ref.trim()][0] ?? "友"}
        </Text>
      </View>
      <MarkerTag text={`${teammate.ref} · ${age}`} color={TEAMMATE_BROWN} line={tagLine} />
    </MapMarker>
  )
}

export function SelfMarker({ self }: { self: Mapped<Fix> }) {
  const age = ageLabel(self.capturedAt, useNow(AGES_EVERY_MS))
  return (
    <MapMarker testID="expedition-self" point={self} size={32} raised={5}>
      <View style={[styles.disc, styles.self]}>
        <Icon name="navigate" size={14} color={MARITIME.onDark} filled />
      </View>
      <MarkerTag text={`我 · ${age}`} color={SELF_BLUE_DEEP} />
    </MapMarker>
  )
}

function MarkerTag({ text, color, line = 0 }: { text: string; color: string; line?: number }) {
  return (
    <View style={[styles.tagRow, { marginTop: 2 + line * TAG_SIZE.height }]}>
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.tag, { backgroundColor: color }]}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  disc: { alignItems: "center", justifyContent: "center", borderRadius: 999, borderColor: MARITIME.notice },
  ring: { width: RING_SIZE, height: RING_SIZE },
  target: { width: 31, height: 31, borderWidth: 3 },
  point: { width: 27, height: 27, borderWidth: 2 },
  teammate: { width: 28, height: 28, borderWidth: 2, backgroundColor: TEAMMATE_BROWN },
  self: { width: 32, height: 32, borderWidth: 3, borderColor: MARITIME.onDark, backgroundColor: SELF_BLUE },
  letter: { fontSize: 12, lineHeight: 16, fontWeight: "900", color: MARITIME.onDark },
  onGold: { color: MARITIME.ink },
  tagRow: {
    position: "absolute",
    top: "100%",
    width: TAG_SIZE.width,
    alignItems: "center",
    pointerEvents: "none",
  },
  tag: {
    maxWidth: TAG_SIZE.width,
    paddingHorizontal: 4,
    overflow: "hidden",
    borderRadius: 7,
    fontSize: 9,
    lineHeight: 15,
    fontWeight: "700",
    color: MARITIME.onDark,
  },
})
