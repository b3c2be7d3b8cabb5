/*
 * Shows three cards about the captain under a block heading, each with an icon, a number, a
 * coloured bar and its texts. The table's `name` builds the dictionary keys and also singles out
 * the card that opens with the list of traits.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { captainTexts } from "@/ui/texts/dictionary/captain"
import { useText } from "@/ui/texts/locale"
import { BlockHeading } from "./BlockHeading"
import { captainLooks } from "./captainLooks"
import { IconSlot } from "./IconSlot"

/**
 * A `name` needs three texts: "origin" reads "captain.originLabel", "captain.originTitle" and
 * "captain.originBody". Renaming "personality" would also take the traits off its card, as the
 * body compares against that name.
 */
const FACETS = [
  { no: "01", icon: "源", tone: MARITIME.brassDeep, name: "origin" },
  { no: "02", icon: "记", tone: MARITIME.red, name: "personality" },
  { no: "03", icon: "航", tone: MARITIME.purple, name: "duty" },
] as const

const TRAITS = ["captain.tagLoyal", "captain.tagMemory", "captain.tagAwoo", "captain.tagFive"] as const

/** Where the captain comes from, what he is like, and what he is there for. */
export function Facets() {
  const t = useText(captainTexts)
  // Joined here without an end mark; the card adds the "。" before its own body text follows.
  const traits = TRAITS.map((key) => t(key)).join(" · ")
  return (
    <>
      <BlockHeading
        eyebrow={t("captain.facetsEyebrow")}
        title={t("captain.facetsTitle")}
        aside={t("captain.facetsAside")}
      />
      <View style={captainLooks.cards}>
        {FACETS.map(({ no, icon, tone, name }) => (
          <PaperPanel
            key={no}
            textureOpacity={0.07}
            style={[captainLooks.card, styles.card]}
            contentStyle={styles.content}
          >
            <View style={[captainLooks.between, styles.head]}>
              <IconSlot icon={icon} tone={tone} size={58} />
              <Text variant="meta" tone="dim">
                {no}
              </Text>
            </View>
            <View style={[captainLooks.bar, { backgroundColor: tone }]} />
            <Text variant="kicker" bold style={[captainLooks.eyebrow, { color: tone }]}>
              {t(`captain.${name}Label`)}
            </Text>
            <Text variant="title" style={captainLooks.cardTitle}>
              {t(`captain.${name}Title`)}
            </Text>
            <Text variant="body" tone="dim" style={captainLooks.cardBody}>
              {name === "personality" && `${traits}。`}
              {t(`captain.${name}Body`)}
            </Text>
          </PaperPanel>
        ))}
      </View>
    </>
  )
}

/**
 * Three cards share a line from 3 × 360 + 2 × 14 = 1108 on, and two from 734 on. A card alone on
 * its line may shrink, but not below 280.
 */
const styles = StyleSheet.create({
  card: { flexBasis: 360, minWidth: 280, minHeight: 250 },
  content: { gap: 8, padding: 20 },
  head: { alignItems: "flex-start", marginBottom: 6 },
})
