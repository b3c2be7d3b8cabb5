import { createListeners } from "@/core/listeners"
import { getPageInFront } from "../navigation"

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
  /** No press has raised it: until it can have been read, a press was meant for what it has covered. */
  isUnprompted?: boolean
  /** It went without an answer: the member has left its page, or the app. */
  onDropped?: () => void
}

export type Dialog = GivenDialog & { number: number; page: string | undefined }

/** Shown one after another, the first one now. */
let dialogs: readonly Dialog[] = []
let openedSoFar = 0
const { subscribe, tell } = createListeners()

function change(next: readonly Dialog[]): void {
  dialogs = next
  tell()
}

function drop(dropped: readonly Dialog[]): void {
  change(dialogs.filter((dialog) => !dropped.includes(dialog)))
  for (const { onDropped } of dropped) onDropped?.()
}

export const openDialogs = {
  getSnapshot: () => dialogs,

  subscribe,

  add(dialog: GivenDialog): void {
    openedSoFar += 1
    change([...dialogs, { ...dialog, number: openedSoFar, page: getPageInFront() }])
  },

  /** Closes the dialog, then does what the button says. A second press finds it closed. */
  answer(dialog: Dialog, button: DialogButton): void {
    if (!dialogs.includes(dialog)) return
    change(dialogs.filter((other) => other !== dialog))
    button.onPress?.()
  },

  dropAll: () => drop(dialogs),

  /** Those that were opened on a page which is no longer in front. */
  dropLeft: () => drop(dialogs.filter(({ page }) => page !== getPageInFront())),
}
