/*
 * Answers questions about members from what their cards hold. Patterns are paired with functions
 * that give a text in both languages or undefined, and `factAbout` takes the first known answer
 * for each part of a question. `tellOfEach`, `answerBeside` and `tellAbout` build on it: for
 * several people, beside an invitation, and for one person, whom the last describes when no fact
 * is found. Nothing is stored: the turns of the talk show who has been introduced.
 */
import { asksAbout } from "@/core/sentences/asksAbout"
import type { Member, Texts } from "../members/member"
import { describeInFull, describeOne, portraitOf } from "./introducePeople"
import type { Language } from "./matchPeople"
import type { Talk } from "./talk"
import { CITIES } from "./topics"
import { fieldsIn } from "./wish"

/**
 * Without a company the role stands alone, with no stray dot; if all parts are blank the result is
 * "", which `told` takes for unknown.
 */
const joined = (parts: string[]) => parts.filter((part) => part.trim()).join(" · ")

/**
 * `fact` is only tested for being empty. Undefined lets `factAbout` go on to the next pattern that
 * fits.
 */
const told = (fact: string, zh: string, en: string): Texts | undefined => (fact ? { zh, en } : undefined)

/** Neither yes nor no: "会不会打扰" and "会不会不理我" would take one each. */
const reassure = ({ seeks }: Member): Texts => ({
  zh: `别担心，${seeks ? `TA 自己说过：「${seeks}」，本来就想见人` : "在这条船上的人，都愿意被找"}。写明是哪一件事、要多久，不方便 TA 也好回你。`,
  en: `Don't worry: ${seeks ? `they have told me themselves, "${seeks}"` : "whoever is aboard is happy to be asked"}. Say what it is about and how long it takes, and a no comes easily, too.`,
})

type Fact = [asked: RegExp, tells: (person: Member, question: string) => Texts | undefined]

/** How members wonder whether they may ask somebody out; "有点不好意思，帮我道个歉" wonders nothing. */
const QUALM: Fact = [
  /[理回见嫌烦]我|搭理|会(不会)?(答应|同意|出?来|有兴趣)|愿(不愿)?意|肯(不肯)?(来|见)|赴约|介意|觉得我|[突唐]突|尴尬|很?尬|奇怪|打扰|麻烦|反感|生气|拒绝|浪费|\b(would|will) (he|she|they) (reply|answer|come|say yes|want)|\bmind\b|weird|annoy|bother|awkward/i,
  reassure,
]

/**
 * Tested on the words before a field's own: a verb, then at most nine characters up to the end,
 * with no comma or question mark among them. "她会打" passes; "她会来，" doesn't, since its verb belongs
 * to another clause.
 */
const DOES = /(会|懂|玩|打|弹|做|学|是|喜欢|\b(does|do|can|is|are|into|plays?|knows?)\b)[^，,。？?]{0,9}$/i

/** "她会打羽毛球吗", "他是做投资的吗": a lawyer with "融资" on her card may be asked about that, but is no investor. */
function doesIt(person: Member, question: string): Texts | undefined {
  const [field] = fieldsIn(question, [person])
  // For "她会打羽毛球吗" and a field whose words match "羽毛球", `lead` is "她会打" and `said` is "羽毛球".
  const [lead = "", said = ""] = field
    ? [question.split(field.words)[0], field.words.exec(question)?.[0]]
    : []
  // With 我 or 觉得 before the field, the sentence is about the asker or an opinion, and is left to
  // other answers.
  if (!field || !DOES.test(lead) || /以为|觉得|[我咱]/.test(lead)) return undefined
  const { zh, en } = field.label
  const written = [...person.tags, person.role].filter((one) => field.words.test(one))
  // A plain yes needs the asked word itself or the field's Chinese label on the card. A kindred
  // word, such as "融资" for a question about investing, is only quoted further down.
  const isSaid = written.some((one) => one.includes(said) || one.includes(zh))
  // Whether somebody still does it, no card can tell, so "还" and "still" get the quotation, too.
  if (isSaid && !/还|\bstill\b/.test(lead))
    return { zh: `对，名片上写着「${zh}」。`, en: `Yes, their card says ${en}.` }
  const [near] = written
  return near
    ? {
        zh: `名片上写着「${near}」，具体怎样，问本人最快。`,
        en: `Their card says "${near}"; ask them for more.`,
      }
    : { zh: `名片上没写「${zh}」，问本人最快。`, en: `Their card doesn't say "${en}"; ask them.` }
}

/** What members ask about somebody, each with what the captain knows of it; the first that fits and is known is told. */
const FACTS: Fact[] = [
  QUALM,
  [
    /忙|有空|有时间|几点|什么时候|哪天|\b(busy|free|available|when)\b/i,
    () => ({
      zh: "哪天有空，名片上看不出来。邀请里写上你方便的时间，让 TA 挑。",
      en: "Their card doesn't say when they are free. Name a time that suits you, and let them choose.",
    }),
  ],
  [
    /(?<![好趣强害别适处点])在哪|哪[个座]?(里|儿|城|区|边)|城市|住|离.{0,4}[近远]|\bwhere\b|\blives? (near|in)\b|在(北京|上海|深圳|广州|杭州|成都|香港|国内|国外)|which city|\bbased\b|\b(is|are) (he|she|they) (still )?(in|near)\b/i,
    ({ city }) =>
      told(
        city,
        `TA 常住${city}。`,
        `They live in ${CITIES.find(({ name }) => name === city)?.english ?? city}.`,
      ),
  ],
  [
    /[哪几]一?[届年级岁]|大几|(?<!孩子|娃)多大|年纪|年龄|毕业|学历|学校|是.{0,4}(学[长姐弟妹]|师[兄姐弟妹]|前辈)|how old|what year|graduat|school/i,
    ({ school, grade }) =>
      told(grade, `名片上写着：${joined([school, grade])}。`, `The card says: ${joined([school, grade])}.`),
  ],
  [
    /喜欢|爱好|兴趣|平时|\b(like|likes|hobb|interest)/i,
    ({ tags }) =>
      told(tags.join(), `TA 把这些写在名片上：${tags.join("、")}。`, `On their card: ${tags.join(", ")}.`),
  ],
  [
    /做过?什么|做过?啥|干过?[什啥嘛]|工作|背景|公司|单位|行业|职位|专业|研究|what (does|do|did)|\b(job|work|background|company)\b/i,
    ({ company, role, tags }) => {
      const work = joined([company, role, ...tags.slice(0, 3)])
      return told(work, `名片上写着：${work}。`, `The card says: ${work}.`)
    },
  ],
  [/[吗?？]|(.)不\1/, doesIt],
]
/** Asks for no fact of its own. */
export const IN_GENERAL = /介绍|说说|讲讲|聊聊|怎么?样|如何|是谁|了解|靠谱|为什么|为啥|more|about|who is|why/i
const A_QUESTION = /[?？吗么嘛呢]|多[大少久快高远长难]|几|什么|啥|how|what|does|is /i

const notOnCard = (person: Member, language: Language): string =>
  language === "zh"
    ? `${portraitOf(person, language)}\n\n你问的这一点，名片上没写，当面问最快。`
    : `${portraitOf(person, language)}\n\nWhat you ask isn't on the card; they will tell you soonest themselves.`

/** What he knows of just what is asked. */
export function factAbout(person: Member, question: string, facts = FACTS): Texts | undefined {
  // The lookbehind keeps each question mark with its part, as `doesIt` is only reached through a
  // pattern that looks for one, or for "吗". Facts that fit but are unknown drop out before the
  // slice, so a later one can still answer for that part.
  const told = question
    .split(/(?<=[?？])/)
    .flatMap((part) =>
      facts.flatMap(([asked, tells]) => (asked.test(part) ? (tells(person, part) ?? []) : [])).slice(0, 1),
    )
  const [first, second] = told
  // Two parts may lead to the same fact, which is then told once. Facts from a third part on are
  // left out.
  if (!first || !second || first.zh === second.zh) return first
  return { zh: first.zh + second.zh, en: `${first.en} ${second.en}` }
}

/**
 * Stands before `QUALM` in `answerBeside`: where one part of a question fits both, the portrait is
 * told.
 */
const IS_UNKNOWN: Fact = [
  /是谁|\bwho(['’]s| is)\b/i,
  ({ portrait }) => ({ zh: `TA ${portrait.zh}。`, en: `${portrait.en}. ` }),
]

/** "约她看电影会不会太唐突", "周屿是谁呀，约ta": the answer beside the invitation. */
export const answerBeside = (person: Member, question: string) =>
  // "if she doesn't mind a slow walker" asks nothing.
  /[?？吗嘛谁]|(.)[不没]\1/.test(question) ? factAbout(person, question, [IS_UNKNOWN, QUALM]) : undefined

/** "他们都在北京吗", "这几位会打网球吗" */
export function tellOfEach(people: readonly Member[], { question, language }: Talk): string | undefined {
  const facts = people.flatMap((one) => factAbout(one, question)?.[language] ?? [])
  // `facts` has no gaps for those of whom nothing is known, so the places in it agree with
  // `people` only when everybody has an answer. Without this check a fact could end up beside the
  // wrong name.
  if (facts.length < people.length) return undefined
  if (new Set(facts).size === 1) return (language === "zh" ? "都一样：" : "The same for all: ") + facts[0]
  const colon = language === "zh" ? "：" : ": "
  return people.map(({ name }, at) => `**${name}**${colon}${facts[at]}`).join("\n")
}

/** The captain's answer to a question about somebody. */
export function tellAbout(person: Member, { question, language, asker, turns }: Talk): string {
  const fact = factAbout(person, question)
  if (fact) return `${portraitOf(person, language)}\n\n${fact[language]}`
  // Having been introduced means that the portrait's exact text in this language stands in some
  // turn; the other language's portrait doesn't count.
  const isIntroduced = turns.some(({ content }) => content.includes(person.portrait[language]))
  // "她靠谱吗" has the form of a question, but "靠谱" asks in general, so it gets a description and not
  // the reply that the card is silent.
  const isOpen = A_QUESTION.test(question) && !IN_GENERAL.test(question)
  if (isOpen && (isIntroduced || asksAbout(question, [person]))) return notOnCard(person, language)
  return isIntroduced ? describeInFull(person, language) : describeOne(asker, person, language)
}
