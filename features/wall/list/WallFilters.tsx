/*
 * Two rows of choices that narrow the wall by topic and by kind. The filter lives with the caller:
 * a change sends up a full copy with one part replaced, so the other part survives. Choosing the
 * current kind again turns it into undefined, which lifts that filter.
 */
import { StyleSheet, View } from "react-native"
import { track } from "@/core/telemetry/track"
import { Choices } from "@/ui/Choices"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import type { WallFilter } from "../record/undertowPost"
import { KIND_CHOICES, TOPIC_CHOICES } from "../record/vocabulary"

/** From here on the chips wrap: a mouse can't drag a strip. */
const WIDE_WINDOW = 700

/**
 * Undefined stands for no restriction and is a choice like the others, so that it can be shown as
 * selected.
 */
const TOPICS = [{ value: undefined, label: "全部" }, ...TOPIC_CHOICES]
const KINDS = [{ value: undefined, label: "不限帖型" }, ...KIND_CHOICES]

type WallFiltersProps = {
  filter: WallFilter
  onChange: (filter: WallFilter) => void
}

export function WallFilters({ filter, onChange }: WallFiltersProps) {
  const look = useResponsiveWidth() >= WIDE_WINDOW ? "chips" : "strip"
  return (
    <View style={styles.filters}>
      <Choices
        look={look}
        label="话题"
        options={TOPICS}
        value={filter.topic}
        onChange={(topic) => {
          // Undefined is reported as "all", so that lifting the topic filter has a name of its
          // own.
          track("undertow_wall_filter", { topic: topic ?? "all" })
          onChange({ ...filter, topic })
        }}
      />
      <Choices
        look={look}
        label="类型"
        options={KINDS}
        value={filter.kind}
        onChange={(kind) => onChange({ ...filter, kind: kind === filter.kind ? undefined : kind })}
      />
    </View>
  )
}

const styles = StyleSheet.create({ filters: { gap: 8 } })
