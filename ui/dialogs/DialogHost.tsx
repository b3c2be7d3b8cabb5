import { useEffect, useSyncExternalStore } from "react"
import { Modal, StyleSheet } from "react-native"
import { ModalViewport } from "../ModalViewport"
import { DialogCard } from "./DialogCard"
import { openDialogs } from "./openDialogs"

/** Draws the dialogs. Mounted once for each member, so that none outlasts the one for whom it was opened. */
export function DialogHost() {
  const [dialog] = useSyncExternalStore(openDialogs.subscribe, openDialogs.getSnapshot)
  useEffect(() => openDialogs.dropAll, [])
  if (!dialog) return null

  const cancel = dialog.buttons.find(({ style }) => style === "cancel")
  const leave = () => cancel && openDialogs.answer(dialog, cancel)
  return (
    // A modal of its own for each dialog: the latest stands above all others and takes the focus.
    <Modal
      key={dialog.number}
      aria-label={dialog.title}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={leave}
    >
      <ModalViewport visible onPress={leave} style={styles.dimmed}>
        <DialogCard
          title={dialog.title}
          message={dialog.message}
          buttons={dialog.buttons}
          onPress={(button) => openDialogs.answer(dialog, button)}
        />
      </ModalViewport>
    </Modal>
  )
}

const styles = StyleSheet.create({
  dimmed: {
    alignItems: "center",
    justifyContent: "center",
    padding: 28,
    backgroundColor: "rgba(20,17,13,0.5)",
  },
})
