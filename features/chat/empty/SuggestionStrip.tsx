/*
 * Offers the first questions for the member's portrait as a row of chips that scrolls sideways. A
 * tap hands on the chip's label as the question, in the words the member has just read, together
 * with the kind of card that belongs to it.
 */
import { StyleSheet } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import type { AskText } from "@/shell/handOffs"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Column } from "@/ui/Column"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { firstQuestions } from "./suggestions"

type Props = { portrait: PortraitPct | undefined; onPick: AskText }

/** First questions for an empty conversation. */
export function SuggestionStrip({ portrait, onPick }: Props) {
  const t = useText()
  return (
    <Column style={styles.strip}>
      <ChipRow scrolls style={styles.chips}>
        <Text variant="kicker" tone="brass" style={styles.mark}>
          RED AVUV
        </Text>
        {firstQuestions(portrait).map(({ key, card }) => (
          <Chip key={key} label={t(key)} onPress={() => onPick(t(key), { card })} />
        ))}
      </ChipRow>
    </Column>
  )
}

/**
 * Chips stretch to the row's height of at least 44, while the mark centres itself.
 */
const styles = StyleSheet.create({
  strip: { paddingVertical: 8 },
  chips: { alignItems: "stretch", minHeight: 44 },
  mark: { alignSelf: "center" },
})
