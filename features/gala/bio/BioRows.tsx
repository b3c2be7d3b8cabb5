/*
 * Turns a bio into labelled rows, one for each line that has text, and offers the single row to
 * callers that bring their own label and content.
 */
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "../look/GalaCopy"
import { GALA_BIO_LINE_KEYS, parseTriLineBio } from "../rules/bioFields"
import { galaCodexExcerpt } from "../rules/excerpt"
import { useGalaText } from "../texts/galaText"

export function BioRow({ label, lines, children }: { label: string; lines: number; children: string }) {
  return (
    <View style={styles.row}>
      <GalaCopy variant="caption" tone="gold" bold style={styles.label}>
        {label}
      </GalaCopy>
      <GalaCopy numberOfLines={lines} style={styles.content}>
        {children}
      </GalaCopy>
    </View>
  )
}

/** Those of the three lines that a bio fills. */
export function BioRows({ bio }: { bio: string }) {
  const t = useGalaText()
  const fields = parseTriLineBio(bio)
  // The list of keys sets the order of the rows, not the parsed object. A line without text gives
  // no row, and a bio that fills none gives an empty array, which draws nothing.
  return GALA_BIO_LINE_KEYS.filter((field) => fields[field]).map((field) => (
    <BioRow key={field} label={t(`gala.codex.${field}`)} lines={2}>
      {galaCodexExcerpt(fields[field])}
    </BioRow>
  ))
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  label: { minWidth: 44 },
  content: { flex: 1 },
})
