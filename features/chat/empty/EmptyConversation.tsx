import { useState } from "react"
import { StyleSheet } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { Column } from "@/ui/Column"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { emptyLineKeys } from "./suggestions"

/** The captain's first words: one line drawn for each stay, from the set that fits the member. */
export function EmptyConversation({ portrait }: { portrait: PortraitPct | undefined }) {
  const t = useText()
  const [draw] = useState(Math.random)
  const keys = emptyLineKeys(portrait)
  const key = keys[Math.floor(draw * keys.length)]
  return (
    <Column style={styles.page}>
      {key && (
        <Text variant="title" tone="soft" centered style={styles.line}>
          {t(key)}
        </Text>
      )}
    </Column>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 32 },
  line: { lineHeight: 34, fontWeight: "400" },
})
