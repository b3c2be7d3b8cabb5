/*
 * Lists the member's latest check-ins, a date and a title to a line, inside one link to the deeds
 * page. It reads them itself by user id and lets deedCheckinsForCard choose which to show. With
 * none to show it draws nothing and takes no room.
 */
import { StyleSheet, View } from "react-native"
import { deedCheckinDateLabel, deedCheckinsForCard } from "@/core/deedCheckin"
import { englishPastDayOf } from "@/core/localTime"
import { deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { useTabQuery } from "../home/useTabQuery"

/**
 * Used in full for the text, and thinned to 0.22 for the border and 0.07 for the background, so
 * the strip is recoloured from here.
 */
const LOG_GREEN = "#485b3b"

/**
 * Both `date` formatters are called with the completion time and the current time, so a
 * replacement has to take the same two in that order.
 */
const TEXTS = {
  title: ["✓ 最近做成 · 本人记录", "✓ RECENTLY DONE · MY LOG"],
  view: ["去看看 →", "VIEW →"],
  date: [deedCheckinDateLabel, englishPastDayOf],
  spoken: [
    (n: number) => `最近做成 ${n} 件，打开清北可干的 100 件事`,
    (n: number) => `${n} recently completed; open 100 things to do across Revarovu and DOD`,
  ],
} as const

/** The latest deeds that the member has put their name to. */
export function DeedsStrip({ userId }: { userId: string }) {
  const t = useOwnTexts(TEXTS)
  // One `now` serves all the lines, so that their dates are reckoned from the same moment.
  const now = useNow()
  const checkins = deedCheckinsForCard(useTabQuery(deedCheckinsQuery(userId)).data?.checkins)
  if (checkins.length === 0) return null
  // The label speaks for the whole strip: with 3 check-ins it begins "3 recently completed".
  return (
    <Pressable
      role="link"
      aria-label={t.spoken(checkins.length)}
      onPress={() => openPage("/deeds")}
      style={styles.strip}
    >
      <View style={styles.line}>
        <Text variant="meta" bold style={[styles.green, styles.wide]}>
          {t.title}
        </Text>
        <Text variant="meta" style={styles.green}>
          {t.view}
        </Text>
      </View>
      {checkins.map(({ deedId, completedAt, title }) => (
        <View key={deedId} style={styles.line}>
          <Text variant="meta" style={[styles.green, styles.date]}>
            {t.date(completedAt, now)}
          </Text>
          <Text variant="small" tone="soft" numberOfLines={1} style={styles.wide}>
            {title}
          </Text>
        </View>
      ))}
    </Pressable>
  )
}

/**
 * The least width of `date` keeps the titles in one column as long as the dates fit in 52.
 */
const styles = StyleSheet.create({
  strip: {
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: withAlpha(LOG_GREEN, 0.22),
    backgroundColor: withAlpha(LOG_GREEN, 0.07),
  },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  green: { color: LOG_GREEN },
  date: { minWidth: 52 },
  wide: { flex: 1 },
})
