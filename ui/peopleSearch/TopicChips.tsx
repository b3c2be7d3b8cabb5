import { useLocale } from "../texts/locale"
import { sideOf, type TextPair } from "../texts/pairs"
import { ChipStrip } from "./ChipStrip"
import { SearchChip } from "./SearchChip"

/** The first side is also what is searched for. */
export const SEARCH_TOPICS = [
  ["AI", "AI"],
  ["创业", "Entrepreneurship"],
  ["投资", "Investment"],
  ["咨询", "Consulting"],
  ["产品", "Product"],
] as const satisfies readonly TextPair[]

export function TopicChips({ text, onPick }: { text: string; onPick: (text: string) => void }) {
  const [language] = useLocale()
  return (
    <ChipStrip>
      {SEARCH_TOPICS.map((topic) => {
        const name = String(sideOf(topic, language))
        return (
          <SearchChip
            key={topic[0]}
            text={name}
            label={language === "en" ? `Search ${name}` : `搜索 ${name}`}
            isSelected={text.trim() === topic[0]}
            onPress={() => onPick(topic[0])}
          />
        )
      })}
    </ChipStrip>
  )
}
