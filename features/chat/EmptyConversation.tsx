/*
 * Centres one opening line in an empty chat, drawn at random from the keys that fit the portrait.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { COLUMN } from "./column"
import { emptyLineKeys } from "./suggestions"

/** The captain's first words: one line drawn for each stay, from the set that fits the member. */
export function EmptyConversation({ portrait }: { portrait: PortraitPct | undefined }) {
  const t = useText()
  // The random number is kept rather than the key, so the line holds still across renders, yet a
  // portrait that arrives later can still choose from its own set.
  const [draw] = useState(Math.random)
  const keys = emptyLineKeys(portrait)
  // `draw` is at least 0 and below 1, so the index stays in range: 0.7 with 4 keys gives 2. An
  // empty set gives undefined, hence the check on `key`.
  const key = keys[Math.floor(draw * keys.length)]
  return <View style={[COLUMN, styles.page]}>{key && <Text style={styles.line}>{t(key)}</Text>}</View>
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", padding: 32 },
  line: {
    fontFamily: FONT.serif,
    fontSize: 20,
    lineHeight: 34,
    textAlign: "center",
    color: MARITIME.inkSoft,
  },
})
