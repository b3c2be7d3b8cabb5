import { Pressable, StyleSheet } from "react-native"
import { useMeantPress } from "./misplacedPress"

export type ModalBackdropProps = { onPress: () => void }

/** The dimmed area behind a modal's content. Screen readers and keyboards close the modal by other means. */
export function ModalBackdrop({ onPress }: ModalBackdropProps) {
  const take = useMeantPress()
  return (
    <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={(event) => take(event, onPress)} />
  )
}
