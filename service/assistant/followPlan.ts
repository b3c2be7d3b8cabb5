/*
 * Answers messages about an invitation or a table that is drafted or sent already. exchangeOf
 * turns the chat into exchanges as the app's cards read them; planBefore and planOfTalk give the
 * plan without and with the new message, and followPlan compares both plans and their texts to
 * choose a reply. takeBack is a path of its own, for withdrawing what went out within the last
 * hour. What has been sent is worked out from the invitations and from phrases in earlier replies,
 * so these phrases and the patterns that recognise them must change together. Undefined leaves the
 * message to the caller.
 */
import "@/core/plan/learnt"
import { calledName } from "@/core/calledName"
import { calledOff, tellsOfIt } from "@/core/plan/calledOff"
import { missedIn } from "@/core/plan/corrections"
import { readDictated, writesItself } from "@/core/plan/dictated"
import { wantsJustOne } from "@/core/plan/forTwo"
import { guestsAskedFor, SOMEBODY_INSTEAD } from "@/core/plan/howMany"
import { isMedium, JOINS, REFUSES } from "@/core/plan/plan"
import { readMessage } from "@/core/plan/readMessage"
import { takenOut } from "@/core/plan/takenOut"
import type { Change } from "@/core/plan/whatChanged"
import { asksAbout } from "@/core/sentences/asksAbout"
import { cut } from "@/core/sentences/cut"
import { placeIn } from "@/core/sentences/people"
import { findTime } from "@/core/sentences/times"
import { DAY_MS, HOUR_MS } from "@/core/shanghaiTime"
import { RETRACT_SECONDS, RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { CARD_KINDS } from "@/features/cards/cardKinds"
import { detectIntent, namesItsCard } from "@/features/cards/detectIntent"
import { setsTable, takesBack } from "@/features/cards/directMeetup/agrees"
import { tellsItIsOff } from "@/features/cards/guidance/calledOffText"
import {
  BEGINS_A_TABLE,
  changesIn,
  type Exchange,
  isAtSent,
  planBefore,
  planOfTalk,
  type TalkPlan,
} from "@/features/cards/planOfTalk"
import { withAllWhoCome } from "@/features/cards/talkPlan/whoComes"
import type { Member, Texts } from "../members/member"
import { aTable, limitsOf, seatGuests, setTableFor, tellOfGuest } from "./cards/company"
import { invitationsWith, unansweredOf } from "./cards/logbook"
import { findPeople, withAll } from "./findPeople"
import type { Language } from "./matchPeople"
import { isElsewhere, namesInBold } from "./stillThere"
import { describedOut, everyNamedIn, othersIn, pointedAt, type Reply, type Talk } from "./talk"
import { laterWishOf, talkOf } from "./wants/wants"
import { isWritten, showsIn, stillWritten, writtenTo } from "./whatIsWritten"

/** "帮我给沈知夏写条开场白", below an invitation to somebody else: another matter, with which the talk ends. */
function otherCardOf(text: string, talk: Talk) {
  // A card of its own counts if the text names a member; without a name, namesItsCard must accept
  // the words. A regret that names somebody is left out, since it may correct whom to invite.
  const intent = detectIntent(text, othersIn(talk)) ?? undefined
  const isOfItsOwn = intent && CARD_KINDS[intent].isOfItsOwn && everyNamedIn(text, talk).length > 0
  // "发错人了，是要约周屿"
  if (intent === "regret" && everyNamedIn(text, talk).length > 0) return undefined
  return isOfItsOwn || namesItsCard(text) ? intent : undefined
}

/** The talk as the app's cards read it. */
export function exchangeOf(talk: Talk): Exchange {
  const { question, turns, now } = talk
  // Each user turn becomes an exchange, with the turn right after it as its reply. This takes for
  // granted that the two sides alternate.
  const askedBefore = turns.flatMap(({ role, content }, at) => {
    const query = content.trim()
    const reply = turns[at + 1]?.content
    const isRegret = takesBack(reply)
    // The reply outranks the question if it takes something back. Next comes a card that the
    // question asks for, and last a reply that sets a table, which makes it a meetup.
    const intent = isRegret
      ? "regret"
      : (otherCardOf(query, talk) ?? (setsTable(reply ?? "") ? "meetup" : undefined))
    // The turn at + 3 answers the next question. If it says that an earlier invitation stays, the
    // draft of this exchange had gone out by then.
    const hasGoneOut = HAS_STAYED.test(turns[at + 3]?.content ?? "")
    // No time is read from the turns, so made-up ones keep the order: with four turns, the
    // questions at 0 and 2 get now - 4 and now - 2, both before the new one at now.
    return role === "user" ? [{ query, askedAt: now - turns.length + at, reply, intent, hasGoneOut }] : []
  })
  // Latest first: followPlan and planAnother split off the first entry as the exchange just before
  // this one.
  return { query: question, askedAt: now, askedBefore: askedBefore.reverse() }
}

const quoted = (text: string) => `「${text}」`

/** What has changed, in the captain's words. */
const IN_CHINESE: Record<Change["part"], (change: Change) => string> = {
  people: ({ from, to }) => (from && to ? `不叫${from}，换成${to}了` : to ? `加上${to}了` : `不叫${from}了`),
  // With an old value it is a move, "改到周日了"; with none it is set for the first time, "时间定在周日";
  // without a new one it has been dropped.
  when: ({ from, to }) => (to ? `${from ? "改到" : "时间定在"}${to}${from ? "了" : ""}` : "时间不写了"),
  // A medium is no place that one moves to, so it gets a wording of its own.
  place: ({ from, to }) =>
    to
      ? isMedium(to)
        ? `改成${to}了`
        : `${from ? "换到" : "地点写上"}${to}${from ? "了" : ""}`
      : `${from}不写了`,
  meetingPoint: ({ to }) => (to ? `在${to.replace(/^在/, "")}碰头` : "碰头的地方不写了"),
  deed: ({ from, to }) => (to ? `${from ? "改成" : "写上"}${to}${from ? "了" : ""}` : `不写${from}了`),
  length: ({ to }) => (to ? `写明${to}` : "多久不写了"),
  // Where the old words contain the new ones, something was cut from them: "聊转行和简历" turned into
  // "简历" gives "只留「简历」".
  matters: ({ from = "", to }) =>
    to ? `${from.includes(to) ? "只留" : from ? "换成" : "写上"}${quoted(to)}` : `${quoted(from)}不写了`,
  sentences: ({ from, to }) => (to ? `加上了${quoted(to)}` : `${quoted(from ?? "")}去掉了`),
}
const IN_ENGLISH: Record<Change["part"], (change: Change) => string> = {
  people: ({ from, to }) =>
    from && to ? `${from} is out, ${to} is in` : to ? `${to} is in` : `${from} is out`,
  when: ({ to }) => (to ? `it is ${to} now` : "no time is named now"),
  place: ({ to, from }) =>
    to ? (isMedium(to) ? `it is ${to} now` : `the place is ${to}`) : `${from} is gone`,
  meetingPoint: ({ to }) => (to ? `you meet at ${to}` : "no meeting point is named now"),
  deed: ({ to, from }) => (to ? `it is ${to} now` : `"${from}" is gone`),
  length: ({ to }) => (to ? `it says ${to}` : "it doesn't say how long"),
  matters: ({ to, from }) => (to ? `it says "${to}"` : `"${from}" is gone`),
  sentences: ({ to, from }) => (to ? `I added "${to}"` : `"${from}" is gone`),
}

const tellChanges = (changes: Change[], language: Language): string =>
  language === "zh"
    ? changes.map((change) => IN_CHINESE[change.part](change)).join("，")
    : changes.map((change) => IN_ENGLISH[change.part](change)).join(", ")

const CHECK_IT = { zh: "看一眼，按下发送才算数。", en: "Have a look; it goes out once you press send." }
/** The app may be sending it right now. */
const CALLED_OFF = {
  zh: `好，不约了。要是已经发出，${RETRACT_SECONDS} 秒内可以在收件箱撤回。`,
  en: `All right. If it has gone out already, your inbox can take it back for ${RETRACT_SECONDS} seconds.`,
}
const TAKE_BACK = {
  zh: (names: string) => `好，${names}那边不约了。`,
  en: (names: string) => `All right, not ${names} then. `,
}
const TAKE_BACK_OR_TELL: Texts = {
  zh: "还收得回：点「撤回」；想说一声，按「告诉 TA」，话写在下面了。",
  en: 'There is still time to press "Retract"; or press "Tell them", the words are below.',
}
const TELL: Texts = {
  zh: "已经撤不回了，话写在下面，按「告诉 TA」就发。",
  en: 'It is too late to take it back; the words for them are below, press "Tell them".',
}

/** "撤了没有？", "能撤回吗" */
const ASKS_WHETHER = /(没有?|[吗么]|干净了吧)[？?！!]*$|\?$/
/** "说了没", "告诉她了吗" */
const ASKS_IF_TOLD = /[说讲发撤]|告诉|通知|\b(?:told?|tell|sent|know)\b/i
/** "能撤回来吗", "怎么取消" */
const ASKS_HOW = /[能可]以?[^，,。]*[吗么][？?]?$|怎么|咋|\b(?:can|could) (?:you|i|we)\b|\bhow\b/i
const NOT_YET = {
  zh: (names: string) => `还没有，${names}那里还是原来那份。`,
  en: (names: string) => `Not yet, ${names} still has it. `,
}

const TELL_THEM = {
  zh: (names: string) => `好，给${names}的话写在下面，按「告诉 TA」才发。要换句话，直接说。`,
  en: (names: string) =>
    `All right. What ${names} will read is below, and goes out once you press "Tell them". For other words, just say them.`,
}

/** "算了不撤了", "还是去吧": who thinks better of it. */
const KEEPS_IT =
  /(不|别|不用|不想)(撤|取消|告诉)|照[旧常原]|留着|(还是|就|要|继续)(去|见|约|来|保留)|还是(?!算)[^，,。不取撤]{1,3}吧|\b(keep (it|that|them)|leave it|still (going|go|want|on)|don['’]?t (take|cancel|tell)|as it was)\b/i
/** "元旦中午照常，只是换成本帮菜", "is it still on?" */
const ASKS_OR_CHANGES = /[换改只吗?？]|\b(but|only|instead)\b/i
const KEPT = {
  zh: (names: string) => `好，给${names}的照旧，不撤。`,
  en: (names: string) => `All right, ${names} keeps it as it is.`,
}

/** "算了不改了", "leave the first one as it is", of a change that they haven't been sent */
const DROPS_CHANGE =
  /[不别](?:用|再|要)?[改换动][了啦]|(?:原来|原先|之前|第一|上一)(?:的|那)*[份封版条]|\b(?:leave|keep) (?:it|that|the|what|his|her)\b|\bforget (?:it|the change)/i
/**
 * Matches the captain's own words in GONE_OUT, TOO_LATE and TABLE_HAS_GONE_OUT. If those are
 * reworded without this, takeBack no longer notices that a change was offered.
 */
const OFFERS_CHANGE = /改好的|What has changed is below|上一份邀请已经发出|last invitations have gone out/
const STAYS_AS_SENT = {
  zh: (names: string) => `好，不改了，${names}手里还是原来那份。`,
  en: (names: string) => `All right, nothing changes for ${names}.`,
}

const IN_THE_INBOX = {
  zh: `好。还没撤回的在收件箱里，发出 ${RETRACT_SECONDS} 秒内能撤回；过了就给 TA 发一句。`,
  en: `All right. Your inbox has what is still out and takes it back for ${RETRACT_SECONDS} seconds; after that, tell them in a message.`,
}

/** Of what he has offered to write. */
const LEFT_OUT = {
  zh: (names: string) => `好的，约${names}。那句不写，别的照旧。`,
  en: (names: string) => `Sure, I'll invite ${names}. That stays out; all else is as it was.`,
}

/**
 * Each entry of a plan is a list of members, of which the first is taken; an empty entry is
 * skipped.
 */
export const peopleOf = ({ people }: TalkPlan<Member>): Member[] => people.flatMap(([one]) => one ?? [])

/** "周五取消了", "尹墨那边先别约了", once that has gone out: the card below takes it back. */
export function takeBack(talk: Talk): Reply | undefined {
  const { question, language, turns, standing } = talk
  // Candidates are unanswered invitations of the last hour. The first message listed for a person
  // decides: if it already calls the meeting off, all of theirs are dropped.
  const lately = unansweredOf(talk)
    .filter(({ createdAt }) => talk.now - createdAt < HOUR_MS)
    .filter(({ person }, _, all) => !tellsItIsOff(all.find((one) => one.person === person)?.message ?? ""))
    .map((one) => ({ ...one, toName: one.person.name }))
  // People whose names occur in this chat go first; the others are considered if it names none of
  // them.
  const ofTalk = lately.filter(({ toName }) => turns.some(({ content }) => content.includes(toName)))
  const sent = ofTalk.length > 0 ? ofTalk : lately
  // "周末组个饭局，别叫唐棣"
  if (sent.length === 0 || BEGINS_A_TABLE.test(question)) return undefined
  const last = turns.at(-1)?.content ?? ""
  const members = othersIn(talk)
  const message = readMessage(question, talk.now, members)
  const asksWhether = ASKS_WHETHER.test(question)
  const keepsIt = KEEPS_IT.test(question) && !ASKS_OR_CHANGES.test(question)
  // Filled only right after a reply that took something back. The new message may then be about
  // the words for those whom that reply names.
  const told = takesBack(last) ? sent.filter(({ toName }) => last.includes(toName)) : []
  // "名字多了一个"
  const isOfTheseWords = () =>
    !["thanks", "glad"].includes(talkOf(question)) &&
    !asksAbout(question, members) &&
    message.pieces.every(({ label }) => label === "sentence" || label === "out") &&
    !isElsewhere(
      told.map(({ person }) => person),
      talk,
    )
  // After such a reply, a "whether" question belongs to it if it also speaks of telling or
  // withdrawing. Another message does if it tells of the cancellation, or if it merely corrects
  // the words and doesn't say that the meeting stands.
  const isTold =
    told.length > 0 &&
    (asksWhether ? ASKS_IF_TOLD.test(question) : tellsOfIt(message) || (!keepsIt && isOfTheseWords()))
  const namesOf = (some: typeof sent) => namesInBold([...new Set(some.map(({ person }) => person))], language)
  const changed = OFFERS_CHANGE.test(last) ? sent.filter(({ toName }) => last.includes(toName)) : []
  const isSame = message.pieces.every(({ label }) => label === "out")
  // Dropping a change leaves the sent invitation as it is. This is settled before calledOff is
  // asked, so that "算了" isn't read as cancelling the meeting itself.
  if (changed.length > 0 && isSame && DROPS_CHANGE.test(question))
    return { text: STAYS_AS_SENT[language](namesOf(changed)) }
  // "谢谢" may stand between.
  const calledOffLately = turns.slice(-3).find(({ content }) => takesBack(content))?.content ?? ""
  // The last three turns reach the cancelling reply even when thanks and an answer to them came
  // after it. Who is named there can be kept after all.
  const kept = sent.filter(({ toName }) => calledOffLately.includes(toName))
  if (!isTold && kept.length > 0 && keepsIt) return { text: KEPT[language](namesOf(kept)) }
  const shown = standing.below === "people" ? standing.list : []
  // True if another card stands below, or if the plan before this message isn't at the people who
  // were sent to. calledOff gets to know, as the words may then mean that other matter.
  const isAtOthers =
    standing.below === "card" || !isAtSent(planBefore(exchangeOf(talk), members), sent, shown)
  const off = isTold ? told : calledOff(message, sent, isAtOthers)
  if (off.length === 0) return undefined
  if (isTold && !asksWhether) return { text: TELL_THEM[language](namesOf(off)) }
  const how = canTakeBack(off, talk.now) ? TAKE_BACK_OR_TELL : TELL
  // "怎么取消" gets the instructions alone, "撤了没有" first hears that nothing was withdrawn, and a plain
  // cancellation is confirmed first.
  const answer = ASKS_HOW.test(question) ? "" : (asksWhether ? NOT_YET : TAKE_BACK)[language](namesOf(off))
  return { text: answer + how[language] }
}

/** For whom a draft or a table stands there that hasn't gone out. */
export function draftedFor(talk: Talk): { people: Member[]; isTable: boolean } {
  const before = planBefore(exchangeOf(talk), othersIn(talk))
  const people = before.state === "open" ? peopleOf(before) : []
  // As soon as one person of the plan holds an invitation that wasn't recalled, the list is empty,
  // because it is no mere draft any more. isTable is reported either way.
  return { people: invitedTo(before, talk).length > 0 ? [] : people, isTable: before.isTable }
}

/** The asker's invitations to what a talk has agreed on, and not to something else a few days ago. */
export function sentFor(plan: TalkPlan<Member>, talk: Talk) {
  const { isTable, when, deed, place, matters } = plan
  // Details that the text of an invitation may repeat; what hasn't been agreed on is left out.
  const said = [when.day, when.part, deed, place, ...matters].filter((one) => one !== undefined)
  const sent = invitationsWith(talk).filter(
    ({ fromUserId, createdAt }) => fromUserId === talk.asker.id && talk.now - createdAt < 7 * DAY_MS,
  )
  // A table's invitation must share its exact message with another person's. One to a single
  // person counts if it is less than an hour old, if the plan has no details, or if it holds one
  // of them: with 周五 and 咖啡 agreed, a message of two days ago that mentions 咖啡 belongs to it.
  const isForIt = (one: (typeof sent)[number]) =>
    isTable
      ? // Its guests all read the same.
        sent.some(({ person, message }) => person !== one.person && message === one.message)
      : talk.now - one.createdAt < HOUR_MS ||
        said.length === 0 ||
        said.some((words) => one.message.includes(words))
  return sent.filter((one) => peopleOf(plan).includes(one.person) && isForIt(one))
}

/** Who has one, or has answered it since. */
function invitedTo(plan: TalkPlan<Member>, talk: Talk): Member[] {
  // Answered invitations count as well, while a recalled one leaves the person free to be invited
  // again.
  const sent = sentFor(plan, talk).filter(({ status }) => status !== "recalled")
  return peopleOf(plan).filter((one) => sent.some(({ person }) => person === one))
}

/** "周日也约他去爬山", once Friday's dinner has gone out: that stays as it is. */
function planAnother(talk: Talk, asked: Exchange, before: TalkPlan<Member>): Reply | undefined {
  const { language, now } = talk
  const invited = invitedTo(before, talk)
  const [last, ...askedBefore] = asked.askedBefore ?? []
  if (!last || invited.length === 0) return undefined
  // The last exchange is replayed as gone out just before now. A plan that begins with the new
  // message then has beganAt equal to now, which tells it from a change to the old one.
  const sent = { ...last, askedAt: now - 1, hasGoneOut: true }
  const next = planOfTalk({ ...asked, askedBefore: [sent, ...askedBefore] }, othersIn(talk))
  const people = peopleOf(next)
  const textOf = (reader?: Member) =>
    reader && writtenTo(reader, { ...asked, askedBefore: [sent, ...askedBefore] }, othersIn(talk), now)
  // "周屿改到周日", once 尹墨 was sent something else: that is for him alone.
  const isForOther = !people.some((one) => invited.includes(one)) || people.length < invited.length
  // Everybody in the new plan already holds an invitation that fits it, so what is due is a change
  // to it and not a first invitation.
  const haveAll = people.length > 0 && invitedTo(next, talk).length === people.length
  // "江予白也想来，给他也发一个"
  if (next.joined && people.length > 0)
    return withAll(
      people,
      inviteBeside(people, STAYS[language](invited.map(({ name }) => name).join("、")), language),
      talk,
    )
  if (isForOther && haveAll && next.sentToOthers?.length && next.beganAt !== now)
    return withAll(people, goneOutTo(people, talk, { text: textOf(people[0]) }), talk)
  // From here on it must be a further plan that this very message begins; other changes go back to
  // followPlan.
  if (!next.isFurther || next.beganAt !== now) return undefined
  // "周末组个饭局": the guests are still to be found.
  if (people.length === 0) return BEGINS_A_TABLE.test(talk.question) ? aTable(talk) : undefined
  // "取消周屿的，约程牧远": the other one is still to be taken back.
  const isOff = /取消|撤|不约|cancel/i.test(talk.question)
  // ALSO_SENT tells how to cancel the earlier invitation, STAYS that it is kept. The closing stop
  // is cut off because inviteBeside sets one of its own.
  const stays = (isOff ? ALSO_SENT : STAYS)
    [language](invited.map(({ name }) => name).join("、"))
    .replace(/[。.]\s*$/, "")
  if (next.isTable) return setTableFor(people, talk, ANOTHER_TABLE[language] + stays)
  return withAll(people, inviteBeside(people, stays, language), talk)
}

/** "那个弹吉他的小姑娘也一起叫上吧", once it has gone out to somebody else */
function joinedBy(talk: Talk, before: TalkPlan<Member>, next: TalkPlan<Member>): Reply | undefined {
  const { question, standing, language } = talk
  const invited = invitedTo(before, talk)
  // Names are left to planOfTalk. A mere description is resolved here against the people standing
  // in the talk, and whoever is in either plan already isn't added again.
  const isDescribed = JOINS.test(question) && everyNamedIn(question, talk).length === 0
  const described = isDescribed && invited.length > 0 ? pointedAt(question, standing) : undefined
  if (!described || [...peopleOf(before), ...peopleOf(next)].includes(described)) return undefined
  const names = invited.map(({ name }) => name).join("、")
  return withAll([described], inviteBeside([described], STAYS[language](names), language), talk)
}

/** "好的，约苏晚晴。之前给周屿的不变。" */
function inviteBeside(people: readonly Member[], stays: string, language: Language): string {
  const names = namesInBold(people, language)
  const yes = language === "zh" ? `好的，约${names}。${stays}。` : `Sure, I'll invite ${names}. ${stays}. `
  return yes + CHECK_IT[language]
}
const ANOTHER_TABLE: Texts = { zh: "另开，", en: "a further one. " }
const STAYS = {
  zh: (names: string) => `之前给${names}的不变`,
  en: (names: string) => `What ${names} had before stays as it is`,
}
/**
 * Recognises the wording of STAYS in earlier replies. exchangeOf and sentTheLast learn from it
 * that something had gone out before, so both must be reworded together.
 */
const HAS_STAYED = /之前给(.+?)的不变|What (.+?) had before stays/

/** Who has the invitation that was agreed on last, beside earlier ones that stay. */
function sentTheLast(plan: TalkPlan<Member>, talk: Talk): Member[] {
  // One entry for each pending invitation of the last hour: somebody invited twice stands here
  // twice, which the count below needs.
  const sent = sentFor(plan, talk).flatMap(({ status, createdAt, person }) =>
    status === "pending" && talk.now - createdAt < HOUR_MS ? person : [],
  )
  const stayed = talk.turns.map(({ content }) => HAS_STAYED.exec(content)?.[0] ?? "")
  const isToldOff = (one: Member) =>
    tellsItIsOff(unansweredOf(talk).find(({ person }) => person === one)?.message ?? "")
  // A reply saying that a person's earlier invitation stays uses up one that was sent. One sent
  // and no such reply is 1 > 0, so they have the latest. After such a reply 1 > 1 fails, until a
  // second invitation makes it 2 > 1.
  return peopleOf(plan).filter(
    (one) =>
      !isToldOff(one) &&
      sent.filter((person) => person === one).length >
        stayed.filter((names) => names.includes(one.name)).length,
  )
}

/** The answer to a message that changes what stands there. */
export function followPlan(talk: Talk): Reply | undefined {
  const { language } = talk
  const asked = exchangeOf(talk)
  const members = othersIn(talk)
  const before = planBefore(asked, members)
  if (before.people.length === 0 || before.state === "none") return undefined
  // The doubtful words are those that asksBack offers to write, so a refusal answers that offer.
  // It is caught before planOfTalk could read it as a change to the plan.
  if (before.doubtful && REFUSES.test(talk.question))
    return withAll(peopleOf(before), LEFT_OUT[language](namesInBold(peopleOf(before), language)), talk)
  const next = planOfTalk(asked, members)
  // "约苏晚晴周六喝咖啡", or whatever else begins there
  if (before.isCalledOff && (next.isCalledOff || next.beganAt === talk.now)) return undefined
  // "就一个人，不要一桌"
  if (before.isTable && next.state === "none" && wantsJustOne(talk.question))
    return findPeople(
      { ...talk, question: [...talk.standing.wished, talk.question].join("\n") },
      { wantsCompany: true },
    )
  // "看看我收到的想法" asks for another card.
  const asksFor = detectIntent(talk.question)
  // A piece that is neither deed nor matter, such as a removal, ties the message to the plan, even
  // if the words also sound like a request for another card.
  const isOfPlan = readMessage(talk.question, talk.now, members).pieces.some(
    ({ label }) => label !== "deed" && label !== "matter",
  )
  if (asksFor && !isOfPlan && !["match", "direct_meetup", "meetup", "regret"].includes(asksFor))
    return undefined
  const other = otherCardOf(talk.question, talk)
  // "整桌挪到周四" speaks of the table that stands there, and "再叫上白宁，凑一桌" has its guests.
  const isFull = next.isTable && next.people.length > Math.max(2, before.people.length)
  const isOfThese = isFull || (before.isTable && !BEGINS_A_TABLE.test(talk.question))
  // Another card ends this talk, so it must be ruled out before a reply about the plan is put
  // together. A meetup with these same guests carries on as this plan.
  if (other && !(other === "meetup" && isOfThese)) return undefined
  // Both deal with people or plans beside what has gone out, and must come before the general
  // case, which would treat a newcomer as a change to the sent invitation.
  const another = joinedBy(talk, before, next) ?? planAnother(talk, asked, before)
  if (another) return another
  // "罗嘉禾呢？怎么没看到" wants her at the table.
  const isNewGuest = before.isTable && next.people.length > before.people.length
  // "她要是问起来，别提挂科"
  if (
    asksAbout(talk.question, members) &&
    KEEPS_FOR_HIM.test(talk.question) &&
    sentTheLast(before, talk).length > 0
  )
    return { text: asSentence(BETWEEN_US[language], language) }
  // A question about somebody changes nothing. At an open table it is answered about the guests,
  // otherwise it goes back to the caller.
  if (asksAbout(talk.question, members) && !isNewGuest)
    return before.isTable && before.state === "open" ? tellOfGuest(peopleOf(before), talk) : undefined
  // "换成第二位"
  const pointed = placeIn(talk.question) === undefined ? undefined : pointedAt(talk.question, talk.standing)
  const sentTo = sentTheLast(before, talk)
  const seated = before.people.length
  const asksForMore = before.isTable && (guestsAskedFor(talk.question, seated) ?? 0) > seated
  // Some of its guests may have an invitation to something else.
  const asksForOther = before.isTable && SOMEBODY_INSTEAD.test(talk.question)
  // Seats are given anew while somebody still lacks the invitation, or if more guests or somebody
  // else are asked for. A table that went out to everybody otherwise stays as it is.
  const isOpenTable = next.isTable && (sentTo.length < seated || asksForMore || asksForOther)
  const out = isOpenTable ? describedOut(talk.question, peopleOf(before)) : undefined
  const staying = peopleOf(next).filter((one) => one !== out)
  // "许念安不来了", and then "换个人": hers is the free seat.
  const isSeatFree = asksForOther && takesBack(asked.askedBefore?.[0]?.reply)
  // After a cancelling reply the guest who left may be gone from the plan. The seats from before
  // it are handed over, so that seatGuests can compare them with who stays.
  const seatedBefore = peopleOf((isSeatFree && before.beforeRegret) || before)
  const table = isOpenTable ? seatGuests(seatedBefore, staying, talk) : undefined
  const unseated = next.unseated?.flatMap(([one]) => one ?? [])
  const limits = table ? limitsOf(talk, { ...table, unseated }) : ""
  // The newly seated guests replace the people of the plan. Without a table, somebody pointed at
  // replaces them all, unless they are among them already.
  const changed = table?.guests ?? (pointed && !peopleOf(next).includes(pointed) ? [pointed] : undefined)
  const after = changed ? { ...next, people: changed.map((one) => [one]) } : next
  if (after.state === "off") {
    // Only what is plainly about it calls off what has gone out.
    if (before.state !== "off") return sentTo.length ? undefined : { text: CALLED_OFF[language] }
    // It was off before this message, so only another plain "off" is answered: with the way to the
    // inbox if something is still out, otherwise with the same words as before.
    const isRepeated = readMessage(talk.question, talk.now, members).turn === "off"
    return isRepeated ? { text: (sentTo.length ? IN_THE_INBOX : CALLED_OFF)[language] } : undefined
  }
  const people = peopleOf(after)
  const [first] = people
  if (!first) return undefined
  const names = namesInBold(people, language)
  const yes = language === "zh" ? `好的，约${names}。` : `Sure, I'll invite ${names}. `
  const [last, ...askedBefore] = asked.askedBefore ?? []
  // "叶知秋那份别写这个"
  const ofOne = people.filter(({ name }) =>
    new RegExp(`${calledName(name)}的?那?一?[份封条边]`).test(talk.question),
  )
  // Where each reader gets a text of their own, all of these texts are compared, or just the
  // copies that the question names. Otherwise the text for the first person stands for everybody.
  const readers = after.each ? (ofOne.length > 0 ? ofOne : people) : [first]
  const textOf = (one: Exchange) =>
    readers.map((reader) => writtenTo(reader, one, members, talk.now)).join("\n")
  const text = textOf({ ...asked, reply: after.isTable ? asked.reply : yes })
  const planned = changesIn(before, after)
  // Built for the same readers by the same function as the new text, so that a difference between
  // the two comes from this turn.
  const textBefore = last ? textOf({ ...last, askedBefore }) : ""
  const isSameText = text === textBefore
  // A table's time stands beside its text.
  const isBeside = ({ part }: Change) => part === "people" || (part === "when" && after.isTable)
  // A change is told only if it can be seen. In a changed text that is what the text shows; with
  // the same text it is what stands beside it, the people or a table's time.
  const changes = planned.filter(isSameText ? isBeside : showsIn(text))
  // Nothing to tell and the same text, for a draft that is open or was called off. Only then is a
  // reason looked for, and the limits of a table come before it.
  const isKept = changes.length === 0 && isSameText && (before.state === "open" || !!before.isCalledOff)
  const isMeant = planned.length > 0
  const why = isKept && !limits ? whyKept(talk, text, { before, after, isMeant }) : undefined
  // "由头我刚改过了，怎么又变回去了": it stands on the card.
  const isOfCard = after.isTable && /由头/.test(talk.question)
  // No reason, no limits and no difference in any compared part: the message was about something
  // else. For a plan that isn't open any more, another text alone isn't taken as a difference.
  if (
    !why &&
    !limits &&
    !isOfCard &&
    planned.length === 0 &&
    (isSameText || before.state !== "open") &&
    after.struck === before.struck &&
    after.swaps === before.swaps &&
    after.state === before.state &&
    after.isTable === before.isTable
  )
    return undefined
  const toldOf = () =>
    tellChanges(changes, language) || (isSameText ? "" : textChanged(textBefore, text, language))
  const isOut = sentTo.filter((one) => people.includes(one))
  // All is as it was sent. A change that was offered but hasn't gone out is offered again; without
  // one the reply says that the invitation stands.
  if (isOut.length && isKept && !after.isTable)
    return isChangedSince(text, isOut, talk)
      ? withAll(people, goneOutTo(isOut, talk), talk)
      : { text: AS_SENT[language](namesInBold(isOut, language)) }
  // Leaving the plan doesn't recall an invitation, so the reply names those who still hold one and
  // tells how to cancel it.
  const left = sentTo.filter((one) => !people.includes(one))
  const stillOut = left.length ? ALSO_SENT[language](left.map(({ name }) => name).join("、")) : ""
  // A table that wasn't seated anew is shown whole with the notice that it has gone out; a newly
  // seated one goes on to the end.
  if (isOut.length && before.isTable && after.isTable && !table)
    return setTableFor(people, talk, toldOf(), TABLE_HAS_GONE_OUT[language])
  if (isOut.length && !table && planned.every(({ part }) => part === "people")) {
    const added = people.filter((one) => !isOut.includes(one))
    const reply = inviteBeside(added, STAYS[language](isOut.map(({ name }) => name).join("、")), language)
    // "也约一下苏晚晴": the card below is for her alone.
    const sent = asked.askedBefore?.map((one, at) => (at === 0 ? { ...one, hasGoneOut: true } : one))
    // A trial run: the sent exchange is marked as gone out and the plan is read again with the
    // reply meant for it. The reply is used only if that plan holds nobody but the newcomers.
    const drafted = peopleOf(planOfTalk({ ...asked, askedBefore: sent, reply }, members))
    if (added.length > 0 && drafted.every((one) => added.includes(one))) return withAll(added, reply, talk)
  }
  if (isOut.length && !table) {
    // Read as already sent, the plan also takes in those who joined late. Everybody who holds the
    // invitation is then told of the change, and not just the people of the latest message.
    const whole = withAllWhoCome({ ...before, state: "sent" }, talk.question)
    const all = invitedTo(whole, talk)
    const everybody = [...new Set([...all, ...people])]
    // Of a table that somebody has joined late, the card shows all of it.
    if (whole.isTable) return setTableFor(everybody, talk, toldOf(), TABLE_HAS_GONE_OUT[language])
    return withAll(
      everybody,
      goneOutTo([...new Set([...all, ...isOut])], talk, { told: toldOf(), text }),
      talk,
    )
  }
  const asks = asksBack(talk, after.doubtful, text)
  // Dictated words are confirmed only once they are found in the text; otherwise the usual account
  // of the changes is given.
  const { wording } = readDictated(talk.question)
  const isDictated = !!wording && isWritten(wording, text)
  // Used when no single change can be told. A draft that was off is said to be here again, then
  // comes a time left to the reader, then the difference between the texts; a table adds nothing.
  const redrawn =
    before.state === "off"
      ? STILL_HERE[language]
      : after.leavesTime
        ? LEFT_TO_THEM[language]
        : after.isTable
          ? ""
          : textChanged(textBefore, text, language)
  // If something was taken out and fewer than two are left over, the list of changes is skipped.
  // It would report the rest of the request as an addition.
  const { gone, rest } = takenOut(talk.question, textBefore)
  // "“问你”两个字多了" has added nothing, whatever is left of its line.
  const isLess = gone.length > 0 && rest.length < 2
  const told = isDictated
    ? AS_DICTATED[language]
    : (why ?? ((isLess ? "" : tellChanges(changes, language)) || redrawn))
  // A table gets its limits and the question back as a text of their own. Other invitations end
  // with that question or, if there is none, with the reminder to press send.
  if (after.isTable) return setTableFor(people, talk, told, limits + asks)
  return withAll(people, yes + asSentence(told, language) + stillOut + (asks || CHECK_IT[language]), talk)
}

/** "预算只有两万，先别说": nothing of it is for the invited. */
const KEEPS_FOR_HIM =
  /(别|(?<!要)不要|(?<!能)不能|不许|(?<!用)不用|先不|不必|千万别).{0,6}(写|说|提|讲|告诉|传|发)|保密|你(自己)?知道就行|跟你说|只有你|between (you and me|us)|stays here|don['’]?t (say|write|tell|mention|put)|for your ears/i
/** "重新写一句": he has no words of his own. */
const REWRITES =
  /重新?写|换(个|种)(说法|写法)|写得(好|太|真)|(自然|客气|随意|正式|礼貌|温柔|活泼)一?点|太?(生硬|啰嗦|肉麻|客套)|怪怪的|有点怪|通顺|顺一?[顺下点]|不通|太长|短一?点|简短|\b(?:write|word|make|ask|phrase|say|put) (?:it|that|this)(?: sound| a bit)* (?:properly|again|differently|better|more|less|politely|nice|[a-z]+er\b)|\bre(?:write|phrase|word)\b/i
/**
 * This and the other phrases that whyKept returns have no closing stop, because asSentence adds it
 * and gives English ones their capital.
 */
const REWRITE_HOW = {
  zh: "哪几个字不好，说一声我就去掉；要换，说「…改成…」",
  en: 'tell me the words, "write: …", and they stand as you say them',
}
const BY_HAND: Texts = { zh: "点「改文案」就能自己写", en: 'press "Edit" and write it yourself' }

/** "膝盖还写着呢……删掉" */
const TAKES_OUT =
  /删|去掉|拿掉|划掉|还写着|写进去了|\b(?:take|leave) (?:[^,.!?]{1,30} )?out\b|\b(?:remove|delete|drop)\b/i
/** "火锅那桌呢？" */
const WHERE_IS_TABLE = /[那这]一?[桌局顿](?:呢|在哪|哪去了)/
/** "面试呢" */
const WHERE_IS = /^.{1,8}呢(?:$|[？?！!\s])|^what about\b/i
const IS_IN_IT = {
  zh: (text: string) => `「${text}」写着呢`,
  en: (text: string) => `it does say "${text}"`,
}
/** "去掉一个" */
const LESS = /掉[一两二三1-3]个人?[吧啊]?$|\b(remove|delete) (one|two|somebody)$/i
const WHO_LEAVES = { zh: "先照旧。要去掉谁，说个名字", en: "as it was. Tell me who is to leave" }
/** "六点半呀，不是随便晚上" stands there, and "不是周六" doesn't say when it is to be. */
function aboutTime(question: string, text: string, language: Language): string | undefined {
  if (language !== "zh" || question.length > LONGEST_ABOUT_TIME) return undefined
  const times = question.split(/[，,。！!？?；;\s]+/).flatMap((clause) => {
    const words = cut(clause, [])
    // findTime gives the first and the last word of the time, both included, hence to + 1 in the
    // slice.
    const [from, to = 0] = findTime(words) ?? []
    if (from === undefined) return []
    const time = words
      .slice(from, to + 1)
      .map((word) => word.text)
      .join("")
    const said = time.replace(/那天$/, "")
    // With particles gone, the rest shows what is meant: "六点半呀" leaves nothing and insists on the
    // time, "不是周六" leaves "不" and rejects it.
    const rest = clause.replace(time, "").replace(/[就还是的呀啊吧哦呢]|那天/g, "")
    // "一点" also means "a little", so it isn't taken for a time. A time that the text doesn't have
    // is skipped, too, since the reply would claim that it is written.
    return /^一点儿?$/.test(said) || !isWritten(said, text) ? [] : { said, rest }
  })
  const meant = times.find(({ rest }) => rest === "" || /^改?[到成]$/.test(rest))
  // A time insisted on wins over a rejected one, because it already says when it is to be.
  if (meant) return IS_IN_IT[language](meant.said)
  return times.some(({ rest }) => /^(?:不|不要|别|不对|不行|错了?)$/.test(rest)) ? WHEN_THEN : undefined
}
const LONGEST_ABOUT_TIME = 20
const WHEN_THEN = "那改到什么时候？说一声我就改"
const NOT_THERE = { zh: "我看了一遍，里面没有这一句", en: "I have looked, and that isn't in it" }
const AS_DICTATED = { zh: "照你的原话写了", en: "it says just that" }

const BETWEEN_US = { zh: "这句只有我知道，不写进去", en: "that stays between us and isn't in it" }
const STILL_HERE = { zh: "还在这儿", en: "it is still here" }
const LEFT_TO_THEM = { zh: "时间让对方定", en: "they are to name the time" }
const NOT_IN_IT = {
  zh: "还是原来那份。想加、想删、想换哪几个字，说一声",
  en: "it is as it was. Tell me which words to add, drop or change",
}
const ASKS_BACK = {
  zh: (text: string) => `要不要写上「${text}」？`,
  en: (text: string) => `Shall I write "${text}"?`,
}

/** He asks for nothing that is written already, and nothing twice. */
function asksBack({ language, turns }: Talk, doubtful: string | undefined, text: string): string {
  // Without the last test, a request to take words out could be answered with the offer to write
  // them.
  if (!doubtful || isWritten(doubtful, text) || TAKES_OUT.test(doubtful)) return ""
  const asks = ASKS_BACK[language](doubtful)
  // The question contains the doubtful words, so the same offer isn't repeated, while another
  // phrase can still be asked about.
  return turns.some(({ content }) => content.includes(asks)) ? "" : asks
}

/** What has gone from the text and what has come, in whole clauses of the text. */
function textChanged(before: string, after: string, language: Language): string {
  const shortest = Math.min(before.length, after.length)
  let from = 0
  while (from < shortest && before[from] === after[from]) from++
  let end = 0
  // The shared end may not reach into the shared beginning: from "好好" to "好好好" the beginning takes
  // 2, the end 0, and one "好" has come.
  while (end < shortest - from && before.at(-1 - end) === after.at(-1 - end)) end++
  const said = (text: string) =>
    text
      .slice(from, text.length - end)
      .replace(/（[^）]*）/g, "")
      .replace(/^[\s，。？]+|[\s，。？]+$/g, "")
  // Nothing has come, so what is gone is quoted as it was cut. If the difference lies only in
  // bracketed words or punctuation at the edges, the result is empty and nothing is told.
  if (!said(after)) return said(before) && TEXT_CHANGED[language](said(before))
  const isWithin = (one?: string) => !!one && !/[，。？\n]/.test(one)
  // Widens the difference to whole clauses. From "周五晚上见，" to "周日晚上见，" only one character differs;
  // both ends move out to the nearest punctuation, which gives "换成「周日晚上见」".
  while (from > 0 && isWithin(after[from - 1])) from--
  while (end > 0 && isWithin(after.at(-end))) end--
  const come = said(after)
  // Up to 24 characters are quoted; for more, the reply points to the text below.
  return come.length > LONGEST_QUOTE ? CHANGED_BELOW[language] : TEXT_CHANGED[language](said(before), come)
}
const LONGEST_QUOTE = 24
const CHANGED_BELOW = { zh: "改过的在下面", en: "the changed text is below" }
const TEXT_CHANGED = {
  zh: (gone = "", come = "") => (come ? `${gone ? "换成" : "加上了"}「${come}」` : `「${gone}」去掉了`),
  en: (gone = "", come = "") => (come ? `${gone ? "it says" : "I added"} "${come}"` : `"${gone}" is gone`),
}

/**
 * isMeant is true if the message did change the plan, although the text doesn't show it.
 */
type Kept = { before: TalkPlan<Member>; after: TalkPlan<Member>; isMeant: boolean }

/** Why the draft stands there unchanged; undefined where the member is after something else. */
function whyKept(talk: Talk, text: string, { before, after, isMeant }: Kept): string | undefined {
  // The first match wins. Precise complaints, such as words to take out, are tested before the
  // broad readings at the end, which would otherwise swallow them.
  const { question, language } = talk
  const takesOut = TAKES_OUT.test(question)
  if (after.isTable && takesOut && LESS.test(question)) return WHO_LEAVES[language]
  if (takesOut) return NOT_THERE[language]
  if (KEEPS_FOR_HIM.test(question)) return BETWEEN_US[language]
  if (after.isTable && WHERE_IS_TABLE.test(question)) return STILL_HERE[language]
  const asked =
    (missedIn(question).missed.length > 0 || WHERE_IS.test(question)) && stillWritten(question, text)
  if (asked) return IS_IN_IT[language](asked)
  const time = aboutTime(question, text, language)
  if (time) return time
  if (before.isCalledOff) return STILL_HERE[language]
  // Negated on both sides to compare them as booleans, so that a missing leavesTime equals false.
  if (!after.leavesTime !== !before.leavesTime) return LEFT_TO_THEM[language]
  if (REWRITES.test(question)) return REWRITE_HOW[language]
  if (writesItself(question)) return BY_HAND[language]
  if (readMessage(question, talk.now, othersIn(talk)).turn === "on") return STILL_HERE[language]
  if (asksBack(talk, after.doubtful, text)) return STILL_HERE[language]
  // The answers below take the message to be about the plan. If it changed nothing there and is
  // elsewhere, undefined lets followPlan pass it on.
  if (!isMeant && isElsewhere(peopleOf(before), talk)) return undefined
  const want = laterWishOf(question, before.isTable ? "table" : "draft")
  if (want === "settle") return STILL_HERE[language]
  // "我昨天刚见过秦朗" asks nothing about him.
  const isMention = everyNamedIn(question, talk).length > 0 && want === "chat"
  // Small talk that names a member also gets the answer that the draft is as it was; without a
  // name it isn't answered here.
  return want === "plan" || isMeant || isMention ? NOT_IN_IT[language] : undefined
}

const AS_SENT = {
  zh: (names: string) => `给${names}的已经发出，还是那一份。要改哪里，说一声，我来写。`,
  en: (names: string) => `What ${names} has stands as it was sent. Tell me what to change, and I write it.`,
}
const GONE_OUT = {
  zh: (names: string) => `给${names}的那份刚发出，还能换：改好的在下面，点「换成这份」，TA 只看到新的。`,
  en: (names: string) =>
    `The one to ${names} has just gone out. What has changed is below: press "Send this instead", and they have only that.`,
}
/** "算了，还是八点": as it was sent. */
const HAVE_THIS = {
  zh: (names: string) => `${names}手里就是这份，不用再发。`,
  en: (names: string) => `${names} has just that already; there is nothing to send.`,
}
const TOO_LATE = {
  zh: (names: string) => `给${names}的那份撤不回了。改好的在下面，点「再发一条」，TA 就知道了。`,
  en: (names: string) =>
    `It is too late to take back the one to ${names}. What has changed is below: press "Send this as a change", and they know.`,
}
/**
 * Narrower than OFFERS_CHANGE: the notice for a table that has gone out doesn't match.
 */
const IS_CHANGED = /改好的|What has changed is below/

/**
 * Such an opening is cut from a sent message before it is compared, since it would make equal
 * texts look different.
 */
const ANNOUNCES = /之前约的想改一下：|About my last invitation: /
/** Whether the card still has a change that nobody has been sent. */
export function isChangedSince(text: string, people: readonly Member[], talk: Talk): boolean {
  // A change must have been offered in this talk, and the message found here must differ from the
  // text. Having no unanswered message counts as different.
  const last = unansweredOf(talk).find(({ person }) => people.includes(person))
  return (
    talk.turns.some(({ content }) => IS_CHANGED.test(content)) &&
    last?.message.replace(ANNOUNCES, "") !== text
  )
}

/**
 * Empty input stays empty, so no lone full stop gets into the reply.
 */
const asSentence = (told: string, language: Language): string =>
  told && (language === "zh" ? `${told}。` : `${told.charAt(0).toUpperCase()}${told.slice(1)}. `)

/**
 * One invitation within the window is enough, even if the others are older; with none at all the
 * answer is no.
 */
const canTakeBack = (sent: readonly { createdAt: number }[], now: number): boolean =>
  sent.some(({ createdAt }) => now - createdAt < RETRACT_WINDOW_MS)

/** What to do with the change that the card has below. */
function goneOutTo(people: readonly Member[], talk: Talk, { told = "", text = "" } = {}): string {
  const sent = unansweredOf(talk).filter(({ person }) => people.includes(person))
  const names = people.map(({ name }) => name).join("、")
  // The new text is what was sent already, as after a change and back again, so there is nothing
  // to offer. The first message found is compared for all of these people.
  if (text && sent[0]?.message.replace(ANNOUNCES, "") === text) return HAVE_THIS[talk.language](names)
  const says = canTakeBack(sent, talk.now) ? GONE_OUT : TOO_LATE
  return asSentence(told, talk.language) + says[talk.language](names)
}

/** The card has a button for it. */
const TABLE_HAS_GONE_OUT = {
  zh: "上一份邀请已经发出：一分钟内能撤回，过了就在卡片上再发一次，告诉大家。",
  en: "The last invitations have gone out: take them back within a minute, or send these as a change.",
}
const ALSO_SENT = {
  zh: (names: string) => `给${names}的还在；不要了，就说「取消${names}的」。`,
  en: (names: string) =>
    `The one to ${names} is still out; say "cancel the one to ${names}" if it is no longer wanted. `,
}
