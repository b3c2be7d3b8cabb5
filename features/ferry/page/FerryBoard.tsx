/*
 * Joins the member's own form, the replies panel and the list from the other side, and owns the
 * state they depend on. The draft and the written opening go into a single `useFerry`, whose
 * result feeds both the form and the other shore, so the two follow the same direction.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import type { DuOpening } from "@/core/queries/ferry"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { useUnsent } from "@/ui/useUnsent"
import { type FerryDraft, NOTHING_SAID, useFerry } from "../useFerry"
import { OpeningForm } from "./OpeningForm"
import { OtherShore } from "./OtherShore"
import { RepliesPanel } from "./RepliesPanel"

/**
 * Separate from the page's own size classes: between 1,040 and 1,099 the board already has two
 * columns while the page around it is still "medium".
 */
const WIDE_WINDOW = 1_040

/** The working part of the ferry's page: the member's own side, where replies land, and the other side. */
export function FerryBoard() {
  const wide = useResponsiveWidth() >= WIDE_WINDOW
  // A draft without text is not kept, so a side that was merely chosen is forgotten.
  const draft = useUnsent<FerryDraft>("ferry", NOTHING_SAID, {
    // With their side, or the words would go out from the other one.
    keeps: (now) => (now.text ? now : undefined),
  })
  // The whole pair of value and setter is handed on. It starts as undefined, which the type keeps
  // apart from null.
  const written = useState<DuOpening | null>()
  const ferry = useFerry({ draft, written })
  const padding = wide ? 28 : 16
  return (
    <View style={styles.board}>
      <View style={[styles.block, wide && styles.columns]}>
        <View style={[{ padding }, wide && styles.form]}>
          <OpeningForm ferry={ferry} wide={wide} />
        </View>
        <View style={[styles.dark, { padding }, wide && styles.side]}>
          <RepliesPanel wide={wide} />
        </View>
      </View>
      <View style={[styles.block, { padding }]}>
        <OtherShore direction={ferry.direction} read={ferry.otherShore} wide={wide} />
      </View>
    </View>
  )
}

/**
 * In columns the replies panel stays 375 wide and the form takes the rest. `overflow` clips the
 * dark panel to the block's rounded corners.
 */
const styles = StyleSheet.create({
  board: { gap: 20 },
  block: {
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: withAlpha(MARITIME.notice, 0.96),
    ...maritimeShadow(0.1),
  },
  columns: { flexDirection: "row" },
  form: { flex: 1 },
  dark: { backgroundColor: MARITIME.ink },
  side: { width: 375 },
})
