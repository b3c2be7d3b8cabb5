import { asksAbout } from "@/core/sentences/asksAbout"
import type { Member, Texts } from "../members/member"
import { describeInFull, describeOne, portraitOf } from "./introducePeople"
import type { Language } from "./matchPeople"
import type { Talk } from "./talk"
import { CITIES } from "./topics"

const joined = (parts: string[]) => parts.filter((part) => part.trim()).join(" · ")

const told = (fact: string, zh: string, en: string): Texts | undefined => (fact ? { zh, en } : undefined)

/** "会不会打扰" is answered with no, and "会理我吗" with yes. */
const doubt =
  (isHoped: boolean) =>
  ({ seeks }: Member): Texts => ({
    zh: `${isHoped ? "多半会" : "多半不会"}${seeks ? `。TA 自己说过：「${seeks}」，本来就想见人。` : "，在这条船上的人，都是愿意被找的。"}写明聊哪一件事、要多久，不方便 TA 也好回你。`,
    en: `${seeks ? `${isHoped ? "Most likely" : "Hardly"}. They have told me themselves: "${seeks}".` : `${isHoped ? "Most likely" : "Hardly"}: whoever is aboard is happy to be asked.`} Say what it is about and how long it takes, and a no comes easily, too.`,
  })

type Fact = [asked: RegExp, tells: (person: Member) => Texts | undefined]

/** How members wonder whether they may ask somebody out. */
const QUALMS: Fact[] = [
  [
    /(会不会|会|愿不愿意|愿意|肯不肯|肯)(.{0,2}(理我|搭理|回我|答应|来|见我|同意|出来|赴约|有兴趣))|理我吗|\b(would|will) (he|she|they) (reply|answer|come|say yes|want)/i,
    doubt(true),
  ],
  [
    /介意|觉得我|理我|[突唐]突|唐突|尴尬|很?尬|奇怪|打扰|麻烦|嫌|烦我|反感|生气|拒绝|浪费|不好意思|\bmind\b|weird|annoy|bother|awkward/i,
    doubt(false),
  ],
]

/** What members ask about somebody, each with what the captain knows of it; the first that fits and is known is told. */
const FACTS: Fact[] = [
  ...QUALMS,
  [
    /忙|有空|有时间|几点|什么时候|哪天|\b(busy|free|available|when)\b/i,
    () => ({
      zh: "哪天有空，名片上看不出来。邀请里写上你方便的时间，让 TA 挑。",
      en: "Their card doesn't say when they are free. Name a time that suits you, and let them choose.",
    }),
  ],
  [
    /(?<![好趣强害别适处点])在哪|哪[个座]?(里|儿|城|区|边)|城市|住|离.{0,4}[近远]|\bwhere\b|\blives? (near|in)\b|在(北京|上海|深圳|广州|杭州|成都|香港|国内|国外)|which city|\bbased\b/i,
    ({ city }) =>
      told(
        city,
        `TA 常住${city}。`,
        `They live in ${CITIES.find(({ name }) => name === city)?.english ?? city}.`,
      ),
  ],
  [
    /[哪几]一?[届年级岁]|大几|(?<!孩子|娃)多大|年纪|年龄|毕业|学历|学校|how old|what year|graduat|school/i,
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
]
/** Asks for no fact of its own. */
export const IN_GENERAL = /介绍|说说|讲讲|聊聊|怎么?样|如何|是谁|了解|靠谱|为什么|为啥|more|about|who is|why/i
const A_QUESTION = /[?？吗么嘛呢]|多[大少久快高远长难]|几|什么|啥|how|what|does|is /i

const notOnCard = (person: Member, language: Language): string =>
  language === "zh"
    ? `${portraitOf(person, language)}\n\n你问的这一点，名片上没写，当面问最快。`
    : `${portraitOf(person, language)}\n\nWhat you ask isn't on the card; they will tell you soonest themselves.`

/** What he knows of just what is asked. */
export const factAbout = (person: Member, question: string, facts = FACTS): Texts | undefined =>
  facts.flatMap(([asked, tells]) => (asked.test(question) ? (tells(person) ?? []) : []))[0]

const IS_UNKNOWN: Fact = [
  /是谁|\bwho(['’]s| is)\b/i,
  ({ portrait }) => ({ zh: `TA ${portrait.zh}。`, en: `${portrait.en}. ` }),
]

/** "约她看电影会不会太唐突", "周屿是谁呀，约ta": the answer beside the invitation. */
export const answerBeside = (person: Member, question: string) =>
  // "if she doesn't mind a slow walker" asks nothing.
  /[?？吗嘛谁]|(.)[不没]\1/.test(question) ? factAbout(person, question, [IS_UNKNOWN, ...QUALMS]) : undefined

/** "他们都在北京吗" */
export function tellOfEach(people: readonly Member[], { question, language }: Talk): string | undefined {
  const facts = people.flatMap((one) => {
    const fact = factAbout(one, question)
    return fact ? `**${one.name}**${language === "zh" ? "：" : ": "}${fact[language]}` : []
  })
  return facts.length === people.length ? facts.join("\n") : undefined
}

/** The captain's answer to a question about somebody. */
export function tellAbout(person: Member, { question, language, asker, turns }: Talk): string {
  const fact = factAbout(person, question)
  if (fact) return `${portraitOf(person, language)}\n\n${fact[language]}`
  const isIntroduced = turns.some(({ content }) => content.includes(person.portrait[language]))
  const isOpen = A_QUESTION.test(question) && !IN_GENERAL.test(question)
  if (isOpen && (isIntroduced || asksAbout(question, [person]))) return notOnCard(person, language)
  return isIntroduced ? describeInFull(person, language) : describeOne(asker, person, language)
}
