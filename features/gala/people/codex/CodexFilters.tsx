import { StyleSheet } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { useText } from "@/ui/texts/locale"
import { ClassDot } from "../../look/ClassDot"
import { GalaCopy } from "../../look/GalaCopy"
import { LINE, ZUR_BLUE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { CLASS_ORDER } from "../../records/classes"
import type { GalaTicket } from "../../records/wall"
import { type CodexFilter, galaTopicClusters } from "../../rules/codex"
import { galaMottoText } from "../../ticket/mottos"
import { codexTable } from "./codexTexts"

const TOPICS_OFFERED = 2

type CodexFiltersProps = {
  roster: readonly GalaTicket[]
  myMotto?: string
  chosen: CodexFilter
  onChoose: (filter: CodexFilter) => void
}

export function CodexFilters({ roster, myMotto, chosen, onChoose }: CodexFiltersProps) {
  const t = useText(codexTable)
  const topics = galaTopicClusters(roster).slice(0, TOPICS_OFFERED)
  const motto = galaMottoText(myMotto)
  const chips: (CodexFilter & { label: string })[] = [
    { kind: "all", label: t("gala.codex.filterAll") },
    { kind: "carded", label: t("gala.codex.filterCarded") },
    ...CLASS_ORDER.map((value) => ({ kind: "class" as const, value, label: value })),
    { kind: "lit", label: t("gala.codex.filterLit") },
    ...topics.map(({ topic, count }) => ({
      kind: "topic" as const,
      value: topic,
      label: `${topic} · ${count}`,
    })),
    ...(motto ? [{ kind: "motto" as const, value: motto, label: t("gala.codex.filterMotto") }] : []),
  ]
  return (
    <Wrap style={styles.chips}>
      {chips.map(({ kind, value, label }) => {
        const isChosen = kind === chosen.kind && value === chosen.value
        return (
          <Pressable
            key={`${kind} ${value}`}
            aria-label={t("gala.codex.filterA11y", { label })}
            aria-pressed={isChosen}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => onChoose({ kind, value })}
          >
            {kind === "class" && <ClassDot of={{ classLabel: value }} size={8} />}
            <GalaCopy variant="caption" tone={isChosen ? "onBlue" : "dim"} bold={isChosen}>
              {label}
            </GalaCopy>
          </Pressable>
        )
      })}
    </Wrap>
  )
}

const styles = StyleSheet.create({
  chips: { gap: 6 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 13,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 999,
  },
  chosen: { borderColor: ZUR_BLUE, backgroundColor: ZUR_BLUE },
})
