/*
 * Shows a panel in which a captain comments on a result. The test id and the persona's key pick
 * the captain, whose title, line and picture fill the panel, and the persona's rarity picks the
 * note that ends the caption.
 */
import { Image, StyleSheet, View } from "react-native"
import { captainTitleFor, captainVariantFor } from "@/features/posters/captainVariants"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { BrandBands } from "../parts/BrandBands"
import { type Persona, resultKeyOf } from "../scoring/persona"
import { captainNote } from "./resultTexts"

export function CaptainLog({ testId, persona }: { testId: string; persona: Persona }) {
  // Chosen by the result's key, while RunnerProgress passes the test's label, so the captain may
  // change between the questions and the result.
  const captain = captainVariantFor(testId, resultKeyOf(persona))
  return (
    <View style={styles.panel}>
      <BrandBands />
      <View style={styles.words}>
        <Text variant="kicker" tone="brass">
          CAPTAIN LOG
        </Text>
        <Text variant="heading">{captainTitleFor(captain, persona.title)}</Text>
        <Text variant="caption" tone="dim">
          {captain.line} · {captainNote(persona.rarity)}
        </Text>
      </View>
      <Image aria-hidden source={captain.asset} style={styles.portrait} />
    </View>
  )
}

/**
 * Clipping keeps whatever the bands draw inside the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    padding: 14,
    paddingLeft: 20,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
    overflow: "hidden",
  },
  words: { flex: 1, gap: 3 },
  portrait: { width: 58, height: 58, borderRadius: 29, backgroundColor: MARITIME.paperDeep },
})
