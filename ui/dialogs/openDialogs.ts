import { createListeners } from "@/core/listeners"

export type DialogButton = {
  text: string
  /** Escape, the back key and a tap beside the dialog press the "cancel" button. */
  style?: "cancel" | "destructive"
  onPress?: () => void
}

type GivenDialog = {
  title: string
  message: string
  buttons: readonly DialogButton[]
  /** It went without an answer, because the member for whom it was meant has left. */
  onDropped?: () => void
}

export type Dialog = GivenDialog & { number: number }

/** Shown one after another, the first one now. */
let dialogs: readonly Dialog[] = []
let openedSoFar = 0
const { subscribe, tell } = createListeners()

function change(next: readonly Dialog[]): void {
  dialogs = next
  tell()
}

export const openDialogs = {
  getSnapshot: () => dialogs,

  subscribe,

  add(dialog: GivenDialog): void {
    openedSoFar += 1
    change([...dialogs, { ...dialog, number: openedSoFar }])
  },

  /** Closes the dialog, then does what the button says. A second press finds it closed. */
  answer(dialog: Dialog, button: DialogButton): void {
    if (!dialogs.includes(dialog)) return
    change(dialogs.filter((other) => other !== dialog))
    button.onPress?.()
  },

  dropAll(): void {
    const dropped = dialogs
    change([])
    for (const { onDropped } of dropped) onDropped?.()
  },
}
