import { messageOf, postAction } from "@/core/api/actions"
import { offlineQueueDeadReason, statusCodeOf } from "@/core/writes/writeFailures"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { useCardState, useCardWrite } from "../kit/cardState"
import { Label } from "../kit/Label"
import { ALL_SNAPSHOTS } from "../snapshot/snapshotQuery"

const PROMPT = "一年后，我希望我已经…"
const ANSWER_MAX_LENGTH = 2_000

const reasonOf = (error: unknown) => (statusCodeOf(error) === 0 ? "网络不通" : offlineQueueDeadReason(error))

/** Seals a few words on the service, which hands them back in a year. */
export function TimeCapsuleCardImpl() {
  const { show } = useToast()
  const [text, setText] = useCardState("answer", "")
  const [isSealed, setIsSealed] = useCardState("sealed", false)
  const seal = useCardWrite("seal", {
    send: (answer: string) => postAction("/api/capsules", { prompt: PROMPT, answer, deliverInDays: 365 }),
    refreshes: [ALL_SNAPSHOTS],
    onDone: () => setIsSealed(true),
    done: (answer) => messageOf(answer) ?? "已封存",
    failed: (error) => void show(`没封存上 · 一年后不会送达 · ${reasonOf(error)}`, { ms: 3_200 }),
  })

  return (
    <Card>
      <Label>✦ 命题</Label>
      <Text variant="heading">{PROMPT}</Text>
      {isSealed ? (
        <Text variant="small" tone="success">
          ✓ 已封存 · 365 天后送达 · 我会用 push + 邮件提醒你拆开
        </Text>
      ) : (
        <>
          <Field
            lines={3}
            limit={ANSWER_MAX_LENGTH}
            placeholder="写点什么给一年后的自己…"
            value={text}
            readOnly={seal.isRunning}
            onChangeText={setText}
          />
          <Btn
            primary
            label={seal.isRunning ? "封存中…" : "封存 · 明年今天送达"}
            disabled={seal.isRunning || !text.trim()}
            onPress={() => seal.run(text.trim())}
          />
        </>
      )}
    </Card>
  )
}
