/*
 * Holds the building blocks of a mailbox page: a section heading, the framed sheet around a
 * letter, the letter's text, and an inset answer. They keep no state and fetch nothing; callers
 * pass finished strings and nest the pieces inside the sheet.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function LetterSectionHead({
  label,
  count,
  accent,
}: {
  label: string
  count: number
  /**
   * A colour for the small bar before the label, laid over the bar's fixed size.
   */
  accent: string
}) {
  return (
    <View style={styles.head}>
      <View style={[styles.bar, { backgroundColor: accent }]} />
      <Text role="heading" variant="heading">
        {label}
      </Text>
      <Text variant="meta" tone="dim">
        {count}
      </Text>
    </View>
  )
}

/**
 * The dashed style comes after the base one, so it replaces the border style and the background
 * and leaves padding, radius and border colour as they are. Without the flag the sheet is solid.
 */
export function LetterSheet({ dashed, children }: { dashed?: boolean; children: ReactNode }) {
  return (
    <View testID="bottle-letter" style={[styles.sheet, dashed && styles.dashed]}>
      {children}
    </View>
  )
}

export function LetterText({ children }: { children: string }) {
  return (
    <Text selectable variant="reading" style={styles.text}>
      {children}
    </Text>
  )
}

/**
 * The text goes through LetterText, so an answer can be selected and has the same typeface and
 * line height as a letter.
 */
export function LetterAnswer({ eyebrow, text }: { eyebrow: string; text: string }) {
  return (
    <View style={styles.answer}>
      <Text variant="caption" tone="brass" bold>
        {eyebrow}
      </Text>
      <LetterText>{text}</LetterText>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 10 },
  bar: { width: 4, height: 16, borderRadius: 2 },
  sheet: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.notice,
  },
  dashed: { borderStyle: "dashed", backgroundColor: MARITIME.veil },
  text: { fontFamily: FONT.serif, lineHeight: 26 },
  answer: { gap: 2, padding: 12, borderRadius: 6, backgroundColor: MARITIME.picked },
})
