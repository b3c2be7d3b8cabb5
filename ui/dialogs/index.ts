import { lookUpText } from "../texts/locale"
import { type DialogButton, openDialogs } from "./openDialogs"

export { DialogHost } from "./DialogHost"
export type { DialogButton } from "./openDialogs"

/** Tells the member something, or offers them any number of buttons. Works from anywhere, over open modals too. */
export function uiAlert(title: string, message = "", buttons: readonly DialogButton[] = []): void {
  const dismiss: DialogButton = { text: lookUpText("common.ok"), style: "cancel" }
  openDialogs.add({ title, message, buttons: buttons.length > 0 ? buttons : [dismiss] })
}

type Question<Answer extends string> = {
  message?: string
  /** The buttons' labels by answer, in their order. Leaving the dialog means "cancel" where that is an answer. */
  buttons: Readonly<Record<Answer, string>>
  /** The answer that the member may regret. */
  destructive?: NoInfer<Answer>
  /** It comes up by itself. Presses made before it can have been read do nothing. */
  isUnprompted?: boolean
}

/** Asks the member and waits for the answer; undefined when they have left the page, or signed out, instead. */
export function ask<Answer extends string>(
  title: string,
  { message = "", buttons, destructive, isUnprompted }: Question<Answer>,
): Promise<Answer | undefined> {
  const answers = Object.keys(buttons) as Answer[]
  return new Promise((resolve) => {
    openDialogs.add({
      title,
      message,
      isUnprompted,
      buttons: answers.map((answer) => ({
        text: buttons[answer],
        style: answer === "cancel" ? "cancel" : answer === destructive ? "destructive" : undefined,
        onPress: () => resolve(answer),
      })),
      onDropped: () => resolve(undefined),
    })
  })
}
