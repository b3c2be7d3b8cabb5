/*
 * Shows the two questions about a meetup and a button that sends both answers together. It keeps
 * no state: each choice goes up through onChoose as a whole new object and comes back as chosen.
 * While a send is under way the choices are locked and the button is busy.
 */
import { Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { Text } from "@/ui/Text"
import { WakePanel } from "../wake/WakePanel"
import { OUTCOMES, type ReceiptAnswers, WISHES } from "./receipts"

const WISH_QUESTION = "还想见类似的人吗？"

type ReceiptQuestionProps = {
  peerName: string
  /**
   * Empty at first, then filled in either order.
   */
  chosen: Partial<ReceiptAnswers>
  onChoose: (chosen: Partial<ReceiptAnswers>) => void
  isSending: boolean
  onSubmit: (answers: ReceiptAnswers) => void
}

export function ReceiptQuestion({ peerName, chosen, onChoose, isSending, onSubmit }: ReceiptQuestionProps) {
  const { outcome, wantMore } = chosen
  // The wish is compared with undefined because false is a full answer: "noshow" with false can be
  // sent, "noshow" alone can't. The outcome needs only a truth test, since each of its values is a
  // non-empty string.
  const answers = outcome && wantMore !== undefined ? { outcome, wantMore } : undefined
  const question = `你和 ${peerName} 的约局，见上了吗？`
  return (
    <WakePanel eyebrow="✦ 会后一问 · 船长帮你记着">
      <Text variant="heading">{question}</Text>
      <Choices
        look="boxes"
        label={question}
        options={OUTCOMES}
        value={outcome}
        disabled={isSending}
        onChange={(value) => onChoose({ ...chosen, outcome: value })}
      />
      <Text variant="body" tone="soft">
        {WISH_QUESTION}
      </Text>
      <Choices<boolean>
        look="boxes"
        label={WISH_QUESTION}
        options={WISHES}
        value={wantMore}
        disabled={isSending}
        onChange={(value) => onChoose({ ...chosen, wantMore: value })}
      />
      <Button
        label={isSending ? "记下中…" : "回给船长 →"}
        disabled={!answers}
        busy={isSending}
        onPress={() => answers && onSubmit(answers)}
      />
    </WakePanel>
  )
}
