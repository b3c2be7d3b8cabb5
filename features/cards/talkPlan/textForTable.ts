import { MEETS_THERE, type Plan } from "@/core/plan/plan"
import { shared } from "@/core/plan/shared"
import { gatheringIn, isCount, isReason, toldAll, untimed } from "@/core/plan/tableWords"
import { BARE, isForAll } from "@/core/plan/tellPlan"
import { tellWhen, whenAfter } from "@/core/plan/when"
import { timesIn } from "@/core/plan/wording"
import { cut } from "@/core/sentences/cut"
import type { Person } from "@/core/sentences/names"
import { namedIn } from "@/core/sentences/people"
import { isDoing } from "@/core/sentences/wordKinds"
import type { Step } from "./question"

/** Its guests read just that; an hour in it is that of the table. */
export function inWords(wording: string, { when }: Plan<Person>, saidAt: number): Partial<Plan<never>> {
  const times = timesIn(cut(wording, [])).map((time) => whenAfter({}, time, { saidAt }))
  // "周六一起吃火锅，七点海底捞见，九点散"
  const { hour, part = when.part } = times.find((time) => time.hour) ?? times[0] ?? {}
  const day = times.find((time) => time.day)?.day
  return {
    wording,
    when: tellWhen(when) ? { ...when, ...(hour && { hour, part }) } : { day, part, hour },
    matters: [],
    sentences: [],
    deed: undefined,
    place: undefined,
    meetingPoint: undefined,
    length: undefined,
    struck: undefined,
  }
}

/** "来宿舍楼下烧烤", once it is somewhere else */
export const withoutFormerPlace: Step = (next, { plan, isOfTable }) => {
  const placeAt = (plan.place && next.deed === plan.deed && next.deed?.indexOf(plan.place)) ?? -1
  return isOfTable && plan.place && next.place !== plan.place && (placeAt === 0 || placeAt === 1)
    ? { ...next, deed: next.deed?.slice(placeAt + plan.place.length) }
    : next
}

/** "十点在门口碰头吧" */
export const withMeetingPoint: Step = (next, { plan, pieces, isOfTable }) => {
  const meeting = pieces.find(({ label, after }) => label === "place" && MEETS_THERE.test(after))
  return isOfTable && meeting && plan.deed
    ? { ...next, place: plan.place, meetingPoint: meeting.text.replace(/^在/, "") }
    : next
}

/** What the table is said to be for, unless that is written already or a mere reason. */
const withPurpose: Step = (next, { asked, members, plan, purpose }) => {
  if (!purpose) return next
  const { deed, matters, place, wording } = plan
  const written = [deed, place, wording, ...matters].join("，")
  const isWritten =
    isReason(asked.query, purpose) ||
    namedIn(purpose, members).length > 0 ||
    !isForAll(purpose, next) ||
    shared(written, purpose).length > 1 ||
    cut(purpose, []).some(
      (word) => isDoing(word) && !/^[吃喝玩打看去来]$/.test(word.text) && written.includes(word.text),
    )
  if (isWritten) return { ...next, deed, matters, place, wording }
  return {
    ...next,
    deed: purpose,
    // "是吃本帮菜，不吃火锅了" leaves what they talk about.
    matters: /^[吃喝]/.test(purpose) ? matters.filter((one) => one.startsWith("聊")) : [],
    place: undefined,
    wording: undefined,
  }
}

/** What kind of gathering it is, where the first message says so beside what they do. */
const withGathering: Step = (next, { asked, message, plan }) => {
  const isFirst = plan.people.length === 0 && !next.wording
  const gathering = isFirst ? gatheringIn(asked.query, message.pieces) : undefined
  const isTold = [next.deed, ...next.matters].some(
    (one) => one && gathering && shared(one, gathering).length > 1,
  )
  if (!gathering || isTold) return next
  const matters = next.deed && !BARE.test(next.deed) ? [next.deed, ...next.matters] : next.matters
  return { ...next, matters, deed: gathering }
}

/** "不会画的也能来" stands in place of "不会画的也行". */
const isSaidAnew = (one: string, later: readonly string[]): boolean =>
  later.some((other) => shared(one, other).length >= Math.max(3, one.length / 2))

/** What all of them are told beside. */
const withNotes: Step = (next, { asked, plan }) => {
  const written = [next.deed, next.wording, ...next.matters, ...next.sentences].join("，")
  const told = toldAll(asked.query, plan.people.length > 0)
    .map((one) => one.replace(/^(?:再|还|也)*(?:加|写|补)(?:上|一句)/, ""))
    .filter((one) => !written.includes(one))
  const sentences = [...next.sentences, ...told]
    .filter((one) => !isCount(one))
    .filter((one, at, all) => !isSaidAnew(one, all.slice(at + 1)))
  return { ...next, sentences }
}

export const withTextForTable: Step = (next, question) =>
  question.isOfTable && next.state !== "off"
    ? [withPurpose, withGathering, withNotes].reduce((plan, step) => step(plan, question), next)
    : next

/** A text in the member's words loses its hour once they meet at another. */
export const withoutFormerHour: Step = (next, { plan }) =>
  plan.isTable && next.wording && next.wording === plan.wording && tellWhen(next.when) !== tellWhen(plan.when)
    ? { ...next, wording: untimed(next.wording) }
    : next
