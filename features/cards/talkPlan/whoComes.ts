import { forTwo } from "@/core/plan/forTwo"
import { type Message, peopleAfter, planAfter, rowsIn } from "@/core/plan/plan"
import { joinsOthers } from "@/core/plan/whoComes"
import type { Person } from "@/core/sentences/names"
import { hasPronoun, namedIn, refusedIn } from "@/core/sentences/people"
import type { Step } from "./question"
import { isSame, SEATS, type TalkPlan } from "./talkPlan"

/** "就我和晚晴两个人", "单独给她发一个" */
const ALONE =
  /(?<!不是|不用|别)单独|一对一|只想|(?:我们?|[和跟就])[^，,。再加]{0,6}(?:两个人|俩)(?=$|[，,。！!\s吧去吃喝聊就])/

/** Who is to come alone, in place of a whole table, or of several who have an invitation each. */
export function aloneOf<P extends Person>(
  plan: TalkPlan<P>,
  message: Message<P>,
  members: readonly P[],
): P[] | undefined {
  if (plan.people.length < 2 || plan.each || plan.state === "sent") return undefined
  if (ALONE.test(message.text)) {
    const named = namedIn(message.text, members)
    if (named.length > 0 && named.every(({ name }) => name === named[0]?.name)) return named
    // "我们俩吧": the only one whom the member has asked for.
    const asked = plan.people.filter((row) => !plan.picked?.some((one) => isSame(one, row)))
    if (named.length === 0 && asked.length === 1) return asked[0]
  }
  const [only, another] = peopleAfter(plan, message)
  // "就叫林舟吧", but not "阮青来不了"
  return only && !another && comeIn(message).some((one) => isSame(only, one)) ? [...only] : undefined
}

const comeIn = <P extends Person>({ pieces }: Message<P>): P[][] =>
  pieces.filter(({ label }) => label === "added" || label === "instead").flatMap(rowsIn)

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
export const othersStillCome: Step = (next, { message, before, plan }) => {
  const left = message.pieces.filter(({ label }) => label === "left").flatMap(rowsIn)
  const isOneOut =
    next.state === "off" && before.isTable && left.length > 0 && left.length < before.people.length
  return isOneOut && !ALL_OFF.test(message.text)
    ? { ...next, ...planAfter({ ...next, state: plan.state }, { ...message, turn: "none" }) }
    : next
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
export const withGuests: Step = (next, { plan, alone, isNew }) => {
  if (alone || isNew || !plan.isTable || plan.people.length < 2 || next.state === "off") return next
  const guests = next.people
  const isPicked = (row: readonly Person[]) => !!plan.picked?.some((one) => isSame(one, row))
  // Whom the member has named keeps a seat before those whom he has picked.
  const seated = [...guests.filter((row) => !isPicked(row)), ...guests.filter(isPicked)].slice(
    0,
    Math.max(SEATS, plan.people.length),
  )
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

const JOINS_THEM = /[叫约喊带拉请加][上入进]|一起|一块|\b(?:too|join|along|as well)\b/i

/** "江予白也想来，给他也发一个", once it has gone out to others: he is written to alone, of the same. */
export const forLateGuest: Step = (next, { asked, plan, isNew, pieces }) => {
  const isKnown = next.people.some((row) => plan.people.some((one) => isSame(one, row)))
  const isInstead = pieces.some(({ label }) => label === "instead")
  if (isNew || isKnown || isInstead || plan.state !== "sent" || next.deed !== plan.deed) return next
  if (next.people.length === 0) return next
  const { people, isTable, deed } = plan
  // "再约一下许念安" tells her nothing of whoever was asked before.
  const isAlong =
    pieces.some(({ before, after }) => JOINS_THEM.test(before + after)) || /也/.test(asked.query)
  if (!isTable && !isAlong) return { ...next, isApart: true, state: "open" }
  return { ...next, joined: { people, isTable, deed }, isTable: false, deed: forTwo(deed), state: "open" }
}

/** "就是跟既明那次一起", to whoever joins him: he has an invitation. */
export function withoutWhoComes<P extends Person>({ joined }: TalkPlan<P>, message: Message<P>): Message<P> {
  const isComing = (row: readonly P[]) => !!joined?.people.some((one) => isSame(one, row))
  const pieces = message.pieces.filter((piece) => piece.label === "left" || !rowsIn(piece).some(isComing))
  return { ...message, pieces }
}

const EVERYBODY =
  /^都(?=改|换到|推|挪|提前)|[他她]们[俩几仨]?[^，,。]{0,4}都|(大家|所有人|[两俩三四][个位份封]|俩人?|两边)都|\b(both|every(?:body|one)|all (?:of them|three|four)|them all)\b/i

/** Once that has gone out, too, whatever changes is for all of them; "他们俩都改到周四" also for whoever was asked apart. */
export function withAllWhoCome<P extends Person>(plan: TalkPlan<P>, query: string): TalkPlan<P> {
  if (plan.state !== "sent") return plan
  const { joined, sentToOthers = [] } = plan
  if (joined) return { ...plan, ...joined, people: [...joined.people, ...plan.people], joined: undefined }
  const each = [plan, ...sentToOthers].flatMap((one, at, all) => {
    const isLast = !all
      .slice(0, at)
      .some(({ people }) => people.some((row) => isSame(row, one.people.flat())))
    return isLast && one.state === "sent" && !one.isCalledOff ? { ...one, sentToOthers: undefined } : []
  })
  if (plan.isTable || each.length < 2 || !EVERYBODY.test(query)) return plan
  return { ...plan, each, people: each.flatMap(({ people }) => people), sentToOthers: undefined }
}

const GATHERING =
  /(?:组织?|攒|凑|整|弄|搞|约|开|张罗|发起|拼)[起出成]?一?[个场]([^，,。！!？?\s的了]{1,5})(?<!结|饭)局(?!面|限|部|长|势)|一起(?:去)?([吃喝玩打看聊唱](?!饭)[^，,。！!？?\s]+)/
/** "组个火锅局", "凑四五个一起吃火锅打牌", where nothing else says what they do. */
export const withGathering: Step = (next, { message, isTableAsked, pieces }) => {
  const isTold = pieces.some(({ label }) => label === "deed" || label === "matter")
  const [, gathering, together = gathering] =
    isTableAsked && !isTold ? (GATHERING.exec(message.text) ?? []) : []
  return together ? { ...next, deed: together } : next
}

/** Once somebody is asked, there is something to send. */
export const opened: Step = (next, { plan }) =>
  next.people.length > 0 && plan.state === "none" ? { ...next, state: "open" } : next

export const withoutRefused: Step = (next, { asked, members, plan }) => {
  const refused = turnedDownIn(asked.query, members)
  const isThere = (row: readonly Person[]) => plan.people.some((one) => isSame(one, row))
  return { ...next, people: next.people.filter((row) => !isSame(row, refused) || isThere(row)) }
}
