import { StyleSheet, View } from "react-native"
import type { ModalBackdropProps } from "./ModalBackdrop"
import { type PressEvent, useMeantPress } from "./misplacedPress"

/** A plain view, since a browser's `Pressable` would take the focus that belongs to the modal's content. */
export function ModalBackdrop({ onPress }: ModalBackdropProps) {
  const take = useMeantPress()
  const click = { onClick: (event: PressEvent) => take(event, onPress) }
  return <View {...click} style={styles.window} />
}

const styles = StyleSheet.create({
  // Fixed to the window, as the modal's body scrolls.
  window: { position: "fixed", top: 0, right: 0, bottom: 0, left: 0 } as object,
})
