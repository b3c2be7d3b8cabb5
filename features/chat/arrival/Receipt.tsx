/*
 * Lays out the card that the arrival receipts share: a coloured eyebrow, a title, a body and one
 * action. The callers supply finished wording, the accent colour and the press handler, and
 * nothing is kept here between renders. The place of the action decides whether title and body sit
 * in the row beside it or below that row.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * Both spoken texts are accessibility labels: the outer one names the whole card, the one in
 * action names the pill, whose visible label may be shorter.
 */
type ReceiptProps = {
  accent: string
  spoken: string
  eyebrow: string
  title: string
  body: string
  action: { role: "link" | "button"; label: string; spoken: string; onPress: () => void }
  actionBeside?: "eyebrow" | "text"
}

/** Where the member came from, what they brought along, and the one way back. */
export function Receipt({
  accent,
  spoken,
  eyebrow,
  title,
  body,
  action,
  actionBeside = "text",
}: ReceiptProps) {
  // Beside the eyebrow, the pill shares its row with that one line, and the words follow across
  // the full width. Otherwise eyebrow and words form one column next to the pill.
  const isInHead = actionBeside === "eyebrow"
  const head = (
    <Text variant={isInHead ? "caption" : "kicker"} bold style={{ color: accent }}>
      {eyebrow}
    </Text>
  )
  const words = (
    <>
      <Text variant="heading" style={styles.title}>
        {title}
      </Text>
      <Text variant="small" tone="dim">
        {body}
      </Text>
    </>
  )
  return (
    <View
      accessible
      role="group"
      aria-label={spoken}
      style={[styles.card, { borderColor: withAlpha(accent, 0.3), borderLeftColor: accent }]}
    >
      <View style={styles.row}>
        <View style={[styles.column, !isInHead && styles.textColumn]}>
          {head}
          {!isInHead && words}
        </View>
        <Pressable
          role={action.role}
          aria-label={action.spoken}
          onPress={action.onPress}
          style={[styles.pill, { borderColor: accent, backgroundColor: withAlpha(accent, 0.06) }]}
        >
          <Text variant="caption" bold style={{ color: accent }}>
            {action.label}
          </Text>
        </Pressable>
      </View>
      {isInHead && words}
    </View>
  )
}

/**
 * The text column starts from a basis of 260, and the row may wrap, so on a narrow card the pill
 * moves below the words instead of squeezing them.
 */
const styles = StyleSheet.create({
  card: {
    gap: 4,
    padding: 14,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: 10,
    backgroundColor: MARITIME.notice,
  },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  column: { flexGrow: 1, flexShrink: 1, gap: 4 },
  textColumn: { flexBasis: 260 },
  title: { fontWeight: "900" },
  pill: { justifyContent: "center", paddingHorizontal: 14, borderWidth: 1, borderRadius: 20 },
})
