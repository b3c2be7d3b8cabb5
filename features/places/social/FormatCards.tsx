import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { ChipRow } from "@/ui/ChipRow"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { Eyebrow } from "../guide/GuideHeading"
import { CardGrid, GuidePanel } from "../guide/GuidePanel"
import { Tag } from "../guide/Tag"
import { useGuide } from "../guide/useGuide"
import type { SocialPartnerFormat } from "./socialTables"

type FormatCardsProps = {
  formats: readonly SocialPartnerFormat[]
  chosen: SocialPartnerFormat
  onChoose: (format: SocialPartnerFormat) => void
}

export function FormatCards({ formats, chosen, onChoose }: FormatCardsProps) {
  const { accent } = useGuide()
  return (
    <View role="radiogroup" aria-label="先选这次具体要做什么">
      <CardGrid>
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
                <Eyebrow>
                  {twoDigits(index + 1)} · {format.eyebrow}
                </Eyebrow>
                {format === chosen && <Eyebrow>已选 ✓</Eyebrow>}
              </View>
              <Text variant="title">{format.title}</Text>
              <Text variant="small" tone="soft">
                {format.summary}
              </Text>
              <ChipRow>
                <Tag>{format.detail}</Tag>
                <Tag>{format.duration}</Tag>
              </ChipRow>
            </GuidePanel>
          </Pressable>
        ))}
      </CardGrid>
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { flexGrow: 1 },
  card: { flexGrow: 1, gap: 6 },
  chosen: { padding: 15, borderWidth: 2, backgroundColor: MARITIME.notice },
  head: { flexDirection: "row", justifyContent: "space-between" },
})
