/*
 * Lays out the companion guides as a wrapping row of cards, each opening its own page. Eyebrow,
 * picture and route come from one table and the words from another; the key of a guide joins the
 * two, so both tables must use the same keys.
 */
import { StyleSheet, View } from "react-native"
import { haptics } from "@/platform/haptics"
import { openPage } from "@/ui/navigation"
import { SectionHeader } from "@/ui/sections/SectionHeader"
import { useOwnTexts } from "@/ui/texts/locale"
import { CompanionGuideCard } from "./CompanionGuideCard"
import { COMPANION_GUIDE_TEXTS, COMPANION_GUIDES } from "./companionGuides"

/**
 * With the guide texts nested here, one call of useOwnTexts resolves the heading and the words of
 * every card.
 */
const TEXTS = { title: ["约一个搭子", "Find a companion"], guides: COMPANION_GUIDE_TEXTS } as const

/**
 * Key and route are taken out before the rest is spread, because the card has no such props: the
 * route is used in the press handler alone.
 */
export function FindCompanionSection({ wide }: { wide: boolean }) {
  const t = useOwnTexts(TEXTS)
  return (
    <View>
      <SectionHeader num="04" title={t.title} />
      <View style={styles.cards}>
        {COMPANION_GUIDES.map(({ key, route, ...card }) => (
          <CompanionGuideCard
            key={key}
            {...card}
            {...t.guides[key]}
            wide={wide}
            onPress={() => {
              haptics.selectionTick()
              openPage(route)
            }}
          />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cards: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
})
