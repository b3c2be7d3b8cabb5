/*
 * Lists the people whose names were lit today as chips to press, or yesterday's people while today
 * has none. The day and the order are settled by galaTodayAboard; the strip words its title by the
 * day that comes back and hands the pressed chip's ticket id to the caller.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { SidewaysScroll } from "@/ui/SidewaysScroll"
import { ClassDot } from "../look/ClassDot"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, CARD, LINE, ZUR_BLUE } from "../look/palette"
import type { GalaTicket } from "../records/wall"
import { useGalaText } from "../texts/galaText"
import { galaTodayAboard } from "./todayAboard"

type GalaTodayAboardProps = {
  tickets: readonly GalaTicket[]
  /**
   * In epoch milliseconds. The strip reads no clock of its own, so it moves on to a new day only
   * when it is rendered with a later value.
   */
  now: number
  onPick: (ticketId: string) => void
}

export function GalaTodayAboard({ tickets, now, onPick }: GalaTodayAboardProps) {
  const t = useGalaText()
  const aboard = galaTodayAboard(tickets, now)
  // Null means that neither day has anyone, so the title never counts zero people.
  if (!aboard) return null
  const isToday = aboard.day === "today"
  return (
    <View style={styles.strip}>
      <View style={styles.titles}>
        <GalaCopy variant="heading" role="heading" aria-level={3}>
          {t(isToday ? "gala.aboard.titleToday" : "gala.aboard.titleYesterday", { n: aboard.people.length })}
        </GalaCopy>
        {!isToday && (
          <GalaCopy variant="caption" tone="dim">
            {t("gala.aboard.quietToday")}
          </GalaCopy>
        )}
      </View>
      <SidewaysScroll contentContainerStyle={styles.chips}>
        {aboard.people.map(({ id, name, classLabel, color }) => (
          <Pressable
            key={id}
            aria-label={t("gala.aboard.pickA11y", { name, classLabel })}
            onPress={() => onPick(id)}
            style={styles.chip}
            pressedStyle={styles.pressed}
          >
            <ClassDot of={{ color, classLabel }} />
            <GalaCopy variant="small">{name}</GalaCopy>
          </Pressable>
        ))}
      </SidewaysScroll>
    </View>
  )
}

/**
 * The pressed look changes colours only, so a chip keeps its size and its neighbours stay in
 * place.
 */
const styles = StyleSheet.create({
  strip: { gap: 8 },
  titles: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 10 },
  chips: { gap: 8 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 999,
    backgroundColor: CARD,
  },
  pressed: { borderColor: ZUR_BLUE, backgroundColor: ARC.blue },
})
