/*
 * Asks the member whether a course they read about belongs in their history, with one button to
 * accept and one to dismiss. Both answers go to the caller, which removes the card by no longer
 * listing the suggestion. From a width of 1320 the question and the buttons share a line; below
 * that they are stacked.
 */
import { StyleSheet, View } from "react-native"
import { VEXO_BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { EdgedCard } from "./EdgedCard"
import { useHistoryLayout } from "./useHistoryLayout"

/**
 * isAccepting comes from a write shared by all the cards, so it can be true here while another
 * suggestion is being accepted. Dismissing stays possible meanwhile.
 */
type SuggestionCardProps = { name: string; isAccepting: boolean; onAccept: () => void; onDismiss: () => void }

export function SuggestionCard({ name, isAccepting, onAccept, onDismiss }: SuggestionCardProps) {
  const { isInline } = useHistoryLayout()
  return (
    <EdgedCard accent={MARITIME.purple} style={[styles.card, isInline && styles.line]}>
      <View style={styles.words}>
        <Text variant="kicker" style={styles.eyebrow}>
          来自 {VEXO_BRAND} · 待确认
        </Text>
        <Text variant="body">你在zovi读过《{name}》——加入履历？</Text>
      </View>
      <View style={styles.buttons}>
        <Button
          size="small"
          label={isAccepting ? "加入中…" : "加入"}
          description="加入履历"
          disabled={isAccepting}
          onPress={onAccept}
          style={styles.button}
        />
        <Button
          look="quiet"
          size="small"
          label="忽略"
          description="忽略这条建议"
          onPress={onDismiss}
          style={styles.button}
        />
      </View>
    </EdgedCard>
  )
}

/**
 * The faint purple replaces the ground that EdgedCard sets, because a style passed in wins there;
 * this tells suggestions from saved records.
 */
const styles = StyleSheet.create({
  card: { gap: 10, backgroundColor: withAlpha(MARITIME.purple, 0.03) },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  words: { flexShrink: 1, gap: 4 },
  eyebrow: { color: MARITIME.purple },
  buttons: { flexDirection: "row", gap: 8 },
  button: { minWidth: 80 },
})
