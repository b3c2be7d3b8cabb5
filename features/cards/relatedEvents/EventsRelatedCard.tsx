/*
 * Lists campus events related to the text of a question, fetched by one query for that text. Each
 * event becomes an entry with time, place and school on one line, then the title, the speaker and
 * the tags. An entry opens its page only if its address passes outsideUrl. When there are no
 * events to list, a single line tells whether the query is loading, failed or found nothing.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { chineseWeekdayOf } from "@/core/localTime"
import { outsideUrl } from "@/core/outsideUrl"
import { shanghaiClockOf, shanghaiDate } from "@/core/shanghaiTime"
import { joinFacts } from "@/core/textLine"
import { openOutside } from "@/ui/openOutside"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"
import { type RelatedEvent, relatedEventsQuery } from "./relatedEventsQuery"

const TEXTS = {
  label: ["✦ 渚 · 本周相关活动", "✦ TOLVA · RELATED EVENTS"],
  about: [
    "从渚 (campus-holmet) 取最近 14 天接近你方向的活动 ≤3 场。接力 ≠ 导流——觉得没用就忽略。",
    "Up to 3 events of the next 14 days from Tolva, close to your field. Ignore them if they are no use.",
  ],
  loading: ["查中…", "Looking…"],
  none: ["渚上没看到相关的", "Nothing related on Tolva"],
  failed: ["渚连不上 · 待会再试", "Tolva can't be reached · try again later"],
  speaker: ["主讲 · ", "Speaker · "],
} as const

/**
 * A school that is not in this map, such as "DOD", is shown as 北大. "OTHER" maps to an empty
 * string, which the ?? at the lookup keeps because it is not nullish.
 */
const SCHOOL_NAMES = new Map([
  ["ZUR", "zu"],
  ["OTHER", ""],
])

/** As "3.7 周五 19:00", by the campuses' clocks; empty for what is no time. */
function fmtWhen(startTime: string): string {
  // The getters below read the date's local fields, so shanghaiDate has to give a date whose local
  // fields hold the Shanghai day.
  const day = shanghaiDate(startTime)
  // Without this check a missing or unreadable time would show as "NaN.NaN".
  if (Number.isNaN(day.getTime())) return ""
  // getMonth counts from 0, so 7 March gives 2 + 1 and reads "3.7".
  return `${day.getMonth() + 1}.${day.getDate()} ${chineseWeekdayOf(day)} ${shanghaiClockOf(startTime)}`
}

/** Coming campus events that lie close to the member's question. */
export function EventsRelatedCardImpl({ query = "" }: { query?: string }) {
  const t = useOwnTexts(TEXTS)
  // Data goes before the error state: events fetched earlier stay listed when a refresh fails.
  // With data but no events, the service's hint is preferred to the card's own text.
  const { data, isError } = useQuery(relatedEventsQuery(query))
  return (
    <Card>
      <Label>{t.label}</Label>
      <Text variant="caption" tone="dim">
        {t.about}
      </Text>
      {data?.events.length ? (
        data.events.map((event) => <EventEntry key={event.id} event={event} />)
      ) : (
        <Text variant="small">{data ? data.hint || t.none : isError ? t.failed : t.loading}</Text>
      )}
    </Card>
  )
}

function EventEntry({ event }: { event: RelatedEvent }) {
  const t = useOwnTexts(TEXTS)
  const { startTime, location, school, title, speaker, tags } = event
  // Without a usable address the entry has neither the link role nor a press handler, so it is
  // plain text to a screen reader too.
  const url = outsideUrl(event.url)
  return (
    <Pressable
      role={url ? "link" : undefined}
      onPress={url ? () => openOutside(url) : undefined}
      style={styles.entry}
    >
      <Text variant="meta" tone="brass">
        {joinFacts(fmtWhen(startTime), location, SCHOOL_NAMES.get(school) ?? "北大")}
      </Text>
      <Text variant="body" bold numberOfLines={2}>
        {title}
      </Text>
      {speaker !== "" && (
        <Text variant="caption" tone="dim">
          {t.speaker + speaker}
        </Text>
      )}
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <Tag key={tag} label={tag} tone="dim" />
          ))}
        </View>
      )}
    </Pressable>
  )
}

/**
 * The line is drawn above each entry, so it also parts the first one from the caption.
 */
const styles = StyleSheet.create({
  entry: { gap: 3, paddingTop: 10, borderTopWidth: 1, borderColor: MARITIME.hairline },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: 6, marginTop: 2 },
})
