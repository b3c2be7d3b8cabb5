/*
 * Draws the invitation to one member and works out where it stands. The draft, the member's edits,
 * the stored attempt and the invitations already sent are reduced to one text and one step, and
 * the step decides the status line and the buttons. Pressing send hands the text to
 * `useDirectInvitation`, whose running flag, failure and outcome feed into the next render. Edits
 * are kept in the card's memory, apart from the draft, which is made anew on each render.
 */
import { StyleSheet, View } from "react-native"
import { meetupName } from "@/core/meetupName"
import type { MemberCard } from "@/core/queries/members"
import { TakeBackButton, useSecondsToTakeBack } from "@/features/invitations/TakeBackButton"
import { isAnswered, useSentInvites, useUnansweredTo } from "@/features/invitations/unanswered"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { sentToOne } from "../goneOut"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { useCardMemory, useCardState, useCardText } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { MemberAvatar } from "../kit/MemberAvatar"
import { roleAndCompany } from "../kit/occupation"
import { Quote } from "../kit/Quote"
import { ThreadButton } from "../kit/ThreadButton"
import { DIRECT_TEXTS } from "./directTexts"
import { draftInvitation } from "./draftInvitation"
import type { Letter } from "./letterOf"
import { type SendStep, StatusBar } from "./StatusBar"
import { useAttempt, useDirectInvitation, useOutcome } from "./useDirectInvitation"

type Props = {
  member: MemberCard
  invitation: Letter
  /** The question asks for one more. */
  isAgain: boolean
}

export function ResolvedDirectMeetupCard({ member, invitation, isAgain }: Props) {
  const t = useOwnTexts(DIRECT_TEXTS)
  const attempt = useAttempt()
  const outcome = useOutcome(attempt)
  const { turnId, askedAt, askedBefore } = useCardMemory()
  const now = useNow()
  const sent = useSentInvites()
  // What this very turn sent to this member. The check on `turnId` keeps a card without one from
  // matching a sent invitation that has none either.
  const own = sent.find((one) => one.toUserId === member.id && turnId && one.turnId === turnId)
  const unanswered = useUnansweredTo(member.id).sent
  const { beganAt, isFurther } = invitation
  const toChange = sentToOne(member.id, sent, { askedBefore, askedAt, beganAt, isFurther, now })
  const invite = useDirectInvitation()
  // Keyed by member, so that words written for one namesake don't turn up in a letter to another.
  // Null means untouched; an emptied field is "" and stays empty, because `??` passes over null
  // and undefined alone.
  const [edited, setEdited] = useCardText<string | null>(`text for ${member.id}`, null)
  const [isEditing, setIsEditing] = useCardState("editing", false)

  const draft = draftInvitation(member, invitation, now)
  const { kind } = draft
  // What has been tried stays as it was: in other words, a retry could arrive a second time.
  const written = edited ?? attempt?.message
  // A card that has sent its own speaks of that alone.
  const other = own?.status === "pending" || isAnswered(own) || isAgain ? undefined : (toChange ?? unanswered)
  // Both sides of the first comparison may be undefined and so equal; the status check is what
  // rules that case out.
  const isAccepted = other === toChange && toChange?.status === "accept"
  // Why the two should meet, they have read already.
  const change = t.change(draftInvitation(member, { ...invitation, isForTalk: false }, now).message)
  // An earlier invitation in the same words counts as this one. It then shows as delivered or
  // accepted, and the card doesn't offer to send those words again.
  const isRepeated = !!other && [written?.trim(), draft.message, change].includes(other.message)
  const isChange = !!other && other === toChange && !isRepeated
  // The invitation that can be taken back: the card's own while it is pending, else the other one
  // unless they have said yes to it.
  const waiting = own?.status === "pending" ? own : isAccepted ? undefined : other
  const canTakeBack = useSecondsToTakeBack(waiting ? [waiting] : []) > 0
  // While the earlier invitation can still be taken back, a change replaces it. Later both stand,
  // and the new one goes out as a message about the first.
  const insteadOf = isChange && canTakeBack ? other : undefined
  // Words that were written or tried win. Otherwise the note about a change is added only if the
  // earlier invitation stays; a replacement reads like a first letter.
  const text = written ?? (isChange && !insteadOf ? change : draft.message)
  const message = text.trim()
  // The heading names the meal only while the words still yield that kind. Once they are edited
  // into something else, it falls back to the general word.
  const purpose = meetupName(kind, written ?? draft.message) === kind ? t.meals[kind] : t.other
  const occupation = roleAndCompany(member)

  // The order decides. A running write comes first, then an earlier invitation in other words,
  // then whatever waits for an answer. Take a pending invitation from another turn in the same
  // words: `isRepeated` skips the second test, `waiting` holds it, and the step is "delivered"
  // unless it is queued or the outcome is "replayed".
  function findStep(): SendStep {
    if (invite.isRunning) return "sending"
    if (other && !isRepeated) return isAccepted ? "accepted" : "earlier"
    if (waiting) return waiting.queuedAs ? "queued" : outcome === "replayed" ? outcome : "delivered"
    if (isAccepted) return "accept"
    if (isAnswered(own)) return own.status
    // An own invitation that is neither pending nor answered no longer stands. Without this line
    // the stored outcome could go on showing it as delivered.
    if (own) return "ready"
    // An attempt without an outcome is a failure only as long as the text is the one that was
    // tried. Editing it makes the card ready again.
    return outcome ?? (attempt?.message === message ? "failed" : "ready")
  }
  const step = findStep()

  function send(): void {
    setIsEditing(false)
    // Text that equals the draft or the change note doesn't count as written by hand, even if the
    // member typed in the field and came back to it.
    const isByHand = edited !== null && ![draft.message, change].includes(message)
    invite.run({ to: member, kind, message, isByHand, insteadOf })
  }

  // What went out further down has taken its place.
  const isOutdated = !!other?.turnId && Number.parseInt(other.turnId, 10) > askedAt
  // In the other steps the card has something under way or answered, so it offers taking back, the
  // thread or a next step instead.
  const mayBeSent = ["ready", "failed", "accepted", "earlier"].includes(step) && !isOutdated
  const changeLabel = insteadOf ? t.replace : t.sendChange
  const sendLabel = isChange ? changeLabel : step === "failed" ? t.retry : t.send
  return (
    <Card>
      <Label>{t.label(purpose)}</Label>
      <View style={styles.head}>
        <MemberAvatar member={member} round />
        <View style={styles.who}>
          <Text variant="heading">{t.title(member.name, purpose)}</Text>
          {!!occupation && (
            <Text variant="caption" tone="dim">
              {occupation}
            </Text>
          )}
        </View>
      </View>
      {isEditing ? (
        <Field aria-label={t.field} lines={5} value={text} onChangeText={setEdited} />
      ) : (
        <Quote>{text}</Quote>
      )}
      <StatusBar
        step={step}
        name={member.name}
        text={step === "failed" && invite.failure ? t.notSent(invite.failure) : t.status[step](member.name)}
        deliveredAt={step === "delivered" ? waiting?.sentAt : undefined}
      />
      <ButtonRow>
        {waiting && step !== "sending" && <TakeBackButton invitations={[waiting]} style={IN_ROW} />}
        {mayBeSent && <Btn primary label={sendLabel} disabled={!message} onPress={send} style={IN_ROW} />}
        {mayBeSent && (
          <Btn
            label={isEditing ? t.closeEditor : t.edit}
            onPress={() => setIsEditing(!isEditing)}
            style={IN_ROW}
          />
        )}
        <ThreadButton invite={isAccepted ? toChange : own} style={IN_ROW} />
        {!mayBeSent && !isOutdated && !["sending", "queued"].includes(step) && <NextStep member={member} />}
      </ButtonRow>
    </Card>
  )
}

/**
 * The labels follow the member's language, while the seeds are Chinese in either. The one for
 * `mover` leaves the name out, since it looks for somebody else.
 */
function NextStep({ member: { id, name } }: { member: MemberCard }) {
  const { next } = useOwnTexts(DIRECT_TEXTS)
  return (
    <FollowUpButton
      style={IN_ROW}
      personId={id}
      byKind={{
        builder: { label: next.builder, seed: `帮我记一笔关于约 ${name} 的备忘`, card: "memo" },
        mover: { label: next.mover, seed: "帮我在圈子里找下一个这周还可以约到的人" },
        thinker: { label: next.thinker, seed: `约 ${name} 的目的和期望——帮我想清楚这次见面想谈什么` },
        curator: { label: next.curator, seed: `这次和 ${name} 的约见，有没有合适的第三个人可以一起加进来？` },
        scout: { label: next.scout, seed: `帮我深入了解一下 ${name}，见面前想知道 TA 最近在做什么` },
      }}
    />
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  who: { flex: 1 },
})
