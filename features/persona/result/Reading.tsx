/*
 * Lays out a result's texts on one paper panel: the interpretation, a blind spot, a matching
 * persona, a quote and a row of tags. The interpretation comes from readingOf, which has its own
 * wording for a persona without a description. An empty quote gives way to the brand tagline in
 * the same manner.
 */
import { StyleSheet, View } from "react-native"
import { PROFILE_POSTER_RARITY_ACCENT } from "@/features/posters/profilePosterLayout"
import { socialTierLabel } from "@/features/posters/rarityTiers"
import { BRAND_TAGLINE } from "@/shell/links/brand"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { outlinedTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { personaAccentInk } from "../parts/personaAccentInk"
import { testSerialForDim } from "../personaTests"
import type { PersonaResult, PersonaTest } from "../scoring/persona"
import { readingOf } from "./resultTexts"

/** What the result says about the member. */
export function Reading({ test, result }: { test: PersonaTest; result: PersonaResult }) {
  const { persona, tags } = result
  // Two colours come from one accent: personaAccentInk derives that of the small heading and the
  // quotation marks, while the accent itself, at an alpha of 0.1, tints the box behind the blind
  // spot.
  const inAccent = { color: personaAccentInk(persona.accent) }
  // The labels double as React keys, so a repeated tag has to be dropped. The cut comes before the
  // Set: tags A, A, B give just A, and B doesn't move up.
  const facts = [
    socialTierLabel(persona.rarity),
    `No.${testSerialForDim(test.id)}`,
    ...new Set(tags.slice(0, 2)),
  ]
  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <Text variant="kicker" tone="brass">
        CARD INTERPRETATION · 卡片解读
      </Text>
      <Text variant="reading">{readingOf(test, result)}</Text>
      <View style={[styles.aside, { backgroundColor: withAlpha(persona.accent, 0.1) }]}>
        <Text variant="small" bold style={inAccent}>
          盲区提醒
        </Text>
        <Text variant="body">{persona.blindspot}</Text>
      </View>
      <View style={styles.aside}>
        <Text variant="small" tone="brass" bold>
          同频搭档
        </Text>
        <Text variant="body">{persona.matchWith}</Text>
      </View>
      <Text variant="heading" centered style={styles.quote}>
        <Text style={inAccent}>“</Text>
        {persona.quote || BRAND_TAGLINE}
        <Text style={inAccent}>”</Text>
      </Text>
      <View style={styles.facts}>
        <Tag bold label={`${persona.rarity}% 同款`} tone={outlinedTag(PROFILE_POSTER_RARITY_ACCENT)} />
        {facts.map((fact) => (
          <Tag key={fact} label={fact} />
        ))}
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 10, padding: 18 },
  aside: { gap: 2, padding: 12, borderRadius: 6, backgroundColor: MARITIME.paper },
  quote: { paddingVertical: 6 },
  facts: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 6 },
})
