import { cut } from "./cut"
import type { Person } from "./names"
import { is } from "./wordKinds"

const CHINESE = /[\u3400-\u9fff]/

/** Whether a request is in English, whatever the names in it. */
export const isInEnglish = (question: string, members: readonly Person[]): boolean => {
  const said = cut(question, members).flatMap((word) => (is(word, "name") ? [] : [word.plain]))
  const latin = said.filter((word) => /[a-z]/.test(word))
  const chinese = said.filter((word) => CHINESE.test(word)).join("")
  // "wait, who is 司徒朗? I want the other one"
  return latin.length > 0 && (chinese === "" || (latin.length > 4 && chinese.length < 4))
}

/** "thank him for his help" can't be told to his face without being put anew. */
export const speaksOfTheirs = (question: string): boolean =>
  /\b(?:his|their|her(?! (?:for|at|on|in|to|about|out|over|if|and|when|this|next|today|tonight|tomorrow|a|the|some)\b)) [a-z]/i.test(
    question,
  )

const MONTHS = ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"]
const monthOf = (figure: string) => MONTHS[Number(figure) - 1]

/** What the app adds to a member's words, such as "（1月4日至10日）", in English. */
export const translated = (words: string): string =>
  words
    .replace("今天（", "today（")
    .replace("明天（", "tomorrow（")
    .replace(
      /\s*（(\d+)月(\d+)日(?:至(?:(\d+)月)?(\d+)日)?）(?=(\S?))/g,
      (_, month, day, lastMonth, lastDay, next) => {
        const until = lastDay ? `–${lastMonth ? `${monthOf(lastMonth)} ` : ""}${lastDay}` : ""
        return ` (${monthOf(month)} ${day}${until})${/[a-z\d]/i.test(next) ? " " : ""}`
      },
    )
    .replace(/\bat (today|tomorrow) (\([^)]+\)) ?/g, "$1 $2 at ")
    .replace(/\s*（我这边的时间）/g, " (my time)")
    .replace(/\s*（北京时间）/g, " (Beijing time)")
    .replace(/\s*（北京时间 ([^）]+)）/g, " ($1 in Beijing)")
    .replace(/([\w)])，/g, "$1, ")
    .replace(
      /, (?=(?:on|at|in|for|this|next|today|tonight|tomorrow|(?:mon|tues|wednes|thurs|fri|satur|sun)day)\b)/gi,
      " ",
    )
    .replace(
      /\b(see|meet|with|thank) 你(?= (?:for|at|on|in|about|this|next|tomorrow|tonight)\b|[,.]|$)/gi,
      "$1 you",
    )

/** About them in the third person, which isn't for their own eyes. */
const ABOUT_THEM = /你|\b(?:he|she|him|hers?|his|they|them|theirs?)\b/i

type Asked = { words: string; time: string; offered: string; meal?: string }

/** The question at the end of an invitation. Where the member's own words won't do, it names the time and the meal alone. */
export function askInEnglish({ words, time, offered, meal }: Asked): string {
  const said = translated(words).replace(/^(?:to|for) /i, "")
  if (said && !CHINESE.test(said) && !ABOUT_THEM.test(said))
    return `An idea: ${said}. Would ${translated(offered) || "that"} suit you?`
  const when = translated(time).replace(/\) (?=\d)/, ") at ")
  return meal ? `Would ${when} suit you for ${meal}? 30 minutes is plenty.` : `Would ${when} suit you?`
}
