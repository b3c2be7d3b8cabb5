/*
 * Explains a suggested person in one of two ways, depending on whether the service sent reasons.
 * With reasons it draws a row for each, a kind label beside the text; with none it falls back to a
 * single sentence built from the person's role and company, or a general one if either is missing.
 */
import { StyleSheet, View } from "react-native"
import type { Person } from "@/core/chat/suggestedPeople"
import { FONT } from "@/ui/fonts"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useOwnTexts } from "@/ui/texts/locale"
import { MATCH_TEXTS } from "./matchTexts"

/**
 * A kind outside this list finds no match below and gets the "other" label, so a new kind from the
 * service still shows its text.
 */
const KINDS = ["hit", "complement", "behavior", "context"] as const

/** Why this person: the service's reasons, or the one that their record speaks for. */
export function ReasonList({ person }: { person: Person }) {
  const t = useOwnTexts(MATCH_TEXTS)
  // The label column grows with the text size, which keeps the texts beside it aligned: at a ratio
  // of 1.5 it is 99 wide instead of 66.
  const kindColumn = { width: 66 * useTextRatio() }
  const { reasons, role, company } = person
  if (reasons.length === 0) {
    return (
      <Text variant="body" tone="soft" style={styles.quote}>
        {role && company ? t.rareView(company, role) : t.overlap}
      </Text>
    )
  }
  return (
    <View style={styles.list}>
      <Text variant="kicker" tone="brass">
        {t.why}
      </Text>
      {reasons.map(({ kind, text }, index) => {
        const isDeed = kind === "behavior"
        return (
          <View key={index} style={styles.reason}>
            <Text variant="caption" tone={isDeed ? "brass" : "dim"} bold={isDeed} style={kindColumn}>
              {t.reasons[KINDS.find((known) => known === kind) ?? "other"]}
            </Text>
            <Text variant="small" style={styles.text}>
              {isDeed ? t.lately + text : text}
            </Text>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  quote: { fontFamily: FONT.serif },
  list: { gap: 5 },
  reason: { flexDirection: "row", alignItems: "baseline", gap: 6 },
  text: { flex: 1 },
})
