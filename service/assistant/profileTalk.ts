import { FOLLOW_UPS_BY_INTENT, FOLLOW_UPS_BY_KIND } from "@/core/guidance/followUps"
import { GUIDANCE_BY_SURFACE, type ShortReply, textOfReply } from "@/core/guidance/tierTexts"
import { hasUsableName } from "@/ui/selfDiscoverable"
import { allTagsOf, type Member, type Texts, testsLeft } from "../members/member"
import type { Language } from "./matchPeople"
import { FOR_AN_END, FOR_THE_NEXT_STEP } from "./questions"
import type { Talk, Turn } from "./talk"
import { TOPICS } from "./topics"
import { firstWishOf } from "./wants/wants"

type Field = "role" | "company" | "tags"

/** A field of work or an interest; what somebody is going through, such as "迷茫", is neither. */
const A_TOPIC = `(${TOPICS.flatMap(({ words, voyage }) => (voyage ? [] : words.source)).join("|")})[a-z]*(?![a-z])`
const A_YEAR = "大[一二三四]|研[一二三]"
const A_JOB = `${A_YEAR}|在读|大?学生|新生|本科生?|硕士生?|博士生?|研究生|老师|医生|律师|工程师|设计师|经理|创业者?|student|teacher|engineer|manager`

/**
 * The questions in their order. An answer is beyond doubt where another card says the same, or where it is `plain` from
 * its first word to its last.
 */
const QUESTIONS: (Texts & { field: Field; plain?: RegExp; onCard: (member: Member) => string[] })[] = [
  {
    field: "role",
    zh: "你现在主要在做什么？一句话就行。",
    en: "What do you mainly do? One line will do.",
    plain: new RegExp(
      `^((我?在?[做学读]|i study )${A_TOPIC}的?|(${A_TOPIC}|${A_YEAR}|[学读].{1,6}的|\\s){0,4}(${A_JOB}))$`,
      "i",
    ),
    onCard: ({ role }) => [role],
  },
  {
    field: "company",
    zh: "在哪家公司或机构？",
    en: "At which company or organisation?",
    onCard: ({ company, school }) => [company, school],
  },
  {
    field: "tags",
    zh: "用三个词说说你的方向，中间空一格。",
    en: "Give me three words for your interests, with blanks between.",
    plain: new RegExp(`^(${A_TOPIC}){1,3}学?$`, "i"),
    onCard: ({ tags }) => tags,
  },
]
const CARD_IS_FULL: Texts = {
  zh: "你的名片该有的都有了，别人看得懂你在往哪里开。想更进一步，就给简介添一句：最近最想弄明白的那件事。",
  en: "Your card has what it needs; people can see where you are heading. To go further, add one line to your bio: the thing you most want to understand.",
}
/** The name is no part of the portrait's percentage, but without it no search finds anybody. */
const NAME_FIRST: Texts = {
  zh: "先写上名字：没有名字，谁也搜不到你。这一项得你自己在名片编辑页写，写好再来找我。",
  en: "Your name comes first: without it nobody can find you. Write it in the card editor, then come back to me.",
}
const testsToDo = (left: number): Texts => ({
  zh: `我能替你记的都有了，剩下的分在人格测评里：打开首页的「画像坐标」，还有 ${left} 套算分，每套约 4 分。`,
  en: `I have all that I can note for you; the points that are left come from the persona tests. Open the profile map on the home page: ${left} more will count, about 4 points each.`,
})
/** What the member had no answer for. */
const SOME_LEFT_OPEN: Texts = {
  zh: "测评都做满了，名片上还有空着的项，每项 14 分。公司那一项，社团、实验室也算；想好了，在名片编辑页填上。",
  en: "Your tests are all done, and your card still has an empty field, worth 14 points. A club or a lab counts as a company too; fill it in by the card editor when you know.",
}
/** The app saves neither of these from a reply. */
const LEFT_TO_THE_EDITOR: Texts = {
  zh: "我能替你记的都有了。常驻城市和简介得你自己写，在名片编辑页把空着的补上，每项 14 分。",
  en: "I have all that I can note for you. City and bio are yours to write: fill in what is empty in the card editor, 14 points each.",
}
const NOTED: Texts = { zh: "记下了。", en: "Noted. " }
const LEFT_OPEN: Texts = { zh: "那这项先空着。", en: "Then that one stays open. " }
const SHALL_I_WRITE: Texts = {
  zh: "写上名片，人人看得到。就这么写？",
  en: " goes on your card, for everybody to read. Shall I write that?",
}

/** What leads up to an answer and has no place on the card: "我是一名老师", "不是，是小米". */
const RUN_UP =
  /^((我?不[^，,]*[，,]\s*我?|我)是(一?[名个位])?|改成|换成|i('m| am)( an?)? |i work (for|at|in|as)( an?)? )/i
/** "没有", "还在上学": an answer, and nothing for the card. */
const NOTHING_TO_WRITE =
  /^(我|现在|目前|暂时?|还|都|也|就|是)*(没|无$|不(?!动产)|别|跳过|下一|随便|在?(上学|读书|念书))|^(no|none|nothing|not|nope|skip)\b|\b(don't|haven't|still (?!work))/i
/** A student or somebody between two jobs, who was asked for a company. */
const WITHOUT_COMPANY =
  /学生|在读|大[一二三四]|研[一二三究]|毕业|待业|失业|找工作|student|studying|unemployed/i
/** What the app offers as the member's next words, and what is asked of the captain, says nothing about the member. */
const CHIPS = new Set(
  [FOLLOW_UPS_BY_INTENT, ...Object.values(FOLLOW_UPS_BY_KIND), ...GUIDANCE_BY_SURFACE.chat].flatMap((texts) =>
    Object.values<ShortReply>(texts).map(textOfReply),
  ),
)
const TO_THE_CAPTAIN = /[?？吗呢你]|为[什啥]|^只要|\byou\b/i

function isMissing(member: Member, field: Field): boolean {
  if (field !== "tags") return !member[field].trim()
  // Those from answers to the daily question count in the portrait, but let nobody find the member.
  return !(member.role || member.company ? allTagsOf(member) : member.tags).length
}

/** What adds to the portrait once the captain has nothing more to ask; `saved` is about to be on the card. */
function closingFor(member: Member, saved: Field | undefined): Texts {
  if (!member.city.trim() || !member.bio.trim()) return LEFT_TO_THE_EDITOR
  const left = testsLeft(member)
  if (left > 0) return testsToDo(left)
  const isLeftOpen = QUESTIONS.some(({ field }) => field !== saved && isMissing(member, field))
  return isLeftOpen ? SOME_LEFT_OPEN : CARD_IS_FULL
}

/** Never goes back, so that a question left open isn't asked again at once. */
function nextQuestion(
  member: Member,
  language: Language,
  { after, saved }: { after?: Field; saved?: Field } = {},
): string {
  const at = QUESTIONS.findIndex(({ field }) => field === after)
  const open = QUESTIONS.slice(at + 1).find(({ field }) => isMissing(member, field))
  return (open ?? closingFor(member, saved))[language]
}

export const askForProfile = (member: Member, language: Language) => nextQuestion(member, language)

/** For whoever wants to be found: the card needs a name, and anything besides. */
export const askWhatHidesThem = (member: Member, language: Language) =>
  hasUsableName(member.name) ? askForProfile(member, language) : NAME_FIRST[language]

/** The question that waits for an answer; `askedBack` once the captain wants to be sure of the one that was given. */
function waiting(turns: Turn[]) {
  const said = turns.map(({ content }) => content.trimEnd())
  const last = said.at(-1) ?? ""
  const language = (["zh", "en"] as const).find((one) =>
    [SHALL_I_WRITE, ...QUESTIONS].some((texts) => last.endsWith(texts[one])),
  )
  const asked = said.flatMap(
    (text) => QUESTIONS.find((one) => language && text.endsWith(one[language])) ?? [],
  )
  const open = asked.at(-1)
  return language && open && { ...open, language, askedBack: last.endsWith(SHALL_I_WRITE[language]) }
}

/** Whether a reply ends in a question about the member's card. */
export const asksForCard = (reply: string): boolean =>
  [SHALL_I_WRITE, ...QUESTIONS].some(
    ({ zh, en }) => reply.trimEnd().endsWith(zh) || reply.trimEnd().endsWith(en),
  )

/** The same question once more. */
export function askAgain({ turns }: Talk): string | undefined {
  const open = waiting(turns)
  return open?.[open.language]
}

/**
 * Takes the member's words as the answer to the question just asked, in the form in which the app saves them. Everybody
 * reads them on the card, so the captain asks back wherever they may be no answer.
 */
export function takeProfileAnswer(talk: Talk): string | undefined {
  const { question, turns, asker, members } = talk
  const open = waiting(turns)
  if (!open) return undefined
  const { field, plain, onCard, language, askedBack } = open
  const agrees = FOR_THE_NEXT_STEP.test(question)
  if (agrees && !askedBack) return open[language]
  const words = ((agrees && turns.at(-2)?.content) || question).replace(RUN_UP, "")
  const values = field === "tags" ? words.split(/[\s,，、]+/).filter(Boolean) : [words]
  if (!agrees) {
    if (NOTHING_TO_WRITE.test(words) || (field === "company" && WITHOUT_COMPANY.test(words)))
      return LEFT_OPEN[language] + nextQuestion(asker, language, { after: field })
    if (FOR_AN_END.test(words) || TO_THE_CAPTAIN.test(words) || CHIPS.has(words)) return undefined
    const known = members.flatMap(onCard)
    const isPlain = values.every((value) => plain?.test(value) || known.includes(value))
    if (!isPlain && firstWishOf(question, { isAnswer: true }) !== "none") return undefined
    if (!isPlain) return (language === "zh" ? `「${words}」` : `"${words}"`) + SHALL_I_WRITE[language]
  }
  const answer = { [field]: field === "tags" ? values : words }
  const next = nextQuestion(asker, language, { after: field, saved: field })
  return `${NOTED[language]}${next}<save_profile>${JSON.stringify(answer)}</save_profile>`
}
