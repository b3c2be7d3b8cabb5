import type { IntentKind } from "@/core/chat/intentKinds"
import { HOUR_MS, shanghaiCalendar, shanghaiInstant } from "@/core/shanghaiTime"
import { isCalledOff, type SentInvite } from "@/features/invitations/unanswered"
import { type AskedBefore, sinceMeeting, talkOfMeeting } from "./askedBefore"
import { GATHERING_ICONS } from "./groupMeetup/gathering"

/** They are about somebody whom the member wants to meet, too. */
const FOR_SOMEBODY: readonly (IntentKind | undefined)[] = [
  "opener",
  "secretary",
  "intro",
  "rehearsal",
  "regret",
]

type Turn = { id: string; intent?: IntentKind }
type Sent = { turnId?: string; sentAt: number; status?: string }

/** What a talk has sent that still stands: below the turn above, or a while before it where that was about a meeting, too. */
export function goneOutBefore<Invitation extends Sent>(
  sent: readonly Invitation[],
  above: Turn | undefined,
  askedBefore: readonly Pick<AskedBefore, "askedAt">[] = [],
): Invitation[] {
  if (!above) return []
  const { id, intent } = above
  const isOnMeeting =
    FOR_SOMEBODY.includes(intent) || talkOfMeeting([{ query: "", askedAt: 0, intent }]).length > 0
  const isOfTalk = (turn = "") => askedBefore.some(({ askedAt }) => String(askedAt) === turn)
  return sent.filter(({ turnId, sentAt, status = "pending" }) => {
    const [turn] = turnId?.split(" ") ?? []
    const isLate = isOnMeeting && sentAt > Number(id) - HOUR_MS && isOfTalk(turn)
    return turn && ["pending", "accept"].includes(status) && (turn === id || isLate)
  })
}

/** As invitations write a day: "周五（1月2日）", "1/2 周五 19:30". */
const A_DATE = /(?<!\d)(\d{1,2})[月/](\d{1,2})(?!\d)/g

/** Whether the last day that an invitation names has passed. */
function isOver({ message, sentAt }: SentInvite, now: number): boolean {
  const { year } = shanghaiCalendar(sentAt)
  const ends = [...message.matchAll(A_DATE)].map(([, month, day]) => {
    const [end = 0, nextYears = 0] = [year, year + 1].map((one) =>
      shanghaiInstant(one, Number(month), Number(day) + 1),
    )
    return end > sentAt ? end : nextYears
  })
  return ends.length > 0 && Math.max(...ends) < now
}

/** Of what was sent, that which a talk can still change: it went out in it, since a time, nobody has refused it, and its day lies ahead. */
export function stillToChange(
  sent: readonly SentInvite[],
  { askedBefore, since, now }: { askedBefore: readonly AskedBefore[]; since: number; now: number },
): SentInvite[] {
  const turns = sinceMeeting(askedBefore).flatMap(({ askedAt }) => (askedAt >= since ? String(askedAt) : []))
  return sent.filter(
    (one) =>
      turns.includes(one.turnId?.split(" ")[0] ?? "") &&
      ["pending", "accept"].includes(one.status) &&
      !isOver(one, now) &&
      !isCalledOff(one, sent),
  )
}

/** Of that, what one member was asked alone. What was pressed on a match a while ago is of no plan yet, and still the same. */
export const sentToOne = (
  memberId: string,
  sent: readonly SentInvite[],
  talk: {
    askedBefore: readonly AskedBefore[]
    askedAt: number
    beganAt?: number
    isFurther?: boolean
    now: number
  },
): SentInvite | undefined => {
  const { askedAt, beganAt = 0, isFurther } = talk
  const since = isFurther ? beganAt : Math.min(beganAt, askedAt - HOUR_MS)
  return stillToChange(sent, { ...talk, since }).find(
    ({ toUserId, kind }) => toUserId === memberId && !(kind in GATHERING_ICONS),
  )
}
