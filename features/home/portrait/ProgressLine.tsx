/*
 * Shows how complete the profile is, how far the next stage lies, and either steps to take or a
 * hint. Stage and completion are worked out once on each render and feed both the display and the
 * request sent on a press, so the assistant is told the same figures that the member sees.
 */
import { StyleSheet, View } from "react-native"
import { currentPortraitStage } from "@/core/progression/stages"
import type { UserKind } from "@/core/queries/portraitPct"
import { haptics } from "@/platform/haptics"
import { askAboutOwnCard } from "@/shell/askAboutOwnCard"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { completionOf, todosOf } from "@/ui/portraitCompletion"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { Text } from "@/ui/Text"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import type { Standing } from "../standing/useStanding"
import { continueRequest } from "./continueRequest"
import { getMilestoneKey } from "./milestones"

const TEXTS = {
  goOn: [
    (pct: number) => `画像完成度 ${pct}% · 继续完善`,
    (pct: number) => `Profile ${pct}% complete · Continue`,
  ],
} as const

/**
 * 29 is red, 30 and 69 are brass, 70 is purple.
 */
function barColor(pct: number): string {
  if (pct < 30) return MARITIME.red
  return pct < 70 ? MARITIME.brass : MARITIME.purple
}

type ProgressLineProps = {
  pct: number
  /**
   * With null the hint comes from the general milestones.
   */
  kind: UserKind | null
  standing: Standing
}

/** The bar, the next stage, and what would bring it nearer. */
export function ProgressLine({ pct, kind, standing: { profile, readiness } }: ProgressLineProps) {
  const t = useText()
  const label = useOwnTexts(TEXTS).goOn(pct)
  // With 60 needed and 50 reached, the text below names a gap of 10. Without a figure for the
  // stage that text is left out; the double negation there matters, as a bare 0 outside a text
  // element would break the render in React Native.
  const stage = currentPortraitStage(isSelfDiscoverable(profile), pct)
  // Without a profile there is no completion, hence no chips, and the press sends the general
  // request.
  const completion = profile && completionOf(profile, readiness.doneIds.length)
  const todos = completion ? todosOf(completion) : []
  // The hint only fills the place of missing steps, so it needs an empty list: everything done, or
  // no profile to judge. At 35 with no kind it is the general hint for below 40.
  const hint = todos.length === 0 && getMilestoneKey(pct, kind)
  return (
    <View style={styles.block}>
      <Pressable
        aria-label={label}
        onPress={() => {
          haptics.selectionTick()
          // Gets the completion itself rather than the shortened steps, so the request can name
          // fields that have no chip here.
          askAboutOwnCard(continueRequest(pct, stage, completion))
        }}
        style={styles.line}
      >
        <Text variant="kicker" tone="brass">
          PORTRAIT
        </Text>
        <View aria-hidden style={styles.bar}>
          <ProgressBar label={label} percent={pct} color={barColor(pct)} />
        </View>
        <Text variant="heading">{pct}%</Text>
      </Pressable>
      {!!stage?.pctNeeded && (
        <Text variant="small" tone="soft" style={styles.below}>
          {t("tabs.chat.portrait_next_milestone", { gap: stage.pctNeeded - pct, label: stage.label })}
        </Text>
      )}
      {todos.length > 0 && (
        <ChipRow style={styles.below}>
          {todos.map((todo) => (
            <Chip key={todo.label} label={t(todo.label, todo.values)} onPress={() => openPage(todo.goto)} />
          ))}
        </ChipRow>
      )}
      {hint && (
        <Text variant="caption" tone="dim" style={styles.below}>
          {t(hint)}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.veil,
  },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  bar: { flex: 1 },
  below: { marginBottom: 10 },
})
