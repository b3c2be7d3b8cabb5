/*
 * Chooses the reply to a message that continues from what the last reply left below it: people, a
 * draft or a table. The caller supplies a want it has already worked out, and the exported router
 * settles who is meant, tries comparisons and places beyond the list first, and then branches on
 * the want. The helpers read the shared talk and its standing without changing them, and mostly
 * hand the wording on to the search, table and introduction modules. An undefined result means
 * that no reply was found here, so the caller has to go on.
 */
import { passedOn } from "@/core/plan/passedOn"
import { SAME_PEOPLE } from "@/core/plan/plan"
import { cut } from "@/core/sentences/cut"
import { placeIn, refusedIn } from "@/core/sentences/people"
import { isTime } from "@/core/sentences/wordKinds"
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import { detectIntent } from "@/features/cards/detectIntent"
import type { Member, Texts } from "../members/member"
import { answerBeside, tellOfEach } from "./aboutOne"
import { anotherTable, isNear, sameTable, seatGuests } from "./cards/company"
import { unansweredOf } from "./cards/logbook"
import { findOthers, findPeople, introduceOne, narrowDown, showAgain, withAll, withOne } from "./findPeople"
import { exchangeOf } from "./followPlan"
import { describeInFull } from "./introducePeople"
import { saysWhom } from "./readSearch"
import { THE_END, WHO_IS_MEANT } from "./sayings"
import { asksForSomebodyElse, type Want } from "./standing"
import { lastNamed, othersIn, personMeant, pointedAt, type Reply, type Talk } from "./talk"
import { topicsIn } from "./topics"
import { isWritten, writtenTo } from "./whatIsWritten"

const DRAFTED: Texts = {
  zh: "草稿在下面，要改哪里，说一声。",
  en: "The draft is below; tell me what to change.",
}
const REDRAWN: Texts = {
  zh: "还是下面这份，按下发送才算数。",
  en: "It is still the one below, and goes out once you press send.",
}

/**
 * Ten minutes in milliseconds. The comparison is strict, so an invitation exactly ten minutes old
 * no longer counts as just sent.
 */
const JUST_NOW_MS = 10 * 60_000
const GONE_OUT: Texts = {
  zh: "邀请已经到 TA 的收件箱了。要改成哪天、几点、在哪儿，说一声，我写好给你发。",
  en: "The invitation is in their inbox already. Tell me the new day, hour or place, and I write it for you to send.",
}

/** "约周屿喝咖啡" goes out unasked. */
const hasGoneOut = (person: Member, talk: Talk): boolean =>
  talk.standing.below === "draft" &&
  unansweredOf(talk).some((one) => one.person === person && talk.now - one.createdAt < JUST_NOW_MS)

/** The app drafts their invitation below this, with the plan that was said so far. */
function inviteOne(person: Member, talk: Talk): Reply {
  // The gone-out check comes first, so that no second draft is announced while a fresh invitation
  // to the same person is unanswered. Otherwise the reply is the yes, any answer to a side
  // question, and then either the question about the reason or the line about the draft.
  const { language, standing } = talk
  if (hasGoneOut(person, talk)) return { text: GONE_OUT[language] }
  // True only if the draft below is for this same person. The reason is then not asked for again,
  // and the closing line says the draft still stands.
  const isDrafted = standing.below === "draft" && standing.person === person
  const yes = language === "zh" ? `好的，约**${person.name}**。` : `Sure, I'll invite **${person.name}**. `
  const asks = isDrafted ? "" : asksForReason(person, yes, talk)
  const told = answerBeside(person, talk.question)?.[language] ?? ""
  return withOne(person, yes + told + (asks || (isDrafted ? REDRAWN : DRAFTED)[language]), talk)
}

/** What is to be said to somebody whom one knows needs no introduction. */
export function writeTo(person: Member, talk: Talk): Reply | undefined {
  // Needs both words to be passed on to this person and an intent of "match"; with either missing,
  // the message is left to the caller.
  const { question, language, members } = talk
  if (!passedOn(question, person.name) || detectIntent(question, members) !== "match") return undefined
  const yes = { zh: `好的，写给**${person.name}**。`, en: `Sure, I'll write to **${person.name}**. ` }
  return withOne(person, yes[language] + DRAFTED[language], talk)
}

/** "我妈最近心脏不太舒服，想问问温如也…": why one asks, which the other may well hear. */
const A_REASON =
  /^(?:我(?!想|要|请|约|去|来|先|就|也|不|没|得|说|觉得|看)|最近|刚)[^他她]{5,22}(?<![吧吗呢])$/
/**
 * A clause with one of these words is never offered for the invitation: it touches on love, money
 * or mood, speaks of free or busy time, or asks how.
 */
const KEPT_BACK =
  /分手|男朋友|女朋友|对象|喜欢|暗恋|[追裁哭]|离婚|借钱|难受|心情|总不能|有空|没空|有课|有事|加班|值班|出差|都[行可]|怎么/

/** He asks whether to write why the member asks, where the draft doesn't say it. */
export function asksForReason(person: Member, yes: string, talk: Talk): string {
  // A refusal anywhere in the message stops the question altogether. The lookbehind keeps "要不要"
  // from being taken for "不要".
  const { question, language } = talk
  // "我刚从华为裸辞，别提华为"
  if (/别|(?<!要)不要|保密/.test(question)) return ""
  // Kept as a function so that the invitation is composed only once a Chinese message has yielded
  // a reason to compare with it.
  const text = () => writtenTo(person, { ...exchangeOf(talk), reply: yes }, othersIn(talk), talk.now)
  // Takes the first clause that passes all three tests. "我妈最近心脏不太舒服，想问问温如也" splits in two: the
  // first has nine characters after 我, within 5 to 22, and is taken; the second starts with 想 and
  // could not match.
  const reason = question
    .split(/[，,。！!？?；;\s…]+/)
    .find((clause) => A_REASON.test(clause) && !KEPT_BACK.test(clause) && !cut(clause, []).some(isTime))
  return language === "zh" && reason && !isWritten(reason, text()) ? `要不要写上「${reason}」？` : ""
}

/** He can't see whether the card has sent the invitation already. */
const CALLED_OFF: Texts = {
  zh: `好，停在这儿。邀请要是已经发出，${RETRACT_SECONDS} 秒内可以在收件箱撤回。`,
  en: `All right. If the invitation has gone out already, your inbox can take it back for ${RETRACT_SECONDS} seconds.`,
}
/** "伞不用带了" */
const AS_BEFORE = {
  zh: (name: string) => `好。给**${name}**的邀请照旧；也不要了，就说「取消邀请」。`,
  en: (name: string) =>
    `Fine. **${name}** has your invitation as before; to call that off, too, say "cancel the invitation".`,
}

function stopHere(talk: Talk): Reply {
  // The order matters: a fresh unanswered invitation also has a draft below it, so it must be
  // caught before the general draft answer. With no draft below, the talk is simply closed.
  const { language, standing } = talk
  const { person } = standing
  if (person && hasGoneOut(person, talk)) return { text: AS_BEFORE[language](person.name) }
  return { text: (standing.below === "draft" ? CALLED_OFF : THE_END)[language] }
}

const WHO_FOR_IT: Texts = {
  zh: "好，记着了。想约哪一位？",
  en: "Good, I'll keep that in mind. Whom shall I invite?",
}

/** "那你帮我挑一个", where nobody was shown yet. */
const pickSomebody = (talk: Talk): Reply =>
  talk.standing.wished.length
    ? findPeople({ ...talk, question: talk.standing.wished.join("\n") })
    : { text: WHO_IS_MEANT[talk.language] }

/** Several who were shown side by side make a table. */
const ALL_OF_THEM =
  /这一?桌|他们|她们|大家|[都全](约|叫|请)|[两俩三][个位]?都|this table|\ball (?:of (?:them|us)|two|three|four|together)\b|\bone (?:call|group|table)\b|\bboth\b|everybody|everyone/i
/** "invite all three, wednesday 8pm" */
const ASKS_ALL =
  /[两俩三][个位]?都[约叫请]|\b(?:all (?:of (?:them|us)|two|three|four|together)|one (?:call|group|table)|both of them)\b/i
const FIRST_TWO = /前[两俩][个位]|\bfirst two\b/i

/** Who is wanted in somebody's place: of "换成第二位" she is, and of "第二位我认识，换一个" or "别约周屿了，换一个" nobody. */
function replacing(talk: Talk): Member | undefined {
  // Somebody named in full counts below anything, but somebody merely pointed at counts only below
  // a draft. The person already standing is no replacement, nor is one the message refuses.
  const { question, standing, members } = talk
  const person = asksForSomebodyElse(question, talk) ? undefined : personMeant(talk)
  const isNamed = !!person && question.includes(person.name)
  if (person === standing.person || !(isNamed || standing.below === "draft")) return undefined
  return person && refusedIn(question, members).includes(person) ? undefined : person
}

const OF_EACH = /[他她]们|大家|几[个位]|\b(they|them|all)\b/i

const NO_SUCH_PLACE: Texts = {
  zh: "上面没有这么多位，你说的是哪一位？",
  en: "There aren't that many above. Which one do you mean?",
}

/**
 * Covers fifth to ninth, in characters or digits. It only matters if the list isn't empty and
 * nobody in it answers to the place.
 */
const FURTHER_THAN_ANY_LIST = /第[五六七八九十5-9][个位]/

/** "第三位" of two, whom nobody else may stand in for. */
const isBeyondList = ({ question, standing }: Talk): boolean =>
  standing.list.length > 0 &&
  (FURTHER_THAN_ANY_LIST.test(question) || placeIn(question) !== undefined) &&
  !pointedAt(question, standing)

/** "哪个更合适", "第一个和第三个你选谁" */
const COMPARES =
  /(谁|哪一?[个位])[^，,。？?]{0,4}(更|比较|最)|(谁|哪一?[个位])(会|要)?(好|合适|靠谱)|(选|挑|先约|推荐)(谁|哪一?[个位])|\bwhich (one|of them)\b/i
const BETWEEN = /和|跟|与|还是|、|\b(?:or|and)\b/i

/** Of those who are weighed against each other the one whom he has named first. */
function preferOne(talk: Talk): Reply | undefined {
  const { question, language, standing } = talk
  const { list } = standing
  if (standing.below === "table" || !COMPARES.test(question)) return undefined
  // Each side is looked up by itself: "第一个和第三个你选谁" gives "第一个" and "第三个你选谁", hence two people.
  const weighed = question.split(BETWEEN).flatMap((part) => pointedAt(part, standing) ?? [])
  // Filtering the list keeps its order, so the first shown wins even if the third was mentioned
  // before. If nobody was pointed at, the whole list is compared.
  const compared = weighed.length > 0 ? list.filter((one) => weighed.includes(one)) : [...list]
  // "谁离我最近"
  const near = /近|\bnear/i.test(question) ? compared.find(isNear(talk.asker)) : undefined
  const first = near ?? compared[0]
  if (!first || list.length < 2) return undefined
  const opening = language === "zh" ? "要我选，先见这一位：" : "If I had to choose, I would begin here:"
  return withOne(first, `${opening}\n\n${describeInFull(first, language)}`, talk)
}

/** "算了改爬山吧", below those who play badminton */
const isForOtherField = ({ question, standing }: Talk): boolean =>
  topicsIn(question).some(({ words }) => !standing.wished.some((text) => words.test(text)))

/** The answer to a message that goes on from what lies below the last reply. */
export function followTalk(want: Want, talk: Talk): Reply | undefined {
  const { question, language, standing } = talk
  const { below, list } = standing
  const isTable = below === "table"
  // May fall back on whoever was named last. Branches that need somebody meant by this very
  // message therefore ask personMeant again.
  const person = personMeant(talk) ?? lastNamed(talk)
  const instead = replacing(talk)
  const planned = instead ?? standing.person
  // With "none" or "off" a comparison is ignored, so that stopping stays stopping.
  const preferred = want === "none" || want === "off" ? undefined : preferOne(talk)
  if (preferred) return preferred
  // Must come before the switch: "第三位" of two would otherwise fall back on the person named last,
  // and the wrong one would be invited.
  if ((want === "settle" || want === "about" || want === "plan") && !isTable && isBeyondList(talk))
    return showAgain(talk, NO_SUCH_PLACE)
  // Of a list of three, entries 0 and 1 make the table. A list of exactly two needs no cutting and
  // goes on to the switch.
  const isForTwo = !isTable && list.length > 2 && FIRST_TWO.test(question)
  if (isForTwo && (want === "settle" || want === "plan")) return sameTable(talk, list.slice(0, 2))
  switch (want) {
    case "settle":
      // "两个都不错，第一个吧"
      if (isTable || (list.length > 1 && ALL_OF_THEM.test(question) && placeIn(question) === undefined))
        return sameTable(talk)
      // "我弹吉他，缺个鼓手" takes nobody yet.
      if (below === "people" && !standing.person && !personMeant(talk) && saysWhom(talk))
        return narrowDown(talk)
      // With nobody to fall back on, the earlier wishes are searched again, or he asks who is
      // meant if there are none.
      return person ? inviteOne(person, talk) : pickSomebody(talk)
    // Stricter than settling: a mere "大家" beside a day or place doesn't turn one person's draft
    // into a table, unless the intent is a meetup.
    case "plan":
      // "凑一桌去看电影"
      if (isTable || (list.length > 1 && (ASKS_ALL.test(question) || detectIntent(question) === "meetup")))
        return sameTable(talk)
      // Uses the replacement or the standing person, not the one named last, so a plan alone
      // doesn't pick somebody out of the list.
      if (planned) return inviteOne(planned, talk)
      if (below === "people" && isForOtherField(talk)) return findOthers(talk)
      return list.length ? showAgain(talk, WHO_FOR_IT) : undefined
    case "about":
      if (isTable && !personMeant(talk)) return sameTable(talk)
      if (list.length > 1 && OF_EACH.test(question)) {
        const told = tellOfEach(list, talk)
        // If there is nothing to tell of each, the question goes on to the single person below.
        if (told) return withAll(list, told, talk)
      }
      return person ? introduceOne(person, talk) : { text: WHO_IS_MEANT[language] }
    case "narrow":
      return isTable ? anotherTable(talk, { others: false }) : narrowDown(talk)
    case "other":
      // A replacement who is already known is invited at once; only without one are other people
      // or another table looked for.
      if (instead) return inviteOne(instead, talk)
      // "再来两个，凑四个人双打"
      if (!isTable && list.length > 0 && detectIntent(question) === "meetup")
        return sameTable(talk, seatGuests(list, list, talk).guests)
      // Asking for the same people keeps the table, and has to be tested before others are seated.
      if (isTable && SAME_PEOPLE.test(question)) return sameTable(talk)
      return isTable ? anotherTable(talk, { others: true }) : findOthers(talk)
    case "off":
      return stopHere(talk)
    default:
      return undefined
  }
}
