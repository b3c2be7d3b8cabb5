/*
 * Shows one timetable line as a card that opens the course's own page when pressed. Only the name
 * is certain to be there; each other fact gets its row only when it has something to show.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { openPage } from "@/ui/navigation"
import { goldA, MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { courseDetailTarget } from "../record/courseRoute"
import { ShadowCard } from "./ShadowCard"
import type { ScheduleCourse } from "./scheduleCatalog"

export function ScheduleCourseCard({ course, school }: { course: ScheduleCourse; school: string }) {
  const { name, credits, level, category, slots, teachers, note } = course
  const kind = joinFacts(level, category)
  // The whole course goes along, including fields this card doesn't draw. The school comes last,
  // so it wins over a field of that name in the course.
  const open = () => openPage(courseDetailTarget({ ...course, school }, { from: "schedule" }))
  // The double negations matter: credits may be a number, and a bare 0 would be rendered as text
  // outside a Text, which React Native rejects. Zero and an empty string thus leave out the row.
  return (
    <ShadowCard testID="schedule-course" onPress={open} style={styles.card}>
      <View style={styles.head}>
        <Text variant="heading" style={styles.name}>
          {name}
        </Text>
        {!!credits && (
          <Tag
            square
            bold
            variant="meta"
            label={`${credits} 学分`}
            tone={{ color: MARITIME.brassDeep, fill: goldA(0.18) }}
            style={styles.credits}
          />
        )}
      </View>
      {!!kind && (
        <Text variant="caption" tone="dim">
          {kind}
        </Text>
      )}
      {!!slots && (
        <Text variant="small" bold style={styles.slots}>
          ⏰ {slots}
        </Text>
      )}
      {!!teachers && (
        <Text variant="small" tone="soft" numberOfLines={1}>
          {teachers}
        </Text>
      )}
      {!!note && (
        <Text variant="caption" tone="dim">
          {note}
        </Text>
      )}
    </ShadowCard>
  )
}

/**
 * Credits can also be free text, so the tag is held to 40 percent of the row and the name takes
 * what remains.
 */
const styles = StyleSheet.create({
  card: { gap: 3 },
  head: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  name: { flex: 1 },
  credits: { maxWidth: "40%" },
  slots: { color: MARITIME.vermilion },
})
