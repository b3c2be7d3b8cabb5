/*
 * Answers a message sent while a drafted invitation or a set table is open, so that the draft or
 * table stays in view with a short remark. Both reply functions take the people concerned and the
 * talk, and return undefined when the message isn't theirs to answer. One recognises questions
 * about where to go by a pattern alone; the other first asks isElsewhere whether the message wants
 * something different. Nothing is stored between calls.
 */
import { readMessage } from "@/core/plan/readMessage"
import { CARD_KINDS } from "@/features/cards/cardKinds"
import { detectIntent, namesItsCard } from "@/features/cards/detectIntent"
import type { Member, Texts } from "../members/member"
import { factAbout, IN_GENERAL } from "./aboutOne"
import { setTableFor } from "./cards/company"
import type { Language } from "./matchPeople"
import { saysWhom } from "./readSearch"
import { pageFor } from "./smallTalk"
import { wantOf } from "./standing"
import { everyNamedIn, othersIn, type Reply, type Talk } from "./talk"
import { talkOf } from "./wants/wants"

const BELOW = {
  zh: (names: string) => `给${names}的还在下面，没有发出。要改哪里，说一声。`,
  en: (names: string) => `What ${names} would read is below, and hasn't gone out. Tell me what to change.`,
}
const ON_THE_TABLE: Texts = { zh: "还没有发出", en: "not sent yet" }
/**
 * A kind of talk without an entry gets no lead. The English texts end in a space because the next
 * sentence is appended directly.
 */
const LEADS: Partial<Record<ReturnType<typeof talkOf>, Texts>> = {
  thanks: { zh: "不客气。", en: "You're welcome. " },
  glad: { zh: "真好。", en: "Good! " },
  task: { zh: "这个我答不准。", en: "That I can't tell. " },
}

export const namesInBold = (people: readonly Member[], language: Language): string =>
  people.map(({ name }) => `**${name}**`).join(language === "zh" ? "、" : " and ")

/** "给叶知秋的那份再给我看看", "下面什么都没有啊", "写得不对" */
const SPEAKS_OF_IT =
  /[那这]一?[份封条]|草稿|文案|邀请|下面|[写弄搞]错|写[的得成]|不对|\b(?:draft|letter|text|below|wrong|not right)\b/i

/** Whether a message has nothing to do with the draft for these people. */
export function isElsewhere(people: readonly Member[], talk: Talk): boolean {
  const { question, standing } = talk
  if (readMessage(question, talk.now, othersIn(talk)).turn === "off") return true
  const want = wantOf(question, standing, talk)
  const intent = detectIntent(question, othersIn(talk))
  // The null test has to come first, since the intent is then used as a key into CARD_KINDS.
  if (intent === null || !CARD_KINDS[intent].goesOnMeeting || namesItsCard(question)) return true
  // Compares by object identity, so people must hold the same Member objects as the talk's
  // members; an equal copy would count as somebody new.
  if (everyNamedIn(question, talk).some((one) => !people.includes(one))) return true
  if (talkOf(question) === "low") return true
  switch (want) {
    case "people":
    case "company":
    case "table":
      return true
    case "other":
      // "写得不对" may be judged a wish for somebody else, but 写得 matches SPEAKS_OF_IT, so the draft
      // stays.
      return !SPEAKS_OF_IT.test(question)
    case "narrow":
      return saysWhom(talk)
    case "about":
      return IN_GENERAL.test(question)
    case "none":
      return !!pageFor(question)
    // Wants without a case of their own keep the draft.
    default:
      return false
  }
}

/** "有没有推荐的餐厅", "去哪儿吃好" */
const ASKS_WHERE_TO_GO =
  /^(?!.*(问|告诉|跟[他她])).*((推荐|附近)[^，,。]{0,5}(餐厅|饭[馆店]|馆子|店|地方|好吃)|哪(家|儿|里|吃|喝)[^，,。]{0,5}(好|合适|推荐)[吃喝呢吗啊]*[？?]*$|(recommend|suggest)\b.{0,20}\b(restaurant|place|café|cafe|bar)\b)/i
const KNOWS_NO_PLACES: Texts = {
  zh: "店我不认得，只认得人。定了去哪儿，告诉我，我写进去。",
  en: "I know people, not places. Tell me where you settle on, and I will write it in. ",
}

/** Where to go is no wish for people, nor words for the invited. */
export function tellNoPlaces(
  { people, isTable }: { people: readonly Member[]; isTable: boolean },
  talk: Talk,
): Reply | undefined {
  const { question, language } = talk
  if (people.length === 0 || !ASKS_WHERE_TO_GO.test(question)) return undefined
  if (isTable) return setTableFor(people, talk, ON_THE_TABLE[language], KNOWS_NO_PLACES[language])
  return { text: KNOWS_NO_PLACES[language] + BELOW[language](namesInBold(people, language)) }
}

/** Whatever isn't clearly something else leaves the draft or the table there, with a word on it. */
export function leaveItThere(
  { people, isTable }: { people: readonly Member[]; isTable: boolean },
  talk: Talk,
): Reply | undefined {
  const { question, language } = talk
  const [first] = people
  if (!first || isElsewhere(people, talk)) return undefined
  if (isTable) return setTableFor(people, talk, ON_THE_TABLE[language])
  const isAbout = wantOf(question, talk.standing, talk) === "about"
  // With several invited, a fact is looked up for the first one alone.
  const fact = isAbout ? factAbout(first, question)?.[language] : undefined
  // A remark on the draft itself gets no lead, so a complaint that talkOf takes for thanks isn't
  // met with "You're welcome."
  const said = SPEAKS_OF_IT.test(question) ? "" : (LEADS[talkOf(question)]?.[language] ?? "")
  // A fact replaces the lead and stands in its own paragraph.
  const lead = fact ? `${fact}\n\n` : said
  return { text: lead + BELOW[language](namesInBold(people, language)) }
}
