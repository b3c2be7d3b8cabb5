/*
 * Fills the place of an empty activity list and offers two ways on: a question to the Captain,
 * already worded and tied to a meetup card, or the channel page.
 */
import { StyleSheet, View } from "react-native"
import { askCaptain } from "@/shell/askCaptain"
import { BUTTON_LOOKS, Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useOwnTexts, useText } from "@/ui/texts/locale"

/**
 * `seed` is no label: it is handed to the Captain as the opening words, so it is written in the
 * reader's voice and language.
 */
const TEXTS = {
  organize: ["让船长帮你攒一个局 →", "Ask Captain to organize one →"],
  seed: [
    "这两周没什么活动，帮我攒一个局",
    "There are few activities in the next two weeks. Help me organize a meetup.",
  ],
  openSea: ["去公海频道看别人在抛什么 →", "See what people are asking in Open Sea →"],
} as const

/**
 * The spread is shallow, so `text` replaces that of the link look altogether. Any other text style
 * set there is dropped, and only the colour remains.
 */
const linkIn = (color: string) => ({ ...BUTTON_LOOKS.link, text: { color } })

export function EmptyCatalog() {
  const t = useOwnTexts(TEXTS)
  const text = useText(activitiesTexts)
  return (
    <EmptyState title={`${text("tabs.activities.empty_l1")}\n${text("tabs.activities.empty_l2")}`}>
      <Text variant="meta" tone="dim" style={styles.origin}>
        {text("tabs.activities.empty_attrib")}
      </Text>
      <View>
        <Button
          look={linkIn(MARITIME.red)}
          label={t.organize}
          onPress={() => askCaptain(t.seed, { card: "meetup" })}
        />
        <Button look={linkIn(MARITIME.purple)} label={t.openSea} onPress={() => openPage("/channel")} />
      </View>
    </EmptyState>
  )
}

const styles = StyleSheet.create({ origin: { textTransform: "uppercase" } })
