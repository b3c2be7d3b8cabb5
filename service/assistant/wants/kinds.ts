import { rowsOf } from "./classes"

/**
 * What a message wants, where nothing that was said before counts: nobody at all, people to know or to ask, company for
 * something, or a whole table.
 */
export const FIRST_WISHES = ["none", "people", "company", "table"] as const
export type FirstWish = (typeof FIRST_WISHES)[number]

/**
 * What a message wants of the captain's last reply: to settle on somebody, a condition more, somebody else, to know about
 * somebody, another plan, to call it off, something new, or nothing of all that.
 */
export const LATER_WISHES = ["settle", "narrow", "other", "about", "plan", "off", "ask", "chat"] as const

/** What lies below a reply, for the member to press. */
export const BELOW = ["people", "draft", "table"] as const
export type Below = (typeof BELOW)[number]

/** What somebody who wants nobody speaks of. */
export const TALKS = ["story", "low", "glad", "thanks", "hello", "no", "app", "captain", "task"] as const

const LENGTH_STEP = 4

/** What a later message is known by. A short row may say another thing below a draft than below people. */
export function featuresOfLater(text: string, below: Below): string[] {
  const rows = rowsOf(text)
  const short = rows.filter((row) => row.length <= 2)
  const length = `length ${Math.floor(text.length / LENGTH_STEP)}`
  return [...rows, ...short.map((row) => `${below} ${row}`), `${below} `, length]
}
