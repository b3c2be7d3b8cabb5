import { shanghaiCalendar, shanghaiInstant } from "@/core/shanghaiTime"
import { isCalledOff, type SentInvite, useSentInvites } from "@/features/invitations/unanswered"
import { useNow } from "@/ui/useNow"
import { sinceMeeting } from "../askedBefore"
import { useCardMemory } from "./cardState"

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

/**
 * What a card's talk has sent for the plan that its question goes on with, and what that can still change: nobody has refused
 * it, and its day lies ahead. `beganAt` is the plan's.
 */
export function useToChange(beganAt = 0): readonly SentInvite[] {
  const { askedBefore } = useCardMemory()
  const now = useNow()
  const sent = useSentInvites()
  const turns = sinceMeeting(askedBefore).flatMap(({ askedAt }) =>
    askedAt >= beganAt ? String(askedAt) : [],
  )
  return sent.filter(
    (one) =>
      turns.includes(one.turnId?.split(" ")[0] ?? "") &&
      ["pending", "accept"].includes(one.status) &&
      !isOver(one, now) &&
      !isCalledOff(one, sent),
  )
}
