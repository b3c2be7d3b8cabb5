import { StyleSheet } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Column } from "@/ui/Column"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { suggestionKeys } from "./suggestions"

type Props = { portrait: PortraitPct | undefined; onPick: (text: string) => void }

/** First questions for an empty conversation. */
export function SuggestionStrip({ portrait, onPick }: Props) {
  const t = useText()
  return (
    <Column style={styles.strip}>
      <ChipRow scrolls style={styles.chips}>
        <Text variant="kicker" tone="brass" style={styles.mark}>
          RED AVUV
        </Text>
        {suggestionKeys(portrait).map((key) => (
          <Chip key={key} label={t(key)} onPress={() => onPick(t(key))} />
        ))}
      </ChipRow>
    </Column>
  )
}

const styles = StyleSheet.create({
  strip: { paddingVertical: 8 },
  chips: { alignItems: "stretch", minHeight: 44 },
  mark: { alignSelf: "center" },
})
