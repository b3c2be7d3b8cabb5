/*
 * Sets a short state in a one-line pill.
 */
import { StyleSheet } from "react-native"
import { GalaCopy } from "./GalaCopy"
import { ARC, CARD, LINE, ZUR_RED } from "./palette"

/** A state in a word or two; red for what is happening now. */
export function StatusChip({ isNow, children }: { isNow?: boolean; children: string }) {
  return (
    <GalaCopy
      variant="meta"
      tone={isNow ? "red" : "blue"}
      numberOfLines={1}
      style={[styles.chip, isNow && styles.now]}
    >
      {children}
    </GalaCopy>
  )
}

/**
 * `now` is applied after `chip` and replaces only the border and ground, so both states keep the
 * same size and shape.
 */
const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 999,
    backgroundColor: CARD,
  },
  now: { borderColor: ZUR_RED, backgroundColor: ARC.red },
})
