import type { ComponentProps } from "react"
import { StyleSheet } from "react-native"
import { Sheet, SheetContent } from "@/ui/Sheet"
import { CARD, GALA_WIDE, GOLD, GOLD_INK } from "./palette"

type GalaSheetProps = ComponentProps<typeof SheetContent> & {
  /** For screen readers; the title without one. */
  label?: string
  onClose: () => void
  /** False where a stray tap beside the sheet would cost what was written. */
  closesOnBackdrop?: boolean
}

/** The frame of every sheet of the gala, open for as long as it is drawn. */
export function GalaSheet({ label, closesOnBackdrop, ...content }: GalaSheetProps) {
  const { title = "", onClose, closeDisabled } = content
  return (
    <Sheet
      label={label ?? title}
      wideFrom={GALA_WIDE}
      panelStyle={styles.panel}
      closesOnBackdrop={closesOnBackdrop}
      onClose={() => closeDisabled || onClose()}
    >
      <SheetContent accent={GOLD_INK} {...content} />
    </Sheet>
  )
}

const styles = StyleSheet.create({ panel: { borderColor: GOLD, backgroundColor: CARD } })
