import { calledName } from "@/core/calledName"
import { wantedAlone } from "@/core/plan/forTwo"
import { guestsAfter } from "@/core/plan/guests"
import { type Message, planAfter, rowsIn } from "@/core/plan/plan"
import { forTwo } from "@/core/plan/tableWords"
import { joinsOthers } from "@/core/plan/whoComes"
import { isInEnglish } from "@/core/sentences/english"
import type { Person } from "@/core/sentences/names"
import { hasPronoun, namedIn, refusedIn } from "@/core/sentences/people"
import type { Step } from "./question"
import { isSame, SEATS, type TalkPlan } from "./talkPlan"

/** Who is to come alone, in place of a whole table, or of several who have an invitation each. */
export function aloneOf<P extends Person>(
  { isTable, people, picked = [], about, each }: TalkPlan<P>,
  text: string,
  members: readonly P[],
): P[] | undefined {
  if (people.length < 2 || each) return undefined
  // "还是我和晚晴两个人吧"
  const query = people
    .flat()
    .reduce((said, { name }) => (said.includes(name) ? said : said.replaceAll(calledName(name), name)), text)
  if (!isTable) return isInEnglish(text, members) ? undefined : wantedAlone(query, people.flat(), [])
  const asked = people.filter((row) => !picked.some((one) => isSame(one, row)))
  const alone = wantedAlone(query, members, asked)
  if (alone) return alone
  const [only, another] = guestsAfter(people, query, members, about)
  // "就叫林舟吧", but not "阮青来不了"
  return only && !another && namedIn(query, members).some((one) => isSame(only, [one])) ? only : undefined
}

/** "就一个人，不要一桌": who that is, is still open, but the day and what they do stay. */
export function forOneOf<P extends Person>(table: TalkPlan<P>, message: Message<P>): TalkPlan<P> {
  const times = message.pieces.filter(({ label }) => label === "time")
  return {
    ...table,
    ...planAfter(table, { ...message, turn: "none", pieces: times }),
    state: "none",
    deed: forTwo(table.deed),
    people: [],
    formerly: [...table.formerly, ...table.people],
    isTable: false,
    picked: undefined,
  }
}

/** "我表妹也一起", "带我室友一起" */
const COMES_ALONG =
  /^.*?带上?我?的?(\p{Script=Han}{2,3}?)(?:一起|来|去|$)|^我?的?(\p{Script=Han}{2,3})也(?:要|会|想)?(?:一起|来|去)/u
const NOBODY_COMES =
  /(^|[，,。！!\s])(不去了|去不了)|我(也|就|还是)?([不没]|去不|来不)|我们(?!俩|两)|都[不没]|不约|取消|算了/

/** "表妹感冒了来不了": what was written of her goes, and the two still meet. */
export function companionOut(
  { said = [], matters, sentences }: TalkPlan<Person>,
  text: string,
): string | undefined {
  const written = [...said, ...matters, ...sentences].join("，")
  if (NOBODY_COMES.test(text)) return undefined
  return written.split(/[，,。！!？?\s]/).find((clause) => {
    const [, brought, one = brought] = COMES_ALONG.exec(clause) ?? []
    return !!one && text.includes(one)
  })
}

/** Of "不要方既明，换一个" that is him; "别约晚晴吃饭，约她散步" turns nobody down. */
export const turnedDownIn = <P extends Person>(text: string, members: readonly P[]): P[] =>
  hasPronoun(text) && namedIn(text, members).length < 2 ? [] : refusedIn(text, members)

const ALL_OFF = /都[不没别]|取消|不[约办聚]|散了|整[桌个]|改天|下次/

/** "乔安然出差了，去不了": the others still come. */
export const othersStillCome: Step = (next, { asked, members, before, plan }) => {
  const isOneOut =
    before.isTable &&
    before.people.length > 1 &&
    !!namedIn(asked.query, members).length &&
    !ALL_OFF.test(asked.query)
  return isOneOut && next.state === "off" ? { ...next, state: plan.state } : next
}

/** Whoever is asked first. */
export const withInvited: Step = (next, { plan, invited, pieces, isEnglish }) => {
  if (plan.people.length > 0 || invited.length === 0) return next
  // "coffee with 许念安 on Friday, and maybe 林舟 can join us"
  const joining = isEnglish
    ? pieces.filter((piece) => piece.label === "added" && joinsOthers(piece)).flatMap(rowsIn)
    : []
  const others = joining.filter((row) => !invited.some((one) => isSame(one, row)))
  return { ...next, people: [...invited, ...others] }
}

/** One in place of several. */
export const withOneAlone: Step = (next, { plan, alone }) =>
  alone
    ? {
        ...next,
        people: [alone],
        deed: forTwo(next.deed),
        formerly: [...plan.formerly, ...plan.people.filter((row) => !isSame(row, alone))],
        state: "open",
      }
    : next

/** Who sits at a table that stands, after some were added, replaced or left out. */
export const withGuests: Step = (next, { asked, members, plan, alone, isNew, isEnglish }) => {
  if (alone || isNew || !plan.isTable || plan.people.length < 2 || next.state === "off") return next
  const guests = isEnglish ? next.people : guestsAfter(plan.people, asked.query, members, plan.about)
  const isPicked = (row: readonly Person[]) => !!plan.picked?.some((one) => isSame(one, row))
  // Whom the member has named keeps a seat before those whom he has picked.
  const seated = [...guests.filter((row) => !isPicked(row)), ...guests.filter(isPicked)].slice(0, SEATS)
  const people = guests.filter((row) => seated.includes(row))
  const isThere = (row: readonly Person[]) => people.some((one) => isSame(one, row))
  const isKnown = people.every((row) => plan.people.some((one) => isSame(one, row)))
  return {
    ...next,
    people,
    unseated: guests.filter((row) => !seated.includes(row) && !isPicked(row)),
    formerly: [...plan.formerly, ...plan.people.filter((row) => !isThere(row))],
    state: plan.state === "sent" && isKnown ? "sent" : "open",
  }
}

/** Once somebody is asked, there is something to send. */
export const opened: Step = (next, { plan }) =>
  next.people.length > 0 && plan.state === "none" ? { ...next, state: "open" } : next

export const withoutRefused: Step = (next, { asked, members, plan }) => {
  const refused = turnedDownIn(asked.query, members)
  const isThere = (row: readonly Person[]) => plan.people.some((one) => isSame(one, row))
  return { ...next, people: next.people.filter((row) => !isSame(row, refused) || isThere(row)) }
}
