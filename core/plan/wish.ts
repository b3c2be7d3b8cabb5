import { cut } from "../sentences/cut"
import { is, isTime } from "../sentences/wordKinds"

const SOMEBODY = "\\b(?:any|some)(?:one|body)\\b"
/** "anyone who's raised money who could listen to it", but not "anyone who's been to Harbin" */
const TO_DO = new RegExp(
  `${SOMEBODY}(?:[^.?!,]*?\\bwho(?:['’]d| would| could| can| wants? to)| to| would| could| can)(?: like to| want to| love to)? ([a-z][^.?!,]+)|${SOMEBODY}(?: here)? (do an? [^.?!,]+)|\\b(?:could|can|would) (?:any|some)(?:one|body) ([a-z][^.?!,]+)`,
  "i",
)
const PRIVATE_IN_ENGLISH =
  "dat(?:e|ing)|marry|love|kiss|cuddle|sleep|hook|cry|vent|comfort|lonel\\w+|depress\\w+|anxi\\w+|divorc\\w+|break-?ups?|grief|therap\\w+|debts?|money|sex|drunk|crush|my (?:wife|husband|boss|ex) (?:is|has|was|won['’]t)|(?:got|was|been) (?:fired|laid off|dumped)"
const IS_PRIVATE = new RegExp(`\\b(?:${PRIVATE_IN_ENGLISH})\\b`, "i")
export const isPrivateInEnglish = (text: string): boolean => IS_PRIVATE.test(text)

/** What is mine, and how I feel, is for the captain. */
const NOT_FOR_THEM_IN_ENGLISH = new RegExp(
  `\\b(?:i|my|myself|mine|(?<!\\b(?:with|help|teach|show|join|lend) )me|${PRIVATE_IN_ENGLISH})\\b`,
  "i",
)

/** "I wrote a cover letter in Chinese", "first investor pitch next wednesday": what "it" is */
const OF_MINE =
  /(?:\b(?:my|(?:wrote|made|have|got|finished|shot|built|drew|recorded) an?)|^) ?((?:(?!(?:i|im|hi|hey|hello|so|is|was|are|has|any|some|anyone|who|does|in|on|at|for|with|and|but|that|to|about|next|this|before|by|of|tomorrow|today|tonight)\b)[a-z-]+\b ?){1,4})/i

const timelessInEnglish = (text: string): string =>
  cut(text, [])
    .filter((word) => !isTime(word) || is(word, "loose"))
    .map((word) => word.text)
    .join("")
    .replace(/(?: (?:on|at|in|for|this|next|before|by|then))+\s*$/i, "")
    .trim()

const LENT = /\b(?:have|has|got|with) (an? [^.?!,]+?) (?:that )?i (?:could|can) borrow\b/i
/** "I need a photographer for my sister's graduation" */
const A_PERSON = /\b(?:i need|(?:i['’]?m )?looking for) (an? (?!(?:few|lot|bit|person|friend)\b)[^.?!,]{4,})/i

/** "My parents want to see a hutong. Anyone who could show them around?" */
const NEAR_ME =
  /\bmy (?:[a-z]+ )?(?:parents?|mom|mum|mother|dad|father|son|daughter|kids?|sister|brother|friends?|wife|husband|grand[a-z]+|cousin|team|students?|cat|dog)\b/i

/** What somebody is looked for in English, in words for whoever is found. */
export function wishInEnglish(text: string): string | undefined {
  const [, lent] = LENT.exec(text) ?? []
  if (lent) return `borrow ${lent}`
  const [, whom] = A_PERSON.exec(text) ?? []
  if (whom && !IS_PRIVATE.test(text)) return `I'm looking for ${timelessInEnglish(whom)}`
  const [, ...found] = TO_DO.exec(text) ?? []
  const wish = timelessInEnglish(found.find(Boolean) ?? "")
  if (!wish || NOT_FOR_THEM_IN_ENGLISH.test(wish)) return undefined
  const [, mine] = OF_MINE.exec(text) ?? []
  const them = NEAR_ME.exec(text)?.[0].replace(/^M/, "m") ?? "$&"
  const whole = (mine ? wish.replace(/\bit\b/i, `my ${mine.trim()}`) : wish).replace(
    /\b(?:them|him|her)\b/i,
    them,
  )
  return /\bit\b/i.test(whole) ? undefined : `could you ${whole}`
}
