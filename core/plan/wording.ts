import { cut, type Word } from "../sentences/cut"
import { is } from "../sentences/wordKinds"
import type { When } from "./when"

const PARTS = ["day", "part", "hour"] as const
const asWord = (said: string) =>
  new RegExp(`\\b${said.replace(/[.*+?^${}()|[\]\\]/g, "\\$&")}(?![\\w:])`, "i")

/** Whether an English text tells the day that was agreed on, or else the hour. */
export const saysTime = (wording: string, { day, part, hour }: When): boolean =>
  asWord(day ?? hour ?? part ?? "").test(wording) || (day === "today" && /\btonight\b/i.test(wording))

/** "in the sun", "I sat next to you" */
const NO_DAY = /\b(?:the sun|(?:i|we|you|he|she|they) sat)$/i
export const isNoDay = (before: string, said: string): boolean => NO_DAY.test(before + said)

/** The words of an English text that was dictated. */
export const wordsOf = (wording: string): Word<never>[] =>
  cut<never>(wording, []).map((word, at, all) => {
    const before = all.slice(Math.max(0, at - 2), at).map(({ text }) => text)
    return isNoDay(before.join(""), word.text) ? { ...word, kind: "latin" } : word
  })

export const namesDay = (wording: string): boolean =>
  wordsOf(wording).some((word) => is(word, "day", "englishDay", "date", "feast"))

/** An English text that was dictated, once its time has changed. */
export const retimed = (wording: string, before: When, after: When): string =>
  PARTS.reduce((text, part) => {
    const [from, to] = [before[part], after[part]]
    return from && to && from !== to ? text.replace(asWord(from), to) : text
  }, wording)
