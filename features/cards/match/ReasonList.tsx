import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useMatchTexts } from "./matchTexts"
import type { Person } from "./people"

const KINDS = ["hit", "complement", "behavior", "context"] as const

/** Why this person: the service's reasons, or the one that their record speaks for. */
export function ReasonList({ person }: { person: Person }) {
  const t = useMatchTexts()
  const kindColumn = { width: 62 * useTextRatio() }
  const { reasons, role, company } = person
  if (reasons.length === 0) {
    return <Text style={styles.quote}>{role && company ? t.rareView(company, role) : t.overlap}</Text>
  }
  return (
    <View style={styles.list}>
      <Text style={styles.caption}>{t.why}</Text>
      {reasons.map(({ kind, text }, index) => {
        const isDeed = kind === "behavior"
        return (
          <View key={index} style={styles.reason}>
            <Text style={[styles.kind, kindColumn, isDeed && styles.deed]}>
              {t.reasons[KINDS.find((known) => known === kind) ?? "other"]}
            </Text>
            <Text style={styles.text}>{isDeed ? t.lately + text : text}</Text>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  quote: { fontFamily: FONT.serif, fontSize: 14, lineHeight: 23, color: MARITIME.inkSoft },
  list: { gap: 5 },
  caption: { fontFamily: FONT.mono, fontSize: 10, letterSpacing: 1.2, color: MARITIME.brassDeep },
  reason: { flexDirection: "row", gap: 10 },
  kind: { fontSize: 11.5, lineHeight: 20, color: MARITIME.dim },
  deed: { color: MARITIME.brassDeep, fontWeight: "700" },
  text: { flex: 1, fontSize: 13.5, lineHeight: 20, color: MARITIME.ink },
})
