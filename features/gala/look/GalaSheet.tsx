import type { ComponentProps } from "react"
import { StyleSheet, View } from "react-native"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { type ArcTone, GalaCornerArc } from "./GalaCornerArc"
import { CARD, GALA_WIDE, GOLD, GOLD_INK } from "./palette"

type GalaSheetProps = ComponentProps<typeof SheetContent> & {
  onClose: () => void
  /** False where a stray tap beside the sheet would cost what was written. */
  closesOnBackdrop?: boolean
  /** False for a sheet whose foot has the way out. */
  hasCloseButton?: boolean
  /** Before `onClose`, for the close button alone. */
  onClosePress?: () => void
  /** Gives it the corner ornament. */
  arc?: ArcTone
  /** The colour of a band along its top edge. */
  band?: string
}

/** The frame of every sheet of the gala, open for as long as it is drawn. */
export function GalaSheet({
  closesOnBackdrop,
  hasCloseButton = true,
  onClosePress,
  arc,
  band,
  ...content
}: GalaSheetProps) {
  const { title = "", onClose, closeDisabled } = content
  const pressClose = () => {
    onClosePress?.()
    onClose()
  }
  return (
    <Sheet
      label={title}
      wideFrom={GALA_WIDE}
      panelStyle={styles.panel}
      closesOnBackdrop={closesOnBackdrop}
      onClose={() => closeDisabled || onClose()}
    >
      {arc && <GalaCornerArc tone={arc} />}
      {!!band && <View style={[styles.band, { backgroundColor: band }]} />}
      <SheetContent accent={GOLD_INK} {...content} onClose={hasCloseButton ? pressClose : undefined} />
    </Sheet>
  )
}

const styles = StyleSheet.create({ panel: { borderColor: GOLD, backgroundColor: CARD }, band: { height: 4 } })
