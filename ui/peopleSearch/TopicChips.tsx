/*
 * Offers a scrolling row of ready topics that fill the search text when pressed. Nothing is
 * stored: a chip is selected when the text equals its topic.
 */
import { StyleSheet } from "react-native"
import { Chip } from "../Chip"
import { ChipRow } from "../ChipRow"
import { useLocale, useOwnTexts } from "../texts/locale"
import { sideOf, type TextPair } from "../texts/pairs"

const TEXTS = { search: [(topic: string) => `搜索 ${topic}`, (topic: string) => `Search ${topic}`] } as const

/** The first side is also what is searched for. */
export const SEARCH_TOPICS = [
  ["AI", "AI"],
  ["创业", "Entrepreneurship"],
  ["投资", "Investment"],
  ["咨询", "Consulting"],
  ["产品", "Product"],
] as const satisfies readonly TextPair[]

export function TopicChips({ text, onPick }: { text: string; onPick: (text: string) => void }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  return (
    <ChipRow scrolls inset={0} style={styles.chips}>
      {SEARCH_TOPICS.map((topic) => {
        // For display and the spoken description alone. What is picked and compared is the first
        // side, whatever the language: pressing "Investment" puts 投资 into the search, and typing
        // "Investment" by hand selects no chip.
        const name = String(sideOf(topic, language))
        return (
          <Chip
            key={topic[0]}
            label={name}
            description={t.search(name)}
            selected={text.trim() === topic[0]}
            onPress={() => onPick(topic[0])}
          />
        )
      })}
    </ChipRow>
  )
}

const styles = StyleSheet.create({ chips: { paddingHorizontal: 16, paddingTop: 8 } })
