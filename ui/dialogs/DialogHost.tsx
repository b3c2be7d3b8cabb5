import { useEffect, useLayoutEffect, useRef, useSyncExternalStore } from "react"
import { onNavigated } from "../navigation"
import { Sheet } from "../Sheet"
import { DialogCard } from "./DialogCard"
import { type DialogButton, openDialogs } from "./openDialogs"

const UNREAD_MS = 600

/** Draws the dialogs. Mounted once for each member, so that none outlasts the one for whom it was opened. */
export function DialogHost() {
  const [dialog] = useSyncExternalStore(openDialogs.subscribe, openDialogs.getSnapshot)
  const number = dialog?.number
  const shownAt = useRef(0)
  // Before anything can be pressed.
  useLayoutEffect(() => {
    if (number !== undefined) shownAt.current = performance.now()
  }, [number])
  useEffect(() => openDialogs.dropAll, [])
  // The browser's Back leaves a page without `openPage`.
  useEffect(() => onNavigated(openDialogs.dropLeft), [])
  if (!dialog) return null

  const cancel = dialog.buttons.find(({ style }) => style === "cancel")
  const answer = (button: DialogButton) => {
    const isUnread = dialog.isUnprompted && performance.now() - shownAt.current < UNREAD_MS
    if (!isUnread) openDialogs.answer(dialog, button)
  }
  return (
    // A sheet of its own for each dialog: the latest stands above all others and takes the focus.
    <Sheet key={dialog.number} label={dialog.title} look="centered" onClose={() => cancel && answer(cancel)}>
      <DialogCard title={dialog.title} message={dialog.message} buttons={dialog.buttons} onPress={answer} />
    </Sheet>
  )
}
