/*
 * Takes a few words for the member's self in a year and sends them to the service for delivery
 * after 365 days. Draft and sealed state are kept under names in the card's memory, and the write
 * moves between them: success replaces the field with a confirmation, failure leaves the text
 * where it was and shows a toast.
 */
import { messageOf, postAction } from "@/core/api/actions"
import { mayHaveArrived, offlineQueueDeadReason } from "@/core/writes/writeFailures"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { useCardState, useCardText, useCardWrite } from "../kit/cardState"
import { Label } from "../kit/Label"
import { ALL_SNAPSHOTS } from "../snapshot/snapshotQuery"

/**
 * Sent along with the answer in this form, whichever language the card is read in.
 */
const PROMPT = "一年后，我希望我已经…"

const TEXTS = {
  label: ["✦ 命题", "✦ THE PROMPT"],
  prompt: [PROMPT, "A year from now, I hope I will have…"],
  placeholder: ["写点什么给一年后的自己…", "A few words to yourself in a year…"],
  seal: ["封存 · 明年今天送达", "Seal it · delivered in a year"],
  sealing: ["封存中…", "Sealing…"],
  done: ["已封存", "Sealed"],
  sealed: [
    "✓ 已封存 · 365 天后送达 · 我会用 push + 邮件提醒你拆开",
    "✓ Sealed · arrives in 365 days · I'll remind you by push and e-mail",
  ],
  unanswered: [
    "不确定封存上没有，可以再按一次 · 网络不通",
    "It may or may not be sealed, you can press again · no connection",
  ],
  failed: [
    (reason: string) => `没封存上 · 一年后不会送达 · ${reason}`,
    (reason: string) => `Not sealed · it won't arrive in a year · ${reason}`,
  ],
} as const

/**
 * The field's limit. The text is trimmed before it is sent, which can only shorten it.
 */
const ANSWER_MAX_LENGTH = 2_000

/** Seals a few words on the service, which hands them back in a year. */
export function TimeCapsuleCardImpl() {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const [text, setText] = useCardText("answer", "")
  // Kept outside the component, so a card that the chat unmounts and mounts again still shows the
  // confirmation and doesn't offer to seal a second time.
  const [isSealed, setIsSealed] = useCardState("sealed", false)
  const seal = useCardWrite("seal", {
    send: (answer: string) => postAction("/api/capsules", { prompt: PROMPT, answer, deliverInDays: 365 }),
    refreshes: [ALL_SNAPSHOTS],
    // Runs on success alone. Clearing the text drops the kept draft, which would otherwise outlive
    // the field.
    onDone() {
      setIsSealed(true)
      setText("")
    },
    done: (answer) => messageOf(answer) ?? t.done,
    // Tells a request that may have arrived from one that surely didn't: the first says that it is
    // uncertain, the second gives the reason. Both leave the card unsealed with its text, so the
    // button can be pressed again. The void makes this return nothing, as it shows its own toast
    // for 3.2 seconds.
    failed: (error) =>
      void show(mayHaveArrived(error) ? t.unanswered : t.failed(offlineQueueDeadReason(error)), {
        ms: 3_200,
      }),
  })

  return (
    <Card>
      <Label>{t.label}</Label>
      <Text variant="heading">{t.prompt}</Text>
      {isSealed ? (
        <Text variant="small" tone="success">
          {t.sealed}
        </Text>
      ) : (
        <>
          <Field
            lines={3}
            limit={ANSWER_MAX_LENGTH}
            placeholder={t.placeholder}
            value={text}
            readOnly={seal.isRunning}
            onChangeText={setText}
          />
          <Btn
            primary
            label={seal.isRunning ? t.sealing : t.seal}
            disabled={seal.isRunning || !text.trim()}
            onPress={() => seal.run(text.trim())}
          />
        </>
      )}
    </Card>
  )
}
