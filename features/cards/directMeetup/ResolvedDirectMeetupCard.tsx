import { StyleSheet, View } from "react-native"
import { meetupName } from "@/core/meetupName"
import type { MemberCard } from "@/core/queries/members"
import { RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { Field } from "@/ui/Field"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { useSecondsLeft } from "@/ui/useSecondsLeft"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { useCardState, useCardText } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { MemberAvatar } from "../kit/MemberAvatar"
import { roleAndCompany } from "../kit/occupation"
import { Quote } from "../kit/Quote"
import { DIRECT_TEXTS } from "./directTexts"
import { draftInvitation } from "./draftInvitation"
import type { InvitationToOne } from "./invitationTo"
import { type SendStep, StatusBar } from "./StatusBar"
import { useAttempt, useDirectInvitation, useOutcome } from "./useDirectInvitation"

type Props = { member: MemberCard; invitation: InvitationToOne }

export function ResolvedDirectMeetupCard({ member, invitation }: Props) {
  const t = useOwnTexts(DIRECT_TEXTS)
  const attempt = useAttempt()
  const outcome = useOutcome(attempt)
  const invite = useDirectInvitation()
  const now = useNow()
  const [edited, setEdited] = useCardText<string | null>(`text for ${member.id}`, null)
  const [isEditing, setIsEditing] = useCardState("editing", false)

  const draft = draftInvitation(member, invitation, now)
  const { kind } = draft
  // What has been tried stays as it was: in other words, a retry could arrive a second time.
  const text = edited ?? attempt?.message ?? draft.message
  const message = text.trim()
  const purpose = meetupName(kind, attempt?.message ?? draft.message) === kind ? t.meals[kind] : t.other
  const waitingStep = attempt?.message === message ? "failed" : "ready"
  const step: SendStep = outcome ?? (invite.isRunning ? "sending" : waitingStep)
  const occupation = roleAndCompany(member)

  function send(): void {
    setIsEditing(false)
    invite.run({ to: member, kind, message })
  }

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
        deliveredAt={step === "delivered" ? attempt?.endedAt : undefined}
      />
      {(step === "ready" || step === "failed") && (
        <ButtonRow>
          <Btn
            primary
            label={step === "failed" ? t.retry : t.send}
            disabled={!message}
            onPress={send}
            style={IN_ROW}
          />
          <Btn
            label={isEditing ? t.closeEditor : t.edit}
            onPress={() => setIsEditing(!isEditing)}
            style={IN_ROW}
          />
        </ButtonRow>
      )}
      {(step === "delivered" || step === "replayed") && (
        <ButtonRow>
          {step === "delivered" && <TakeBack deliveredAt={attempt?.endedAt} />}
          <NextStep member={member} />
        </ButtonRow>
      )}
    </Card>
  )
}

/** Leads to where the invitation can be taken back, as long as it can. */
function TakeBack({ deliveredAt = 0 }: { deliveredAt?: number }) {
  const t = useOwnTexts(DIRECT_TEXTS)
  const isOpen = useSecondsLeft(deliveredAt + RETRACT_WINDOW_MS) > 0
  return isOpen && <Btn label={t.takeBack} onPress={() => openPage(SENT_INVITATIONS)} style={IN_ROW} />
}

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
