/*
 * Draws one row of a fact table: a label column, the value passed as children, which takes the
 * remaining width, and an optional dot. Rows are stacked by their caller, which marks the first
 * one so that hairlines appear only between rows.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useLocale } from "@/ui/texts/locale"

const LABEL_WIDTHS = { zh: 44, en: 72 }

type Props = {
  label: string
  /** The colour of a dot at the line's end. */
  dot?: string
  isFirst?: boolean
  children: ReactNode
}

/** A line of the detail's tables. */
export function DecisionFactLine({ label, dot, isFirst, children }: Props) {
  const [language] = useLocale()
  // The column grows with the text ratio: at 1.5 a Chinese label gets at least 66 and an English
  // one 108. As it is a minimum, a longer label can still widen its own row.
  const minWidth = LABEL_WIDTHS[language] * useTextRatio()
  return (
    <View style={[styles.line, !isFirst && styles.ruled]}>
      <Text variant="meta" tone="dim" style={[styles.label, { minWidth }]}>
        {label}
      </Text>
      <View style={styles.value}>{children}</View>
      {!!dot && <View style={[styles.dot, { backgroundColor: dot }]} />}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 8, paddingVertical: 9 },
  ruled: { borderTopWidth: 1, borderColor: MARITIME.hairline },
  label: { paddingTop: 2 },
  value: { flex: 1 },
  dot: { width: 7, height: 7, marginTop: 8, borderRadius: 4 },
})
