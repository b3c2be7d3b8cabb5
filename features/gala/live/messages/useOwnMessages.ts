import { useEffect } from "react"
import { failureText } from "@/core/failureText"
import { sendOrFind } from "@/core/writes/sendOrFind"
import type { UnsentForm } from "@/core/writes/unsentForms"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { GALA_MESSAGE_PATH, type GalaBroadcastMessage, hasWords } from "../../records/wallMessages"
import { requestMessages } from "./messageRequests"
import { useMessageText } from "./useMessageText"

type Change = { content: string } | { messageId: string }

type Told = { messages?: GalaBroadcastMessage[]; note?: "loadFailed" | "submitted" | "withdrawn" }

const NOTHING_TOLD: Told = {}

type OwnMessagesOptions = {
  form: UnsentForm<string>
  pass: string
  canRead: boolean
  onSubmitted: () => void
}

/** The guest's own submissions: read once, and from then on taken from the answers to their changes. */
export function useOwnMessages({ form, pass, canRead, onSubmitted }: OwnMessagesOptions) {
  const t = useMessageText()
  // No state of this component: a composer that is opened again during a change has to learn of its end.
  const [{ messages, note }, told] = useUnsent(`gala messages ${canRead}`, NOTHING_TOLD, {
    keeps: () => undefined,
  })

  const isMissing = canRead && !messages
  const hasFailedRead = isMissing && note === "loadFailed"
  const isDue = isMissing && !hasFailedRead
  useEffect(() => {
    if (!isDue) return
    let isWanted = true
    requestMessages(GALA_MESSAGE_PATH, { pass }, "").then(
      (own) => isWanted && told.change({ messages: own }),
      () => isWanted && told.change({ note: "loadFailed" }),
    )
    return () => {
      isWanted = false
    }
  }, [isDue, pass, told])

  // One write for both: a withdrawal then ends the request id too, and the same words can be handed in anew.
  const write = useWrite({
    form,
    check: (change: Change) =>
      "content" in change && !hasWords(change.content) ? t("gala.messageWall.noWords") : undefined,
    send(change, { requestId }) {
      const send = () => {
        if ("messageId" in change)
          return requestMessages(
            GALA_MESSAGE_PATH,
            { method: "DELETE", pass, body: change },
            t("gala.messageWall.withdrawFailed"),
          )
        const clientRequestId = requestId(["gala-broadcast-message", change.content])
        const body = { ...change, consentToBroadcast: true, clientRequestId }
        return requestMessages(GALA_MESSAGE_PATH, { pass, body }, t("gala.messageWall.submitFailed"))
      }
      // Both may be sent twice: the first answer may have been lost.
      return sendOrFind(send, send)
    },
    failed: (error) => failureText(error, t("gala.messageWall.offline")),
    showsFailure: "inline",
    onDone(own, change) {
      told.set({ messages: own, note: "content" in change ? "submitted" : "withdrawn" })
      if ("content" in change) onSubmitted()
    },
  })

  const { failure, isRunning } = write
  const noteText = note && !isRunning ? t(`gala.messageWall.${note}`) : undefined
  return {
    messages: messages ?? [],
    isBusy: isRunning || isDue,
    notice: { text: failure ?? noteText, isFailure: !!failure || note === "loadFailed" },
    readAgain: hasFailedRead ? () => told.change({ note: undefined }) : undefined,
    change: write.run,
  }
}
