import { Children, type ComponentPropsWithRef, type ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { useGuide } from "./useGuide"

/** Between a panel's edge and what stands on it. */
export const PANEL_SPACING = 16

/** The sheet of paper under every panel and card of a guide. */
export function GuidePanel({ style, ...props }: ComponentPropsWithRef<typeof View>) {
  return <View {...props} style={[styles.panel, style]} />
}

/** Cards two to a line in a wide window, else one below the other. A card fills its cell with `flexGrow: 1`. */
export function GuideCardGrid({ children }: { children: ReactNode }) {
  const { wide } = useGuide()
  return (
    <View style={styles.grid}>
      {Children.map(
        children,
        (card) => card && <View style={wide ? styles.half : styles.whole}>{card}</View>,
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    gap: 10,
    padding: PANEL_SPACING,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.paperSoft,
    ...maritimeShadow(0.07),
    elevation: 1,
  },
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 14 },
  half: { width: "49.35%" },
  whole: { width: "100%" },
})
