import { cut } from "../sentences/cut"
import { is } from "../sentences/wordKinds"
import type { When } from "./when"

const PARTS = ["day", "part", "hour"] as const
const asWord = (said: string) =>
  new RegExp(`\\b${said.replace(/[.*+?^${}()|[\]\\]/g, "\\$&")}(?![\\w:])`, "i")

/** Whether an English text tells the day that was agreed on, or else the hour. */
export const saysTime = (wording: string, { day, part, hour }: When): boolean =>
  asWord(day ?? hour ?? part ?? "").test(wording) || (day === "today" && /\btonight\b/i.test(wording))

export const namesDay = (wording: string): boolean =>
  cut(wording, []).some((word) => is(word, "day", "englishDay", "date", "feast"))

/** An English text that was dictated, once its time has changed. */
export const retimed = (wording: string, before: When, after: When): string =>
  PARTS.reduce((text, part) => {
    const [from, to] = [before[part], after[part]]
    return from && to && from !== to ? text.replace(asWord(from), to) : text
  }, wording)
