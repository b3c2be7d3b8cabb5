/*
 * Draws one near miss: who it was, roughly where and when, and three things to do about it. The
 * time is worked out from the current clock, so it can change from today's form to a dated one
 * while the card is open. Hiding the person is left to the parent through a callback; the other
 * two buttons act on the person's id.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { FollowUpButton } from "../kit/FollowUpButton"
import { FIELD_LINE, MBtn } from "../kit/maritime"
import { PersonLine } from "../kit/PersonLine"
import { NearMissFace } from "./NearMissFace"
import type { NearMiss } from "./nearMissQuery"

const TEXTS = {
  kicker: ["◐ NEAR-MISS · 你们擦肩了", "◐ NEAR-MISS · YOU JUST MISSED EACH OTHER"],
  pair: [(name: string) => `你 & ${name}`, (name: string) => `You & ${name}`],
  place: [
    (time: string) => `📍 同一片 ~5km 方格 · ${time}`,
    (time: string) => `📍 The same ~5 km cell · ${time}`,
  ],
  profile: ["看档案", "See profile"],
  opener: ["⚡ 起开场白", "⚡ Draft an opener"],
  dismiss: ["不要推", "Hide"],
} as const

/**
 * Gives the time in the device's own time zone, with minutes padded and hours not: 9:05. On the
 * same day that follows the word for today; a match on 3 March seen later reads "3 月 3 日 · 9:05".
 */
function timeOfMatch(whenISO: string, now: number): string {
  const when = new Date(whenISO)
  // An unreadable date doesn't throw but yields NaN, which would otherwise end up in the text.
  if (Number.isNaN(when.getTime())) return "最近"
  const clock = `${when.getHours()}:${twoDigits(when.getMinutes())}`
  // Compares calendar days, not a span of 24 hours: a match at 23:50 seen at 0:10 already carries
  // its date.
  const isToday = when.toDateString() === new Date(now).toDateString()
  return isToday ? `今天 ${clock}` : `${when.getMonth() + 1} 月 ${when.getDate()} 日 · ${clock}`
}

export function NearMissEntry({ entry, onDismiss }: { entry: NearMiss; onDismiss: () => void }) {
  const t = useOwnTexts(TEXTS)
  const { userId, name, school, geohash5, whenISO } = entry
  const now = useNow()
  // The seed asks for an opening line of at most 30 characters that states the purpose of meeting,
  // and "card" names the opener card for the reply.
  const opener = {
    label: t.opener,
    seed: `帮我给 ${name} 写一句 30 字以内、直接说约见目的的开场白，我们在附近擦肩过`,
    card: "opener",
  } as const
  return (
    <NearMissFace kicker={t.kicker}>
      <PersonLine person={entry} title={t.pair(name)} note={`${school} · ${geohash5.toUpperCase()}`} />
      <View style={styles.place}>
        <Text variant="small" tone="soft">
          {t.place(timeOfMatch(whenISO, now))}
        </Text>
      </View>
      <ButtonRow>
        <MBtn primary label={t.profile} onPress={() => openProfile(userId)} style={IN_ROW} />
        <FollowUpButton on="maritime" personId={userId} byKind={{ mover: opener }} style={IN_ROW} />
        <MBtn label={t.dismiss} onPress={onDismiss} style={IN_ROW} />
      </ButtonRow>
    </NearMissFace>
  )
}

const styles = StyleSheet.create({
  // On all four sides: Android draws a single dashed edge solid.
  place: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 6,
    borderStyle: "dashed",
    borderColor: FIELD_LINE,
  },
})
