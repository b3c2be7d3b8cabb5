import { calledName } from "@/core/calledName"
import type { Member } from "../members/member"
import type { Language } from "./matchPeople"
import { FOR_A_BIO } from "./questions"
import type { Talk } from "./talk"
import { topicsIn, tradeOf } from "./topics"

const listed = (parts: string[], separator: string) => parts.filter((part) => part.trim()).join(separator)

/** What the two have to talk about, in the words of the one who is written to; "" where their card is empty. */
export function hook(from: Member, to: Member): string {
  const shared = to.tags.find((tag) => topicsIn(tag).some(({ words }) => words.test(tradeOf(from))))
  return shared ?? to.tags[0] ?? to.role
}

/** The same message once more, for somebody who found it too long. */
export function draftShortOpener(from: Member, to: Member, language: Language): string {
  const topic = hook(from, to)
  return language === "en"
    ? `${listed(["Hello", calledName(to.name)], " ")}${from.name && `, ${from.name} here`}. One question${topic && ` about "${topic}"`}, twenty minutes: which day this week?`
    : `${calledName(to.name)}你好，${from.name && `我是${from.name}。`}想请教${topic ? `一个「${topic}」的` : "你一个"}问题，二十分钟，这周哪天方便？`
}

/** A first message that one member could send to another. */
export function draftOpener(from: Member, to: Member, language: Language): string {
  const topic = hook(from, to)
  if (language === "en") {
    const self = from.name && `, this is ${listed([from.name, from.role && `(${from.role})`], " ")}`
    const about = topic ? `I saw that you work on "${topic}". ` : ""
    return `${listed(["Hello", calledName(to.name)], " ")}${self}. ${about}I have one question I can't settle alone. Could I buy you a coffee and take twenty minutes of your time?`
  }
  const work = from.company && `在${from.company}`
  const self = from.name ? `我是${listed([from.name, work], "，")}。` : work && `我${work}。`
  const about = topic ? `看到你在做「${topic}」，` : ""
  return `${calledName(to.name)}你好，${self}${about}我有一个问题自己想不通，想请你喝杯咖啡，二十分钟就够。这周哪天方便？`
}

function workZh({ company, role, city }: Member): string {
  const post = listed([company, role], "的")
  return post && `我是${post}${city ? `，人在${city}` : ""}。`
}

function workEn({ company, role, city }: Member): string {
  const post = listed([role, company], ", ")
  return post && `I work as ${post}${city ? ` (${city})` : ""}.`
}

const REWRITE = /改得|改写|改短|润色|精炼|concise|rewrite|polish/i
const QUOTED_BIO = /["“「]([\s\S]+)["”」]\s*$/
/** Words that a sentence says as much without. */
const PADDING = /真的很?|(?<!副)其实|非常(?![规态时])|\b(?:very|really|actually|quite|basically) /gi
const INVITES = /(?<!在)想|希望|欢迎|找|聊|hope|would like|want|welcome|talk/i

/** The member's own bio without its padding, and with a word to whoever reads it. */
export function rewriteBio({ question, asker, language }: Talk): string | undefined {
  if (!FOR_A_BIO.test(question) || !REWRITE.test(question)) return undefined
  // A long one is quoted by its beginning.
  const quoted = QUOTED_BIO.exec(question)?.[1]?.trim() ?? ""
  const bio = asker.bio.startsWith(quoted) ? asker.bio : quoted
  if (!bio) return undefined
  const short = bio.replace(PADDING, "").trim()
  if (INVITES.test(short)) return short
  return language === "zh"
    ? `${short}如果你做过类似的事，想听你讲讲走弯路的那段。`
    : `${short} If you have done something alike, I would like to hear about the detours.`
}

/** A short self-introduction out of what the card holds; undefined when it holds too little. */
export function draftBio(member: Member, language: Language): string | undefined {
  const { company, role, tags } = member
  if (!role && !company && !tags.length) return undefined
  const themes = tags.slice(0, 3)
  if (language === "en") {
    const interests = themes.length ? `What I keep coming back to: ${themes.join(", ")}.` : ""
    const wish = "If you have done something alike, I would like to hear how it went, the detours first."
    return listed([workEn(member), interests, wish], " ")
  }
  const interests = themes.length ? `最近心思都在${themes.join("、")}上。` : ""
  return `${workZh(member)}${interests}如果你做过类似的事，想听你讲讲，先讲走弯路的那段。`
}
