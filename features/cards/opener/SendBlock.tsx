/*
 * Shows one of three things for the chosen person: the answer to an invitation sent from this
 * turn, an invitation that still waits, or the button that sends the draft. They are tried in that
 * order, so an answer wins over a waiting invitation, and the button appears only when there is
 * neither. The outcome of a send is held in the card's state, because the waiting invitation alone
 * doesn't tell whether it was a replay. Both kinds of panel take their looks from one table.
 */
import { StyleSheet, View } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { type InvitationOutcome, invitationToast } from "@/features/invitations/invitationWrite"
import { TakeBackButton, useSecondsToTakeBack } from "@/features/invitations/TakeBackButton"
import {
  isAnswered,
  isForCoffee,
  type Unanswered,
  useSentBelow,
  useUnansweredTo,
} from "@/features/invitations/unanswered"
import { Button, type ButtonLook } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCardMemory, useCardState, useCardWrite } from "../kit/cardState"
import { draftedInvitation } from "../kit/draftedInvitation"
import { ThreadButton } from "../kit/ThreadButton"
import { OPENER_TEXTS } from "./openerTexts"

type SendBlockProps = { target: MemberCard; message: string; onSend: () => void }

/** Sends the draft as an invitation to coffee. Where they have one already it tells what has become of it. */
export function SendBlock({ target, message, onSend }: SendBlockProps) {
  const t = useOwnTexts(OPENER_TEXTS)
  const { turnId } = useCardMemory()
  // One turn can have invitations to several people, so the one to this person is picked out.
  const own = useSentBelow(turnId).find(({ toUserId }) => toUserId === target.id)
  // Only invitations to coffee count here; one of another kind doesn't hide the button. `isAgain`
  // changes nothing but the button's label.
  const { sent, isAgain } = useUnansweredTo(target.id, isForCoffee)
  const [outcome, setOutcome] = useCardState<InvitationOutcome | null>("outcome", null)
  const invite = useCardWrite("invite", {
    ...draftedInvitation,
    // This `sent` is the outcome of the write, not the waiting invitation of the same name above;
    // it picks the toast's words.
    done: (sent, { to }) => invitationToast(t.toasts[sent](to.name)),
    onDone: (sent) => setOutcome(sent),
  })

  // The check also narrows `own`, so that its status can index both the panels and the answer
  // texts.
  if (isAnswered(own)) {
    const { panel, kicker, kickerInk, tone } = PANELS[own.status]
    return (
      <View style={[styles.panel, panel]}>
        <Text variant="kicker" bold style={kickerInk}>
          {kicker}
        </Text>
        <Text variant="small" tone={tone}>
          {t.answers[own.status](target.name)}
        </Text>
        <ThreadButton invite={own} style={styles.takeBack} />
      </View>
    )
  }
  // Only a replay has to be passed on; whether the invitation is queued is read from the
  // invitation itself.
  if (sent) return <AlreadySent to={target.name} invitation={sent} isReplayed={outcome === "replayed"} />
  return (
    <>
      <Notice isInToast tone="danger" text={invite.failure && t.notSent(invite.failure)} />
      <Button
        look={SEND_LOOK}
        label={isAgain ? t.sendAgain : t.send}
        note={(invite.isRunning ? t.sending : t.sendNote)(target.name)}
        disabled={invite.isRunning || !message}
        onPress={() => {
          // Comes before the write, so that the field already holds the sent words as an edit and
          // a second try after a failure sends the same message.
          onSend()
          // The turn's id goes along with the invitation; the lookup of `own` above asks by the
          // same id.
          invite.run({ to: target, kind: "喝咖啡", message, turnId })
        }}
      />
    </>
  )
}

type AlreadySentProps = { to: string; invitation: Unanswered; isReplayed: boolean }

function AlreadySent({ to, invitation, isReplayed }: AlreadySentProps) {
  const t = useOwnTexts(OPENER_TEXTS)
  // Hooks must run in the same order on every render, so this one stands before the early return
  // for a queued invitation.
  const canTakeBack = useSecondsToTakeBack([invitation]) > 0
  // A queued invitation hasn't left the device yet, so it gets a warning with a way to take it
  // back instead of a panel.
  if (invitation.queuedAs) {
    return (
      <Notice tone="warning" text={t.outcomes.queued(to)}>
        <TakeBackButton invitations={[invitation]} />
      </Notice>
    )
  }
  const outcome = isReplayed ? "replayed" : "delivered"
  const { kicker, panel, kickerInk, tone } = PANELS[outcome]
  // A delivered invitation reads as delivered while it can be taken back, and as waiting for an
  // answer from then on. A replayed one keeps its own words throughout.
  return (
    <View style={[styles.panel, panel]}>
      <Text variant="kicker" bold style={kickerInk}>
        {kicker}
      </Text>
      <Text variant="small" tone={tone}>
        {(canTakeBack || isReplayed ? t.outcomes[outcome] : t.waits)(to)}
      </Text>
      <TakeBackButton
        invitations={[invitation]}
        look={isReplayed ? "outline" : "onDark"}
        staysForProgress
        style={styles.takeBack}
      />
    </View>
  )
}

const SEND_LOOK: ButtonLook = {
  box: { borderColor: MARITIME.brass, backgroundColor: MARITIME.brassLight },
  text: { color: MARITIME.ink },
}

const DARK = {
  panel: { backgroundColor: MARITIME.ink },
  kickerInk: { color: MARITIME.signal },
  tone: "onDark",
} as const
const LIGHT = {
  panel: { borderLeftWidth: 3, borderColor: MARITIME.ink, backgroundColor: MARITIME.paper },
  kickerInk: { color: MARITIME.ink },
  tone: "soft",
} as const

/**
 * The keys are the outcomes and the answered statuses that index this table. A queued outcome has
 * no entry, because `AlreadySent` returns before it looks here; a new status needs a panel as well
 * as a text.
 */
const PANELS = {
  delivered: { kicker: "✓ SENT", ...DARK },
  replayed: { kicker: "↺ ALREADY SENT", ...LIGHT },
  accept: { kicker: "✓ ACCEPTED", ...LIGHT },
  decline: { kicker: "DECLINED", ...LIGHT },
  closed: { kicker: "CLOSED", ...LIGHT },
} as const

const styles = StyleSheet.create({
  panel: { gap: 4, padding: 12, borderRadius: 6 },
  takeBack: { alignSelf: "flex-end" },
})
