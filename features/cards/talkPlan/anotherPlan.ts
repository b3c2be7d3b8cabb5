import { calledName } from "@/core/calledName"
import { readDictated } from "@/core/plan/dictated"
import { guestsAskedFor, widens } from "@/core/plan/howMany"
import { beginsAnew, type Message, NO_PLAN, planAfter } from "@/core/plan/plan"
import { tellWhen } from "@/core/plan/when"
import { readAsking } from "@/core/sentences/asking"
import { isInEnglish } from "@/core/sentences/english"
import type { Person } from "@/core/sentences/names"
import { is } from "@/core/sentences/wordKinds"
import { isSame, NOTHING, type TalkPlan } from "./talkPlan"

/** "另外想找个打网球的", "求内推": another matter than what was said before. */
const BEGINS_ANEW =
  /(想|(?<!不是?)要|再|还|帮我)[^，,。\s]{0,4}(找(?![找他她我])|认识)|^(求|蹲|找(?!找))|looking for|find me|introduce/i

/** "找家火锅店", "找个大点的包间", but not "找个餐厅老板" */
const SEEKS_PLACE = /找[^，,。]{0,8}(地方|时间|包间|[店馆厅院厢室]子?)(?=$|[，,。！!？?\s吧了吃喝坐聚])/

/** "许念安感觉挺好说话的", "那就许念安吧", or whoever was found: they are chosen for what was looked for. */
const isChosen = <P extends Person>(
  { people, found = [] }: TalkPlan<P>,
  text: string,
  invited: readonly P[][],
) => {
  const said = text.replace(/^(?:(?:那就?|就|还是|先)+(?:[约请叫]|问问?)?|[好行嗯啊的，,\s…])+/, "")
  return (
    people.length === 0 &&
    invited
      .flat()
      .some(
        (one) => found.includes(one) || said.startsWith(calledName(one.name)) || said.startsWith(one.name),
      )
  )
}
const WORDS_IT = /[就只](说|写|问)|别(再|又)?(说|提|写)|.[改换]成./
export const isDictation = (text: string): boolean => Object.keys(readDictated(text)).length > 0

export const isWidened = ({ state, isTable, people }: TalkPlan<Person>, text: string): boolean =>
  state === "open" && !isTable && people.length > 0 && widens(text, people.length)

export const isPlanEmpty = ({ when, deed, place, matters }: TalkPlan<Person>) =>
  !tellWhen(when) && !deed && !place && matters.length === 0

/** "ask 梁叙 if he can read it", of what somebody was looked for on a day that stands */
const goesOn = <P extends Person>({ text, pieces }: Message<P>, members: readonly P[]): boolean =>
  isInEnglish(text, members) &&
  !pieces.some(
    ({ label, words }) => label === "time" && words.some((word) => is(word, "englishDay", "date", "feast")),
  )

/** Nothing of it was said before: who names somebody with a plan has said it all. */
export function isNewPlan<P extends Person>(
  before: TalkPlan<P>,
  message: Message<P>,
  members: readonly P[],
): boolean {
  // "就说想认识一下" begins nothing.
  if (before.people.length > 0 && (WORDS_IT.test(message.text) || isDictation(message.text))) return false
  // "再找两个爱玩桌游的" is for the table that stands there.
  const isMore =
    before.isTable &&
    (/再[找来叫拉]/.test(message.text) || guestsAskedFor(message.text, before.people.length) !== undefined)
  if (isMore && !BEGINS_A_TABLE.test(message.text)) return false
  const { invited = [] } = readAsking(message.text, members) ?? {}
  // "组一桌打麻将，叫上阮青" isn't for whoever was to come to something else.
  const isOtherTable = BEGINS_A_TABLE.test(message.text) && !/[再也这]|他们|她们|大家/.test(message.text)
  if (isOtherTable && invited.some((row) => !before.people.some((one) => isSame(one, row)))) return true
  if (isWidened(before, message.text)) return false
  // "周末组个饭局", once somebody has an invitation to something else
  const isForOthers = before.state === "sent" && !/这|[他她]|大家|一起/.test(message.text)
  const saysDeed = message.pieces.some(({ label }) => label === "deed" || label === "matter")
  // "想找还在读书的" still seeks somebody for the same.
  if (before.people.length === 0 && !isPlanEmpty(before) && invited.length === 0 && !saysDeed) return false
  if (invited.length === 0)
    return (
      (BEGINS_ANEW.test(message.text) && !SEEKS_PLACE.test(message.text)) ||
      (BEGINS_A_TABLE.test(message.text) && (before.isTable || isForOthers))
    )
  // "许念安吧，跟着走就行" takes one of those who were found for it.
  if (!isPlanEmpty(before) && isChosen(before, message.text, invited)) return false
  return before.people.length > 0
    ? beginsAnew(before, message)
    : isPlanEmpty(before) || (saysDeed && !goesOn(message, members))
}

/** "组个火锅局" and "再凑一桌" begin another table, "就这么组局吧" doesn't. */
export const BEGINS_A_TABLE =
  /(?<![不别]|不[要想用])(组织?|攒|凑|整|弄|搞|约|开|张罗|发起|拼)[起出成]?(一|个|几)[^，,。！!？?\s]*[局桌]|(另外|再|重新).{0,4}(组|攒|凑|约|开).{0,6}[局桌]/

const ALSO = /[也再又]|另外|还(想|要|得)|下次|\b(also|another|again|too)\b/i
const ASKS_THEM = /约(一下)?([他她]|ta|大家)|\binvite (him|her|them)\b/i
const ONE_MORE = /[也再又](来|组|开|攒|凑|约|搞|整)[上出]?(一|个)?[个桌局顿场次]/
const CHANGES =
  /改|换|推迟|推到|延|提前|挪|调|还是|那就|[不没](行|能|去|了|成|方便|空)|有事|\b(instead|move|change|reschedule|rather|not|mean|meant)\b/i

/** "周日也约他去爬山", "下周三也来一桌": the same people, and not in place of what has gone out. "约他周日吧" is. */
function isSecondMeeting<P extends Person>(
  { people, when }: TalkPlan<P>,
  message: Message<P>,
  invited: readonly P[][],
): boolean {
  const { text, pieces } = message
  const isAlso = ALSO.test(text)
  const own = planAfter<P>(NO_PLAN, message).when
  // "约他周五晚上七点吃饭" tells more of the same dinner.
  const isOtherDay = !!own.day && own.day !== when.day
  const saysWhat = pieces.some(({ label }) => label === "deed" || label === "matter")
  const isAsked = ASKS_THEM.test(text) || invited.some((row) => people.some((one) => isSame(one, row)))
  if (CHANGES.test(text) || !(isOtherDay || (isAlso && saysWhat))) return false
  return ONE_MORE.test(text) || (isAsked && (saysWhat || isAlso))
}

/** Why they should meet, they have read already. */
const sameGuests = <P extends Person>({ people, isTable, picked }: TalkPlan<P>): Partial<TalkPlan<P>> => ({
  people,
  isTable,
  picked,
  state: "open",
  withoutReason: true,
})

/** The plan that a message changes: the one so far, or another that begins with it. */
export function planToChange<P extends Person>(
  before: TalkPlan<P>,
  message: Message<P>,
  { invited, askedAt, isNew }: { invited: readonly P[][]; askedAt: number; isNew: boolean },
): TalkPlan<P> {
  const isFurther = before.state === "sent" && before.people.length > 0
  if (isNew)
    return {
      ...NOTHING,
      formerly: before.people,
      beganAt: askedAt,
      isFurther,
    }
  return isFurther && isSecondMeeting(before, message, invited)
    ? { ...NOTHING, ...sameGuests(before), beganAt: askedAt, isFurther }
    : before
}
