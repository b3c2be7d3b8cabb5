import { useEffect, useSyncExternalStore } from "react"
import { onNavigated } from "../navigation"
import { Sheet } from "../Sheet"
import { DialogCard } from "./DialogCard"
import { openDialogs } from "./openDialogs"

/** Draws the dialogs. Mounted once for each member, so that none outlasts the one for whom it was opened. */
export function DialogHost() {
  const [dialog] = useSyncExternalStore(openDialogs.subscribe, openDialogs.getSnapshot)
  useEffect(() => openDialogs.dropAll, [])
  // The browser's Back leaves a page without `openPage`.
  useEffect(() => onNavigated(openDialogs.dropLeft), [])
  if (!dialog) return null

  const cancel = dialog.buttons.find(({ style }) => style === "cancel")
  const leave = () => cancel && openDialogs.answer(dialog, cancel)
  return (
    // A sheet of its own for each dialog: the latest stands above all others and takes the focus.
    <Sheet key={dialog.number} label={dialog.title} look="centered" onClose={leave}>
      <DialogCard
        title={dialog.title}
        message={dialog.message}
        buttons={dialog.buttons}
        onPress={(button) => openDialogs.answer(dialog, button)}
      />
    </Sheet>
  )
}
