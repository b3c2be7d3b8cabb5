/*
 * Draws a bordered row with a blank miniature poster on the left and, on the right, the
 * explanation with a single button. A shelf uses it both for a failed read and for an empty
 * archive; only the texts and the action differ. The failure texts are Chinese and English pairs:
 * a shelf spreads them into its own text table, adds a title and description, and resolves the
 * table before passing the strings on.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { PillButton } from "./PillButton"

/** What the card of every archive that failed to load says besides its own title and description. */
export const LOAD_FAILED_TEXTS = {
  statusLabel: ["读取失败 · 可重试", "Load failed · retry"],
  stateLabel: ["读取失败 · RETRY", "LOAD FAILED · RETRY"],
  actionLabel: ["重新读取", "Retry"],
} as const

type ArchiveStarterCardProps = {
  /** With `mark` and `stateLabel`, on the blank miniature. */
  eyebrow: string
  /**
   * A single sign such as "?" or "⚑"; at font size 28 there is little room for more.
   */
  mark: string
  /**
   * Seen only on the miniature, which is hidden from screen readers, so whatever it says must also
   * be clear from `statusLabel`.
   */
  stateLabel: string
  statusLabel: string
  title: string
  description: string
  actionLabel: string
  /**
   * Reads the archive again after a failure, or leads to where the first card is made when the
   * archive is empty.
   */
  onAction: () => void
  /**
   * Colours the mark, the status line and the button, which ties the card to its shelf.
   */
  accent: string
}

/** Stands where an archive has nothing to show: it says why, and leads to where the first card is made. */
export function ArchiveStarterCard(props: ArchiveStarterCardProps) {
  const { eyebrow, mark, stateLabel, statusLabel, title, description, actionLabel, onAction, accent } = props
  return (
    <View style={styles.card}>
      <View aria-hidden style={styles.miniature}>
        <Text allowFontScaling={false} tone="brass" style={styles.tiny}>
          {eyebrow}
        </Text>
        <Text allowFontScaling={false} style={[styles.mark, { color: accent }]}>
          {mark}
        </Text>
        <Text allowFontScaling={false} tone="dim" style={[styles.tiny, styles.state]}>
          {stateLabel}
        </Text>
      </View>
      <View style={styles.words}>
        <Text variant="meta" bold style={{ color: accent }}>
          {statusLabel}
        </Text>
        <Text variant="heading" style={styles.title}>
          {title}
        </Text>
        <Text variant="caption" tone="dim" style={styles.description}>
          {description}
        </Text>
        <PillButton label={actionLabel} accent={accent} onPress={onAction} />
      </View>
    </View>
  )
}

/**
 * The miniature leaves 66 − 2 × 1 − 2 × 4 = 56 for its texts. Its size is fixed, which is why they
 * ignore the reader's font scaling, while the words beside it may grow and push the card past its
 * minimum height.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 126,
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.veil,
  },
  miniature: {
    width: 66,
    height: 102,
    justifyContent: "space-between",
    paddingHorizontal: 4,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paper,
    pointerEvents: "none",
  },
  tiny: { fontFamily: FONT.mono, fontSize: 7, lineHeight: 10, textAlign: "center" },
  mark: { fontFamily: FONT.serif, fontSize: 28, lineHeight: 36, fontWeight: "900", textAlign: "center" },
  state: { paddingTop: 4, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  words: { flex: 1, gap: 3 },
  title: { fontSize: 15, lineHeight: 22, fontWeight: "900" },
  description: { marginBottom: 6 },
})
