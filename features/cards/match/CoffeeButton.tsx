/*
 * Draws one button that both sends an invitation to coffee and tells how the last one stands.
 * Three sources decide its label: what this card has sent, the unanswered invitation that the row
 * hands in, and the card's own write while it runs. They are folded into a single step, which
 * picks the text and also whether a press is possible.
 */
import { StyleSheet } from "react-native"
import type { Person } from "@/core/chat/suggestedPeople"
import {
  type InvitationOutcome,
  invitationToast,
  invitationWrite,
} from "@/features/invitations/invitationWrite"
import { isAnswered, type SentInvite, type Unanswered } from "@/features/invitations/unanswered"
import { haptics } from "@/platform/haptics"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCardMemory, useCardState, useCardWrite } from "../kit/cardState"
import { MATCH_TEXTS } from "./matchTexts"
import { personAccentOf } from "./people"

type CoffeeButtonProps = {
  person: Person
  /** What this card has sent them. */
  own?: SentInvite
  /** The invitation to coffee that they haven't answered yet, wherever it was sent. */
  sent?: Unanswered
  /** They have one of another kind, or one that has waited for long. */
  isAgain: boolean
  preview?: boolean
}

/** Invites to coffee, unless they have been already. */
export function CoffeeButton({ person, own, sent, isAgain, preview }: CoffeeButtonProps) {
  const t = useOwnTexts(MATCH_TEXTS)
  const { show } = useToast()
  const { turnId } = useCardMemory()
  // Kept under the person's id, so that several rows of one card don't mix up their outcomes.
  const [outcome, setOutcome] = useCardState<InvitationOutcome | null>(`invited ${person.id}`, null)
  const invite = useCardWrite(`invite ${person.id}`, {
    ...invitationWrite,
    done: (sent, { to }) => invitationToast(t.sent[sent](to.name)),
    onDone: (sent) => setOutcome(sent),
  })
  // Undefined without an unanswered invitation. The stored outcome merely refines the label of one
  // that exists, and can't block the button by itself.
  const known = sent && (sent.queuedAs ? "queued" : outcome === "replayed" ? outcome : "delivered")
  const open = invite.isRunning ? "sending" : isAgain ? "again" : "ready"
  // An answer to this card's own invitation wins, then a waiting one, then the state of the write:
  // an accepted one gives "accept", which disables the button.
  const step = isAnswered(own) ? own.status : (known ?? open)

  function press(): void {
    haptics.lightTap()
    if (preview) show(t.onlyPreview)
    else {
      const message = `${person.name}你好，想约你喝杯咖啡聊聊。`
      invite.run({ to: person, kind: "喝咖啡", message, turnId })
    }
  }

  return (
    <Button
      label={t.invite[step]}
      look={{ box: { ...styles.box, backgroundColor: personAccentOf(person) }, text: styles.text }}
      disabled={step !== "ready" && step !== "again"}
      onPress={press}
    />
  )
}

const styles = StyleSheet.create({
  box: { flexGrow: 1.7, paddingHorizontal: 8, borderWidth: 0 },
  text: { fontSize: 16, letterSpacing: 0.5, color: MARITIME.onDark },
})
