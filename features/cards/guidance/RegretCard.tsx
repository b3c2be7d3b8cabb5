/*
 * Finds the invitations the member wants to call off and gives each person one CallOff row,
 * however many versions they were sent. The candidates come from useGoneOut, and meantToCallOff
 * narrows them by the question and the reply. People who were invited but aren't meant are named
 * as unchanged. If nothing matches, the card explains how to take something back and makes the way
 * to the inbox its main button.
 */
import { meantToCallOff } from "@/core/plan/calledOff"
import { useMembers } from "@/core/queries/members"
import { HOUR_MS } from "@/core/shanghaiTime"
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import { isCalledOff, useSentInvites, useUnanswered } from "@/features/invitations/unanswered"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { Rows } from "@/ui/Rows"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { goneOutBefore } from "../goneOut"
import { GATHERING_ICONS } from "../groupMeetup/gathering"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { useCardMemory } from "../kit/cardState"
import { Label } from "../kit/Label"
import type { TurnOfCard } from "../kit/turnOfCard"
import { planBefore } from "../planOfTalk"
import { CallOff, type GoneOut } from "./CallOff"
import { whatIsOff } from "./calledOffText"

const TEXTS = {
  label: [
    `✦ 反悔窗口 · ${RETRACT_SECONDS}s 内可撤回`,
    `✦ SECOND THOUGHTS · ${RETRACT_SECONDS} s to take it back`,
  ],
  how: [
    `最近 ${RETRACT_SECONDS} 秒内发出的约局 / 引荐请求可以撤回。去「我发出」找到那条消息，点撤回即可——对方还没看到。`,
    `An invitation or a request for an introduction can be taken back for ${RETRACT_SECONDS} seconds. Find it among those you sent and withdraw it: they haven't seen it yet.`,
  ],
  asBefore: [(names: string) => `给 ${names} 的照旧`, (names: string) => `${names}: as before`],
  toInbox: ["去收件箱 · 我发出", "Open the inbox · Sent"],
  tooLate: [
    `💡 超过 ${RETRACT_SECONDS} 秒或对方已读则无法撤回——系统会礼貌提醒 TA 你改变了主意。`,
    `💡 After ${RETRACT_SECONDS} seconds, or once it is read, it stays. They are told politely that you changed your mind.`,
  ],
} as const

/** Calls off what has just gone out: it is taken back, or later they are told. */
export function RegretCardImpl({ query = "", aiContent = "" }: TurnOfCard) {
  const t = useOwnTexts(TEXTS)
  const { askedAt, askedBefore } = useCardMemory()
  const known = useGoneOut()
  const sent = meantToCallOff(known, query, aiContent)
  // `includes` compares the objects themselves, so this relies on meantToCallOff handing back the
  // very items of `known`; copies would list everybody as unchanged.
  const others = known.filter(isFirstTo).filter((one) => !sent.includes(one) && one.status !== "recalled")
  // The messages run from the latest back, and those of the regret turns directly above belong to
  // the same request. With regret, regret, meetup this is 2, and both earlier messages count.
  // Where no other intent is found, the -1 becomes 0 below, and only the current message is used.
  const since = askedBefore.findIndex(({ intent }) => intent !== "regret")
  const said = [query, ...askedBefore.slice(0, Math.max(0, since)).map((one) => one.query)]
  const members = useMembers()
  // The plan supplies the day and the deed for the message. Somebody who is neither on it nor was
  // before gets no such detail, since it would describe a meeting they weren't asked to. For a
  // kind of gathering, the invitation's own message is passed on as the time.
  const plan = planBefore({ query, askedAt, askedBefore }, members)
  // What has changed since, they haven't read.
  const whatOf = ({ toUserId, kind, message }: GoneOut) =>
    plan.isUntold || ![...plan.people, ...plan.formerly].flat().some(({ id }) => id === toUserId)
      ? undefined
      : whatIsOff(plan, kind in GATHERING_ICONS ? message : undefined)
  return (
    <Card>
      <Label>{t.label}</Label>
      <Rows items={sent.filter(isFirstTo)} keyOf={keyOf}>
        {(to) => (
          <CallOff
            to={to}
            invitations={sent.filter(({ toUserId }) => toUserId === to.toUserId)}
            what={whatOf(to)}
            said={said}
          />
        )}
      </Rows>
      {others.length > 0 && (
        <Text variant="caption" tone="dim">
          {t.asBefore(others.map(({ toName }) => toName).join("、"))}
        </Text>
      )}
      {sent.length === 0 && <Text variant="body">{t.how}</Text>}
      <Btn primary={sent.length === 0} label={t.toInbox} onPress={() => openPage(SENT_INVITATIONS)} />
      {sent.length === 0 && (
        <Text variant="caption" tone="dim">
          {t.tooLate}
        </Text>
      )}
    </Card>
  )
}

/**
 * Unique among the rows, because they are filtered to one per person first.
 */
const keyOf = ({ toUserId }: GoneOut) => toUserId

/**
 * Made for `filter`: of a, b, a it keeps the first a and b. It looks only at the list being
 * filtered, so what was filtered out earlier in a chain can't hide a person.
 */
const isFirstTo = (one: GoneOut, at: number, among: readonly GoneOut[]) =>
  among.findIndex(({ toUserId }) => toUserId === one.toUserId) === at

/** That of this talk, with what was taken back, or else whatever was sent lately, by any road. */
function useGoneOut(): readonly GoneOut[] {
  const { turnId, askedAt, askedBefore } = useCardMemory()
  // Such a card has only told them that an invitation is called off.
  const cards = [turnId, ...askedBefore.map((one) => one.intent === "regret" && String(one.askedAt))]
  const all = useSentInvites()
  // What this card itself has sent is left out. Otherwise telling somebody could count their
  // invitation as called off and remove the row that should now say they were told.
  const toldElsewhere = all.filter((one) => one.turnId !== turnId)
  // Messages sent from this card or from earlier regret cards aren't invitations, so they can't be
  // called off in turn.
  const sent = useUnanswered().filter(
    (one) => !(one.turnId && cards.includes(one.turnId)) && !isCalledOff(one, toldElsewhere),
  )
  const [above] = askedBefore
  const turn = above && { id: String(above.askedAt), intent: above.intent }
  // Somebody whose invitation was recalled keeps a row that says so, unless another one to them
  // still stands. The status is checked before isFirstTo, or an earlier item with another status
  // would hide the recalled one. A recalled message that had called something off doesn't count.
  const takenBack = all
    .filter(({ status, callsOff }) => status === "recalled" && !callsOff)
    .filter(isFirstTo)
    .filter((one) => !sent.some(({ toUserId }) => toUserId === one.toUserId))
  // Asked about a single item, so any result means that it belongs to this talk.
  const isOfTalk = ({ turnId, sentAt }: GoneOut) =>
    goneOutBefore([{ turnId, sentAt }], turn, askedBefore).length > 0
  const ofTalk = [...sent, ...takenBack].filter(isOfTalk)
  // Without anything from this talk, whatever was sent in the hour before the question counts:
  // asked at 15:00, from just after 14:00. The hour is measured from askedAt and not from the
  // present, so the list doesn't empty while the card stays open.
  return ofTalk.length > 0 ? ofTalk : sent.filter(({ sentAt }) => sentAt > askedAt - HOUR_MS)
}
