/*
 * Shows the wall's heading and the boxes that choose which cards it holds. The mode itself lives
 * with the caller: a choice goes out through `onChange` and comes back as `mode`.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { Choices } from "@/ui/Choices"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { TOTAL_TESTS } from "../personaTests"
import { type AtlasCard, cardsInMode } from "./atlasRows"
import { ATLAS_MODES, type AtlasMode } from "./atlasTables"

/**
 * The order of the keys in `ATLAS_MODES` is the order of the boxes.
 */
const MODES = Object.keys(ATLAS_MODES) as AtlasMode[]

type ModePanelProps = { cards: readonly AtlasCard[]; mode: AtlasMode; onChange: (mode: AtlasMode) => void }

/** The wall's title and its filter. */
export function ModePanel({ cards, mode, onChange }: ModePanelProps) {
  // With enlarged text the labels need wider boxes, so they stand two to a line.
  const isEnlarged = useTextRatio() > 1
  // Each count is taken from the full set of cards, not the rows on show, so a box tells how many
  // cards its mode has before it is chosen.
  const options = MODES.map((value) => ({
    value,
    label: `${ATLAS_MODES[value].label}\n${twoDigits(cardsInMode(cards, value).length)}`,
    testID: `atlas-mode-${value}`,
  }))
  return (
    <View testID="profile-atlas-wall" style={styles.panel}>
      <Text variant="kicker" tone="brass">
        PROFILE ATLAS
      </Text>
      <Text role="heading" variant="title">
        我的 {TOTAL_TESTS} 张人格卡册
      </Text>
      <Text variant="caption" tone="dim">
        卡墙按需加载获批原图；打开结果后仍生成 688 × 1096 高清分享图。
      </Text>
      <Choices
        look="boxes"
        label="筛选卡片"
        twoToALine={isEnlarged}
        options={options}
        value={mode}
        onChange={onChange}
        style={styles.modes}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    gap: 2,
    padding: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.veil,
  },
  modes: { marginTop: 10 },
})
