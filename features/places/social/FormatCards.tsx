/*
 * Shows the formats of a social guide as a grid of cards that act as one radio group. The choice
 * belongs to the caller: a press only reports the format, and the card changes its look when
 * `chosen` comes back changed.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { ChipRow } from "@/ui/ChipRow"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { GuideEyebrow } from "../guide/GuideHeading"
import { GuideCardGrid, GuidePanel } from "../guide/GuidePanel"
import { useGuide } from "../guide/useGuide"
import type { SocialPartnerFormat } from "./socialTables"

/**
 * `chosen` must be one of the objects in `formats`, because cards are compared with it by
 * identity. An equal copy would leave every card unchecked.
 */
type FormatCardsProps = {
  formats: readonly SocialPartnerFormat[]
  chosen: SocialPartnerFormat
  onChoose: (format: SocialPartnerFormat) => void
}

export function FormatCards({ formats, chosen, onChoose }: FormatCardsProps) {
  const { accent } = useGuide()
  return (
    <View role="radiogroup" aria-label="先选这次具体要做什么">
      <GuideCardGrid>
        {formats.map((format, index) => (
          <Pressable
            key={format.id}
            role="radio"
            aria-label={`选择${format.title}`}
            aria-checked={format === chosen}
            onPress={() => onChoose(format)}
            style={styles.cell}
          >
            <GuidePanel style={[styles.card, format === chosen && [styles.chosen, { borderColor: accent }]]}>
              <View style={styles.head}>
                <GuideEyebrow>
                  {twoDigits(index + 1)} · {format.eyebrow}
                </GuideEyebrow>
                {format === chosen && <GuideEyebrow>已选 ✓</GuideEyebrow>}
              </View>
              <Text variant="title">{format.title}</Text>
              <Text variant="small" tone="soft">
                {format.summary}
              </Text>
              <ChipRow>
                <Tag tone="brass" label={format.detail} />
                <Tag tone="brass" label={format.duration} />
              </ChipRow>
            </GuidePanel>
          </Pressable>
        ))}
      </GuideCardGrid>
    </View>
  )
}

/**
 * `cell` stretches the pressable and `card` the panel inside it, so that the panel fills the
 * height of its cell. `chosen` stands after `card` in the style list and wins where both set a
 * value; its border colour is added at the card because it depends on the campus.
 */
const styles = StyleSheet.create({
  cell: { flexGrow: 1 },
  card: { flexGrow: 1, gap: 6 },
  chosen: { padding: 15, borderWidth: 2, backgroundColor: MARITIME.notice },
  head: { flexDirection: "row", justifyContent: "space-between" },
})
