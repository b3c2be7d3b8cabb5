import { type Asking, ownWords, readAsking } from "./asking"
import type { Word } from "./cut"
import type { Person } from "./names"
import { isTime, offeredTimes, tellTimes } from "./times"

/** What the service knows an invitation to be for. */
export type Meal = "吃饭" | "喝一杯" | "喝咖啡"

type Kind = Word<unknown>["kind"]
const isOneOf = (word: Word<unknown> | undefined, ...kinds: Kind[]) => word !== undefined && kinds.includes(word.kind)

function mealOf(words: readonly Word<unknown>[]): Meal {
  const asksFor = (...kinds: Kind[]) => words.some((word) => kinds.includes(word.kind))
  if (asksFor("meal", "lunchOrDinner", "food") || words.some(({ plain }) => /^(吃|食)/.test(plain))) return "吃饭"
  return asksFor("drink", "liquor") ? "喝一杯" : "喝咖啡"
}

/** An invitation says as much without these. */
const isSilent = (word: Word<unknown>): boolean =>
  isOneOf(word, "coffee", "drink", "meal", "meet", "light", "particle", "space", "mark", "captain", "suits", "link") ||
  /^(吃|喝|个|顿|点|聊聊天?|聊|聊天|聊(一)?会儿|聊一聊|谈谈|谈一谈)$/.test(word.plain)

const text = (words: readonly Word<unknown>[]) => words.map((word) => word.text).join("")

const END = /[\s,，、。.!！?？;；:：~～…—–-]+$/
const BEGINNING = /^[\s,，、。.!！?？;；:：~～…—–-]+/
const HOW_IT_SUITS = /(，?(好吗|好不好|行吗|行不行|可以吗|方便吗|方不方便|有空吗|怎么样|吗|呢|吧))+$/

/** One line, in clauses. */
const tidy = (said: string): string =>
  said
    .replace(/\s*\n\s*/g, "，")
    .replace(/(?<![a-z\d]) +| +(?![a-z\d])/gi, "，")
    .replace(/[，、,；;]*([。！？!?])[，、,；;]*/g, "$1")
    .replace(/[，,][，、,]+/g, "，")
    .replace(BEGINNING, "")
    .replace(END, "")

export type Invitation = {
  kind: Meal
  /** All of it was understood, and is about one meeting ahead. */
  isPlain: boolean
  /** What the member said beside the name, if anything. */
  topic: string
  /** The sentence that asks. The times that it offers by itself lie ahead of `now`. */
  ask: (now: number) => string
}

const UNDERSTOOD: readonly Kind[] = ["lunchOrDinner", "food", "liquor", "soft", "deed", "place"]

export function inviteFor<P extends Person>(asking: Asking<P> | undefined, saidAt: number): Invitation {
  const kept = asking ? ownWords(asking) : []
  const kind = mealOf(kept.filter((word) => !isTime(word)))
  const firstTime = kept.findIndex(isTime)
  const isAlone = !kept.slice(0, Math.max(firstTime, 0)).some((word) => isOneOf(word, "unknown", "latin"))
  const told = tellTimes(kept, saidAt, isAlone)
  const besides = kept.filter((word) => !isTime(word) && !isOneOf(word, "beijingTime", "until"))
  const saysNothing = besides.every((word) => isSilent(word) || (told.hasTime && word.kind === "lunchOrDinner"))
  const isKnown = besides.every((word) => isSilent(word) || UNDERSTOOD.includes(word.kind))
  const lunchOrDinner = besides.find((word) => isOneOf(word, "lunchOrDinner"))?.text

  function ask(now: number): string {
    const isOver = told.isOver(now)
    if (saysNothing) {
      const times = told.hasTime && !isOver ? tidy(text(told.words.filter((word) => isTime(word) || isOneOf(word, "until", "mark")))) : offeredTimes(now)
      return `${times}方便${lunchOrDinner && told.hasTime && !isOver ? `吃${lunchOrDinner}` : kind}吗？30 分钟就行。`
    }
    const words = tidy(text(isOver ? told.words.filter((word) => !isTime(word)) : told.words)).replace(HOW_IT_SUITS, "")
    return isOver || (!told.hasTime && isKnown) ? `${words}，${offeredTimes(now)}方便吗？` : `${words}，方便吗？`
  }
  const isPlain = isKnown && told.isSure && !(lunchOrDinner && !told.hasTime) && isAskedPlainly(asking)
  return { kind, isPlain, topic: saysNothing && !told.hasTime ? "" : tidy(text(told.words)), ask }
}

/** "约周屿…" and "帮我约周屿…", with nobody else in it. */
function isAskedPlainly<P extends Person>(asking?: Asking<P>): boolean {
  if (!asking) return false
  const { words, by, who } = asking
  const before = words.slice(0, by)
  const others = words.some((word, at) => at !== who && (word.kind === "name" || word.kind === "they"))
  return (
    words[by]?.plain === "约" &&
    words[who]?.kind === "name" && words[who]?.bearers?.isWhole === true &&
    asking.people.length === 1 && !others &&
    words.every((word, at) => at === by || at === who || isSilent(word) || isTime(word) || UNDERSTOOD.includes(word.kind) || isOneOf(word, "until", "wish")) &&
    before.every((word) => isOneOf(word, "captain", "wish", "space", "mark")) &&
    words.slice(by + 1, who).every((word) => isOneOf(word, "space"))
  )
}

export const readInvitation = <P extends Person>(question: string, members: readonly P[], saidAt: number, to?: P): Invitation =>
  inviteFor(readAsking(question, members, to), saidAt)
